// The features of the local world, one line each, in any order.
export { ads } from './ads';
export { bag } from './bag';
export { core } from './core';
export { entry } from './entry';
export { fight } from './fight';
export { items } from './items/items';
export { login } from './login';
export { mail } from './mail/mail';
export { mission } from './mission';
export { monsters } from './monsters/monsters';
export { numericKeypad } from './numericKeypad';
export { pets } from './pets/pets';
export { propsGetWay } from './propsGetWay';
export { scene } from './scene';
export { shop } from './shop/shop';
export { skills } from './skills/skills';
export { tips } from './tips';
