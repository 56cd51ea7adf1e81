/*
 * Runs the second of five shares: games at index 1, 6, 11.
 */
import { walkLeg } from './headless';

walkLeg(2);
