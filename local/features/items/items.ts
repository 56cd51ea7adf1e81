import { honour } from '#local/art/effects';
import { qualityTone } from '#local/art/palette';
import type { Feature } from '#local/Feature';
import {
  clothHeight,
  clothSoul,
  clothSoulUp,
  denaturation,
  mountSkin,
  playerBodies,
  portrait,
  title,
} from '#local/samples/looks';
import { roleDefinition, roleWinAtt } from './attributes';
import { consumables } from './consumables';
import { equip } from './equipment';
import * as itemUse from './itemUse';
import { functionalItem, gift, giftData, virtualItem } from './otherItems';
import { expDrugNumber, realmPictures, roleGrade, roleLevUp } from './realms';

/** Items, what belongs to them, and what roles are made of. Other features add rows of their own. */
export const items: Feature = {
  tables: {
    consumables,
    equip,
    functionalItem,
    gift,
    giftData,
    virtualItem,
    ...itemUse,
    roleDefinition,
    roleWinAtt,
    roleGrade,
    roleLevUp,
    expDrugNumber,
    clothSoul,
    clothSoulUp,
    clothHeight,
    denaturation,
    title,
    mountSkin,
    portrait,
  },
  keys: {
    giftData: [],
    itemGet: ['uId'],
    clothSoul: ['skinId'],
    clothSoulUp: ['id', 'lev'],
    mountSkin: ['skinId'],
    portrait: ['skinId'],
    roleGrade: ['grade'],
    roleLevUp: ['level'],
  },
  bodies: playerBodies,
  pictures: realmPictures,
  movies: Object.fromEntries(
    title.map(({ id, name }, index) => [
      `res/animation/title/title${id}.json`,
      () => ({ effect: honour, size: [232, 74], text: name, tone: qualityTone(3 + index) }),
    ]),
  ),
};
