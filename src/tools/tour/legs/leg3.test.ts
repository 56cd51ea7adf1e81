/*
 * Runs the third share, which is skipped when TOUR names windows.
 */
import { walkLeg } from './headless';

walkLeg(3);
