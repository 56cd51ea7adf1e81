import type { Feature } from '#local/Feature';
import { buff, buffState } from './buffRows';
import { pictures } from './skillPictures';
import * as skillTables from './skillRows';

/** Skills, what works by itself, buffs and the states that they bring. Heroes bring skills of their own. */
export const skills: Feature = { tables: { ...skillTables, buff, buffState }, pictures };
