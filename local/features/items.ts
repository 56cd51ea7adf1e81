import type { Feature } from '../Feature';
import { roleDefinition, roleWinAtt } from '../samples/attributes';
import { consumables } from '../samples/consumables';
import { equip } from '../samples/equipment';
import * as itemUse from '../samples/itemUse';
import { clothHeight, clothSoul, clothSoulUp, denaturation, mountSkin, portrait, title } from '../samples/looks';
import { functionalItem, gift, giftData, virtualItem } from '../samples/otherItems';
import { expDrugNumber, realmPictures, roleGrade, roleLevUp } from '../samples/realms';
import { plotTalk, task, taskKu } from '../samples/tasks';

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
    task,
    taskKu,
    plotTalk,
  },
  pictures: realmPictures,
};
