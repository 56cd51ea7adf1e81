import type { Feature } from '../Feature';
import { ads } from './ads';
import { core } from './core';
import { entry } from './entry';
import { items } from './items';
import { login } from './login';
import { mission } from './mission';
import { scene } from './scene';

/** Everything that the local world knows of the game, feature by feature. */
export const features: readonly Feature[] = [ads, core, entry, items, login, mission, scene];
