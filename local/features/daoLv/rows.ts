import type { Body } from '#local/art/index';
import { sizeOf } from '#local/samples/looks';
import type { ChallengeRow, CompanionRow, FavourRow, TalentRow } from '#modules/daoLv/DaoLvConfig';
import { FunctionConst } from '#tables/FunctionConst';
import { MATERIAL } from '../items/consumables';
import { monster } from '../monsters/monsterRows';
import { supplies } from '../shop/supplies';

export const STAMINA_PILL = 232710;
export const KNOT = 232711;
/** Stands among the rewards of a travel for the favour that it has brought. */
export const FAVOUR = { id: 252701, points: 5 };
/** The favour that each gift adds. */
export const GIFTS = new Map([
  [230300, 10],
  [230301, 30],
  [230302, 100],
]);
export const BY_ITEMS = 7;
export const TOP_LEVEL = 20;
export const OPENING = { id: FunctionConst.FUNCTION_DAO_LV, remarks: '道侣', type: 1, parameter: 9 };
export const travelBrawn = { brawnMax: 30, brawnProp: STAMINA_PILL, location: 3 };

const BY_LEVEL = 1;
export const BY_TRAVELS = 2;
const STAGES = ['萍水相逢', '志趣相投', '心有灵犀', '生死相许'];
const STAGE_LEVELS = TOP_LEVEL / STAGES.length;
const STAGE_MAP = 201_006;

const byLevel = (level: number) => ({ unlockType: BY_LEVEL, unlockFactor: level, unlockText: `角色达到${level}级` });
const byTravels = (count: number) => ({
  unlockType: BY_TRAVELS,
  unlockFactor: count,
  unlockText: `累计游历${count}次`,
});
const byKnots = (count: number) => ({ unlockType: BY_ITEMS, unlockFactor: `${KNOT},${count}` });

// biome-ignore format: one line each
const PEOPLE = [
  { name: '柳含烟', quality: 2, key: 'gongJiPer', ...byLevel(9), locationName: '云顶阁', find: '230102,5', locationText: '高阁之上有人凭栏吹笛，一曲终了，她回身赠你一份薄礼。' },
  { name: '叶知秋', quality: 3, key: 'fangYuPer', ...byLevel(20), locationName: '红叶岭', find: '230204,2', locationText: '满山红叶簌簌而落，你在岭上拾得一只被人特意留下的行囊。' },
  { name: '江采萍', quality: 3, key: 'hpMaxPer', ...byKnots(3), locationName: '烟波渡', find: '240002,2000', locationText: '渡口细雨蒙蒙，撑船的姑娘不肯收你船钱，反倒请你喝了一杯。' },
  { name: '温如玉', quality: 4, key: 'baoJi', ...byTravels(10), locationName: '栖霞寺', find: '230205,2', locationText: '古寺钟声悠远，你陪人下完一局残棋，赢得了彩头。' },
  { name: '桃夭夭', quality: 4, key: 'shanBi', ...byLevel(12), locationName: '桃花坞', find: '232700,1', locationText: '桃花开得正好，一群福娃簇拥着你，往你怀里塞满了东西。' },
  { name: '凌霜华', quality: 5, key: 'lianJi', ...byKnots(10), locationName: '洗剑池', find: '230103,1', locationText: '池畔剑光如雪，你接下三招，对方收剑一笑，以礼相赠。' },
  { name: '姬瑶光', quality: 6, key: 'xiXue', ...byLevel(60), locationName: '望月台', find: `${KNOT},1`, locationText: '月华如水，台上空无一人，只有石案上的酒还温着。' },
];

const LOOKS: readonly Body[] = [
  { woman: true, garb: 'robe', cloth: 'leaf', trim: 'paper', weapon: 'fan', hair: 'black', hairdo: 'loose' },
  { woman: true, garb: 'tunic', cloth: 'flame', trim: 'wood', weapon: 'bow', hair: 'brown', hairdo: 'ponytail' },
  { woman: true, garb: 'tunic', cloth: 'water', trim: 'paper', weapon: 'staff', hair: 'blue', headgear: 'hat' },
  { woman: true, garb: 'robe', cloth: 'paper', trim: 'jade', weapon: 'lute', hair: 'black', hairdo: 'buns' },
  { woman: true, garb: 'robe', cloth: 'blossom', trim: 'gold', weapon: 'fan', hair: 'brown', headgear: 'flower' },
  { woman: true, garb: 'armour', cloth: 'frost', trim: 'silver', weapon: 'sword', hair: 'white', back: 'cape' },
  { woman: true, garb: 'robe', cloth: 'amethyst', trim: 'gold', weapon: 'sceptre', hair: 'violet', back: 'halo' },
];

export const companions = PEOPLE.map(({ find, ...person }, index) => {
  const resourceId = 2_270_001 + index;
  const locationReward = `50,230300,2,1|20,230301,1,1|5,230302,1,1|25,${find},1`;
  const row = {
    ...person,
    id: index + 1,
    resId: resourceId,
    resourceId,
    prop: [...GIFTS.keys()].join('|'),
    locationReward,
  };
  return row satisfies CompanionRow;
});

export const bodies = Object.fromEntries(companions.map(({ resourceId }, index) => [resourceId, LOOKS[index]!]));

export const levels = Array.from({ length: TOP_LEVEL }, (_, index): FavourRow => {
  const lv = index + 1;
  const talent = companions.map(({ id, key, quality }) => `${id},${key},${25 * quality}`).join('|');
  return {
    lv,
    goodOpinion: 40 + 20 * lv,
    attribute: ['gongJi,12', 'fangYu,8', 'hpMax,120', 'minJie,4'][index % 4]!,
    ...(lv % STAGE_LEVELS === 0 && { talentAttribute: talent }),
  };
});

/** Each companion has talents of the kind of her own number. */
const TALENTS: readonly [text: string, factor: (stage: number) => string | number][] = [
  ['砸石获得的修为提升{0}%', stage => 150 * stage],
  ['冒险时有{0}%概率额外获得{1}', stage => `${250 * stage},230204`],
  ['每日可领取{0}×{1}', stage => `230300,${stage}`],
  ['出售装备获得的铜钱提升{0}%', stage => 200 * stage],
  ['福娃的体力上限提升{0}点', stage => 5 * stage],
  ['斗法获胜时有{0}%概率获得{1}', stage => `${120 * stage},230103`],
  ['', stage => `kBaoJi,${100 * stage}`],
];

const talents = TALENTS.flatMap(([effectsText, factorAt], index) =>
  STAGES.map(
    (opinionText, stage): TalentRow => ({
      friendId: index + 1,
      lv: (stage + 1) * STAGE_LEVELS,
      opinionText,
      effectsText,
      specialEffectsType: index + 1,
      effectsFactor: factorAt(stage + 1),
    }),
  ),
);

export const monsterOf = (companionId: number) => 270_000 + companionId;

export const challenges = companions.flatMap(({ id, quality }) =>
  STAGES.map((_, step): ChallengeRow & { power: number } => ({
    id: 100 * id + step + 1,
    friendId: id,
    mapId: STAGE_MAP,
    condition: 15,
    checkpoint: `240004,${20 * (step + 1)}|${STAMINA_PILL},${step + 1}`,
    gradeId: 2 + 2 * step,
    goodOpinionLv: Math.max(1, 3 * step),
    playerLv: 5 + 10 * step,
    power: 6000 * quality * 2 ** step,
  })),
);

export const tables = {
  daoLvBase: companions,
  daoLvLeve: levels,
  daoLvPk: challenges,
  daoLvSpecialEffects: talents,
  daoLvattShow: ['gongJi', 'fangYu', 'hpMax', 'minJie', ...companions.map(({ key }) => key)].map(attKey => ({
    attKey,
  })),
  travelBrawn: [travelBrawn],
  openFunction: [OPENING],
  monster: companions.map(({ id, name, resourceId }) => ({ ...monster[0], id: monsterOf(id), name, resourceId })),
  clothHeight: companions.map(({ resourceId }) => sizeOf(resourceId)),
  consumables: [
    { id: STAMINA_PILL, name: '神行丹', icon: 'pill_leaf', quality: 4, describe: '服之足下生风，恢复1点游历体力。' },
    { id: KNOT, name: '同心结', icon: 'triquetra_cinnabar', quality: 5, describe: '红绳绾就的信物，可与道侣结缘。' },
  ].map(row => ({ ...MATERIAL, ...row })),
  functionalItem: [
    {
      id: FAVOUR.id,
      name: '好感',
      icon: 'hearts_blossom',
      quality: 4,
      type: 2,
      typeDescribe: '好感',
      parameter: FAVOUR.points,
      describe: '游历途中偶遇道侣，情谊又深了一分。',
    },
  ],
  ...supplies([
    [STAMINA_PILL, 20],
    [KNOT, 100],
  ]),
};

export const texts = {
  7020501:
    '1.达成条件即可与道侣结缘。<br/>2.赠礼可提升好感度，每一级都有属性加成，每五级激活一项天赋。<br/>3.好感度与角色等级达到要求后，可与道侣切磋赢取奖励。',
  7020502:
    '1.每次游历消耗1点体力，体力随时间恢复，也可服用神行丹补充。<br/>2.游历可获得礼物，偶遇已结缘的道侣还会增加好感。<br/>3.点击地点可查看可能获得的奖励。',
};
