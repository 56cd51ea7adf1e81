import type { TalentRow } from '#modules/tianFu/TianFuConfig';

/** What the right line costs: the item of the adventure's chapters. */
export const TALENT_MATERIAL = 230102;

const LEFT_STAGES = [1, 2, 3, 4, 6, 10, 13, 16];
const RIGHT_STAGES = [1, 2, 3, 4, 5, 8, 12, 16];

/** With the amount that each step of the path gives. Their places number their logos. */
const BASE = [
  ['gongJi', '攻击', 6],
  ['hpMax', '生命', 60],
  ['fangYu', '防御', 4],
  ['minJie', '敏捷', 2],
] as const;
const COMBAT = [
  ['baoJi', '暴击'],
  ['shanBi', '闪避'],
  ['lianJi', '连击'],
  ['xiXue', '吸血'],
] as const;

const left = LEFT_STAGES.flatMap((hLevel, row) =>
  [0, 1, 2].map((place): TalentRow => {
    const index = 3 * row + place;
    const [key, name, step] = BASE[index % BASE.length]!;
    const amount = step * (row + 1);
    const cost = place === 2 ? { gameMunCsm: 2000 * (row + 1) } : { liLiangCsm: 200 * (row + 1) };
    const gift = { parm: `${key},${amount}`, effectText: `${name}+${amount}`, iconId: 1 + (index % BASE.length) };
    return { uid: 101 + index, talentType: 1, talentId: index + 1, hLevel, ...gift, ...cost };
  }),
);

const right = RIGHT_STAGES.map((hLevel, row): TalentRow => {
  const [key, name] = COMBAT[row % COMBAT.length]!;
  const gift = { parm: `${key},100`, effectText: `${name}+1%`, iconId: 1 + BASE.length + (row % COMBAT.length) };
  const cost = { propCsm: `${TALENT_MATERIAL},${5 * (row + 1)}`, gameMunCsm: 1000 * row };
  return { uid: 201 + row, talentType: 2, talentId: row + 1, hLevel, ...gift, ...cost, showOdds: row === 3 ? 8000 : 0 };
});

/** It opens the second place for a treasure. */
export const TREASURE_TALENT = 202;

/** They open the two slots of assisting heroes. */
export const ASSIST_TALENTS = [205, 206];

export const userTalent = [...left, ...right].map(talent => {
  if (talent.uid === TREASURE_TALENT) return { ...talent, parm: '', effectText: '神兵位+1', iconId: 9 };
  return ASSIST_TALENTS.includes(talent.uid) ? { ...talent, parm: '', effectText: '协战位+1', iconId: 10 } : talent;
});
