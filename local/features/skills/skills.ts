import type { Feature } from '#local/Feature';
import { pictures } from './skillPictures';
import * as tables from './skillRows';

/** Skills, what works by itself, buffs and the states that they bring. Heroes bring skills of their own. */
export const skills: Feature = { tables, pictures };
