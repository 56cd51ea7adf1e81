/*
 * Runs the third share, which is skipped when TOUR names windows.
 */
import { walkLongLeg } from './headless';

walkLongLeg(3);
