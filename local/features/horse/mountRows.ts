/*
 * Builds the table rows, shop supplies and picture requests for one mount that climbs through
 * stages, each split into levels. Every attribute is worked out from a single running step count,
 * so stage and level need no tables of their own. The mount skins from the samples become contract
 * items first, and that one list then feeds the item rows, the supplies and the mount pictures,
 * which keeps their ids and icons in step.
 */
import type { FrameRequest } from '#local/art/request';
import { mountSkin } from '#local/samples/looks';
import { stripOf } from '#local/samples/strips';
import { upTo } from '#local/samples/upTo';
import { bonusDigits, levelDigits, stageDigits } from '#modules/horse/view/ui/horseDigits';
import { MATERIAL } from '../items/consumables';
import { supplies } from '../shop/supplies';

export const SADDLE = 230204;
export const STAGES = 3;
export const LEVELS = 3;
export const MOUNT = { id: 1, name: '踏雪', skinId: 4001, additionalAttKey: 'shanBi' };

/** What the mount adds to the base attributes, in percent. */
const BASE = { mountGongJi: '基础攻击', mountFangYu: '基础防御', mountHpMax: '基础生命' };

export function rowAt(stage: number, level: number) {
  // Levels run on across stages: stage 2, level 1 is step 3 * 1 + 1 = 4, which gives 100 percent
  // on each base attribute, gongJi 48 and hpMax 480. Both arguments count from 1.
  const steps = LEVELS * (stage - 1) + level;
  const base = Object.keys(BASE).map(key => `${key},${25 * steps}`);
  const att = [...base, `gongJi,${12 * steps}`, `fangYu,${8 * steps}`, `hpMax,${120 * steps}`, `minJie,${4 * steps}`];
  // The last level of a stage costs far more saddles than the others: 5, 5, then 30 in stage 1 and
  // 90 in stage 3.
  const count = level < LEVELS ? 5 : 30 * stage;
  return {
    level: stage,
    star: level,
    att: att.join('|'),
    additionalAtt: 150 * stage,
    prop: `${SADDLE},${count}`,
    count,
  };
}

/**
 * Quality rises by one for every two skins: the first two get 3, the next two 4. It also sets the
 * supply figure below, 300 * 3 = 900 for the first.
 */
const contracts = mountSkin.map(({ showProp: id, res, name }, index) => {
  const words = { name: `${name}灵契`, describe: `可激活坐骑外观${name}。` };
  return { ...MATERIAL, id, icon: `${res}`, quality: 3 + (index >> 1), ...words };
});

export const tables = {
  mountBasic: [MOUNT],
  mountAtt: upTo(STAGES).flatMap(stage => upTo(LEVELS).map(level => rowAt(stage, level))),
  roleDefinition: Object.entries(BASE).map(([id, name], index) => ({
    id,
    name,
    type: 5,
    show: '%',
    order: 90 + index,
  })),
  consumables: contracts,
  skillPassive: [{ id: 240021, level: 1, skillName: '麒麟瑞气', desc: '每缕兽魂使生命{0}{1}', parameter1: '0,20,50' }],
  ...supplies([[SADDLE, 10], ...contracts.map(({ id, quality }) => [id, 300 * quality] as const)]),
};

export const pictures: FrameRequest[] = [
  { name: 'horse/img_title1.png', kind: 'title', text: '坐 骑' },
  { name: 'horse/img_title2.png', kind: 'title', text: '坐骑化形' },
  { name: 'horse/img_title3.png', kind: 'title', text: '坐骑进阶' },
  { name: 'horse/shanBi.png', kind: 'title', text: '闪避', height: 34 },
  { name: 'horse/wu.png', kind: 'title', text: '无特殊属性', height: 24 },
  { name: 'horse/img_nameBg.png', kind: 'head' },
  { name: 'horse/img_jdBg.png', kind: 'bar' },
  { name: 'horse/img_jd.png', kind: 'barFill' },
  { name: 'horse/img_lockBg.png', kind: 'veil' },
  { name: 'horse/img_select.png', kind: 'selection' },
  { name: 'horse/img_suo.png', kind: 'lock' },
  stripOf(stageDigits, 'amberDigits'),
  stripOf(levelDigits, 'amberDigits'),
  stripOf(bonusDigits, 'greenDigits'),
  ...contracts.map(({ icon }): FrameRequest => ({ name: `res/icon/big/${icon}.png`, kind: 'mount' })),
  { name: 'res/bg/img_horseBg.jpg', kind: 'backdrop', place: 'peaks', time: 'dawn' },
  { name: 'res/bg/img_horseHxBg.png', kind: 'backdrop', place: 'blossoms', time: 'dusk' },
];
