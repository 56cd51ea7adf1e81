/*
 * Runs the second share: feature folders at index 1, 5, 9.
 */
import { walkLongLeg } from './headless';

walkLongLeg(2);
