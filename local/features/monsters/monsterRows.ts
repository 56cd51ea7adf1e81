/** Kinds of monsters. */
const Kind = { common: 1, boss: 2, elite: 4, world: 6 };

/** The land of each chapter, and who lives there: common monsters, then an elite one. */
const LANDS = [
  { level: 1, names: ['赤尾狐', '灰鬃狼', '铁背山猪', '白额虎'] },
  { level: 20, names: ['碧眼蟾', '玄甲龟', '寒潭水虺', '覆江鳄'] },
  { level: 40, names: ['金钩蝎', '流沙蜥', '赤炎雀', '焚天狮'] },
  { level: 60, names: ['噬魂蝠', '幽冥犬', '枯骨鬼卒', '夜行罗刹'] },
];

interface Boss {
  name: string;
  level: number;
  /** Its body when it looks like a man (1…) or a woman (2…). */
  body?: number;
  skills: string;
}

/** From 2001 on: the lords of the lands. */
const BOSSES: Boss[] = [
  { name: '黑风熊君', level: 15, skills: '6003' },
  { name: '九尾妖姬', level: 25, body: 2_301_000, skills: '6005' },
  { name: '翻江蛟王', level: 35, skills: '6003,6004' },
  { name: '赤眉道人', level: 45, body: 1_301_000, skills: '6004' },
  { name: '玄冥蛇母', level: 55, body: 2_302_000, skills: '6002,6005' },
  { name: '金翅鹏王', level: 65, skills: '6004' },
  { name: '白骨将军', level: 75, body: 1_302_000, skills: '6003,6005' },
  { name: '血河老祖', level: 90, body: 1_303_000, skills: '6002,6004,6005' },
];

/** From 3001 on: the four evils of old, whom all servers hunt together. */
const EVILS = ['饕餮', '穷奇', '梼杌', '混沌'];

/** The bodies of beasts have the numbers of their templates. */
const BEASTS = 3_000_000;

interface Strength {
  id: number;
  name: string;
  level: number;
  type: number;
  /** How many times as strong as a common monster of its level. */
  might: number;
}

function monsterOf({ might, ...row }: Strength) {
  const strength = (50 + 12 * row.level) * might;
  return {
    ...row,
    resourceId: BEASTS + row.id,
    speed: 600,
    direction: 0,
    skillId2: '6001',
    offset: '',
    attribute: `gongJi,${strength}|fangYu,${Math.round(strength / 2)}|hpMax,${strength * 20}`,
  };
}

const natives = LANDS.flatMap(({ level, names }, land) =>
  names.map((name, index) => {
    const isElite = index === names.length - 1;
    const id = 1001 + 100 * land + index;
    const [type, might] = isElite ? [Kind.elite, 4] : [Kind.common, 1];
    return { ...monsterOf({ id, name, level: level + 5 * index, type, might }), quality: isElite ? 3 : 1 };
  }),
);

const bosses = BOSSES.map(({ name, level, body, skills }, index) => {
  const monster = monsterOf({ id: 2001 + index, name, level, type: Kind.boss, might: 20 });
  return {
    ...monster,
    resourceId: body ?? monster.resourceId,
    skillId2: `6001,${skills}`,
    // Its name is yellow, which can be read on every ground.
    quality: 8,
    titileId: 1,
    bloodNum: 5,
    rewardView: `240002,${2000 * (index + 1)}|230102,${index + 1}|230201,1`,
  };
});

const evils = EVILS.map((name, index) => ({
  ...monsterOf({ id: 3001 + index, name, level: 100 + 10 * index, type: Kind.world, might: 200 }),
  skillId2: '6001,6002,6003,6004,6005',
  quality: 7,
  titileId: 3,
  bloodNum: 20,
  rewardView: '230202,10|42003,1|230401,1',
}));

export const monster = [...natives, ...bosses, ...evils];

/** How each kind is shown. */
export const monsterShow = Object.values(Kind).map(type => ({ type, show1: type === Kind.common ? 1 : 2, show2: '' }));

/** Who takes the shape of the player: a man and a woman for each job. */
export const npcOccupation = [
  { id: 9001, name: '心魔', job1: '1011000|2011000', job2: '1012000|2012000', job3: '1013000|2013000' },
];
