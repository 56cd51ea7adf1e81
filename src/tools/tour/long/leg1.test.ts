/*
 * Runs the first of four shares, or all chosen windows.
 */
import { walkLongLeg } from './headless';

walkLongLeg(1);
