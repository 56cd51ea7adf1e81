/*
 * Runs the last share, with index 4, 9 and so on.
 */
import { walkLeg } from './headless';

walkLeg(5);
