/*
 * Runs the last share, with index 3, 7 and so on.
 */
import { walkLongLeg } from './headless';

walkLongLeg(4);
