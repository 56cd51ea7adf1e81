import type { Feature } from '../Feature';
import * as tables from '../samples/skills';

/** Skills, what works by itself, buffs and the states that they bring. Heroes bring skills of their own. */
export const skills: Feature = { tables };
