import type { Feature } from '../Feature';
import { ads } from './ads';
import { bag } from './bag';
import { core } from './core';
import { entry } from './entry';
import { items } from './items';
import { login } from './login';
import { mission } from './mission';
import { monsters } from './monsters';
import { pets } from './pets';
import { scene } from './scene';
import { skills } from './skills';

/** Everything that the local world knows of the game, feature by feature. */
export const features: readonly Feature[] = [
  ads,
  bag,
  core,
  entry,
  items,
  login,
  mission,
  monsters,
  pets,
  scene,
  skills,
];
