/*
 * Runs the fourth share: those games whose index leaves 3 modulo 5.
 */
import { walkLeg } from './headless';

walkLeg(4);
