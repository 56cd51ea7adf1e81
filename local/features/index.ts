import type { Feature } from '../Feature';
import { ads } from './ads';
import { bag } from './bag';
import { core } from './core';
import { entry } from './entry';
import { fight } from './fight';
import { items } from './items';
import { login } from './login';
import { mail } from './mail';
import { mission } from './mission';
import { monsters } from './monsters';
import { numericKeypad } from './numericKeypad';
import { pets } from './pets';
import { propsGetWay } from './propsGetWay';
import { scene } from './scene';
import { shop } from './shop';
import { skills } from './skills';
import { tips } from './tips';

/** Everything that the local world knows of the game, feature by feature. */
export const features: readonly Feature[] = [
  ads,
  bag,
  core,
  entry,
  fight,
  items,
  login,
  mail,
  mission,
  monsters,
  numericKeypad,
  pets,
  propsGetWay,
  scene,
  shop,
  skills,
  tips,
];
