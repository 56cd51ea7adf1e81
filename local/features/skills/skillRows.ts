/** What a skill reaches: one target, those round the caster, those round the target. */
const Reach = { single: 1, roundCaster: 3, roundTarget: 4 };
const DAMAGE = 1;

interface Strike {
  id: number;
  name: string;
  desc: string;
  /** How often it is picked in automatic play, of 10000 for all skills of an actor together. */
  odds: number;
  reach?: number;
  range?: number;
  number?: number;
  /** The size of its area, or the length of its line, in cells. */
  cells?: number;
  cd?: number;
  buffId?: number;
}

/** What jobs do, from 1011, 2011 and 3011 on; a light strike, a strong one, and one for many. */
const ofJobs: Strike[] = [
  { id: 1011, name: '青锋剑诀', odds: 5000, desc: '剑随心动，一剑刺向眼前之敌。' },
  {
    id: 1012,
    name: '剑气凌霄',
    odds: 3000,
    range: 4,
    cd: 4000,
    desc: '凝剑气于锋，隔空斩出，破去对手护体真气。',
    buffId: 115,
  },
  {
    id: 1013,
    name: '万剑归宗',
    odds: 2000,
    reach: Reach.roundTarget,
    number: 6,
    cd: 9000,
    desc: '引万剑齐鸣，剑雨倾落，覆盖一方。',
  },
  { id: 2011, name: '碧波掌', odds: 5000, desc: '掌中生潮，一浪拍向敌人。' },
  {
    id: 2012,
    name: '寒江凝雪',
    odds: 3000,
    cells: 6,
    range: 4,
    cd: 4000,
    desc: '召来江上寒气，有几率将敌人冰封。',
    buffId: 111,
  },
  {
    id: 2013,
    name: '龙吟九天',
    odds: 2000,
    reach: Reach.roundCaster,
    number: 6,
    cd: 9000,
    desc: '龙影盘旋而起，长吟震退四周群敌。',
  },
  { id: 3011, name: '定海棍法', odds: 5000, desc: '一棍当头砸下，势大力沉。' },
  { id: 3012, name: '火眼金睛', odds: 3000, range: 4, cd: 4000, desc: '目中金焰灼烧敌人，令其无所遁形。', buffId: 114 },
  {
    id: 3013,
    name: '分身千影',
    odds: 2000,
    reach: Reach.roundCaster,
    number: 6,
    cd: 9000,
    desc: '拔毫毛化作千影，棍影遍地。',
  },
];

/** What outfits bring that suit every job. */
const ofOutfits: Strike[] = [
  { id: 301, name: '流云一击', odds: 6000, desc: '袖中流云化作一击，迅捷无声。' },
  {
    id: 302,
    name: '凝光诀',
    odds: 4000,
    reach: Reach.roundTarget,
    number: 4,
    cd: 6000,
    desc: '聚天光为刃，落于敌阵之中。',
  },
];

/** What breaks a boss open in one strike. */
const ofBossHunters: Strike[] = [
  { id: 9004, name: '一剑开天', odds: 0, desc: '天地为之一分的一剑。' },
  { id: 9008, name: '法天象地', odds: 0, desc: '真身现世，一击定乾坤。' },
];

/** What monsters do. */
const ofMonsters: Strike[] = [
  { id: 6001, name: '扑击', odds: 10000, desc: '猛然扑向猎物。' },
  { id: 6002, name: '毒雾', odds: 4000, range: 3, cd: 5000, desc: '喷吐毒雾，使人中毒。', buffId: 112 },
  {
    id: 6003,
    name: '裂地',
    odds: 3000,
    cells: 6,
    reach: Reach.roundCaster,
    number: 3,
    cd: 6000,
    desc: '重击地面，碎石四溅。',
  },
  { id: 6004, name: '引雷', odds: 3000, range: 5, cd: 8000, desc: '引九天之雷劈向来敌。' },
  { id: 6005, name: '摄魂', odds: 2000, range: 4, cd: 8000, desc: '摄人心魄，封住一身修为。', buffId: 113 },
];

const strikes = [ofJobs, ofOutfits, ofBossHunters, ofMonsters].flat().map(strike => {
  const {
    id,
    name,
    desc,
    odds,
    reach = Reach.single,
    range = 1,
    number = 1,
    cells = 2,
    cd = 1000,
    buffId = '',
  } = strike;
  const use = {
    castType: reach,
    parameter: cells,
    parameter2: '',
    parameter3: '',
    range,
    number,
    cd,
    gcd: 1000,
    gcdGroup: 1,
  };
  const row = {
    id,
    level: 1,
    name,
    desc,
    icon: id,
    index: 10000 - odds,
    skillType: DAMAGE,
    target: 1,
    castCondition: 1,
  };
  return { row: { ...row, ...use, cdMin: 400, combo: 1, buffId }, variant: { id, ...use, odds } };
});
export const skill = strikes.map(({ row }) => row);
/** How they are used while the role fights on its own. */
export const skillGuaJi = strikes.map(({ variant }) => variant);

const ATTRIBUTES = 2;

/** What works by itself in fights: names in front, then the attribute that each level gives. */
export const skillPassive = [
  { id: 20001, skillName: '剑心通明', attribute: 'baoJi', amount: 200, desc: '心如明镜，暴击提升' },
  { id: 20002, skillName: '流水不争', attribute: 'shanBi', amount: 150, desc: '身若流水，闪避提升' },
  { id: 20003, skillName: '血战八方', attribute: 'xiXue', amount: 100, desc: '愈战愈勇，吸血提升' },
  { id: 20004, skillName: '后发先至', attribute: 'fanJi', amount: 150, desc: '以静制动，反击提升' },
].flatMap(({ attribute, amount, desc, ...row }) =>
  [1, 2, 3].map(level => ({
    ...row,
    level,
    icon: row.id,
    name: '',
    namePlay: 1,
    effectType: ATTRIBUTES,
    desc: `${desc}${(amount * level) / 100}%。`,
    parameter1: `${attribute},${amount * level}`,
    parameter2: '',
  })),
);
