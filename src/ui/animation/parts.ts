import { part } from '#engine';
import { MovieBitmap } from './MovieBitmap';
import { MovieBone } from './MovieBone';

export const movieBitmap = part(MovieBitmap);
export const movieBone = part(MovieBone);
