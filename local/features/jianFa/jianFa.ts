/*
 * Keeps a role's technique line and its learned manuals, and answers the requests that change
 * them. The record comes from techniquesOf, and the handlers alter it in place. Practice turns
 * materials into progress until the last level of a stage is full; then a breakthrough opens the
 * next stage. The bonuses are not stored: addedBy works them out anew from stage, level and
 * manuals, both for the feature's attributes and for the replies.
 */
import type { Feature } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, attributeList, sumOf } from '#local/power';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import {
  artwork,
  attributesAt,
  breakthroughCost,
  GAINS,
  INSIGHT,
  LEVELS,
  manuals,
  POWDER,
  STAGES,
  scrolls,
  stepsOf,
  tables,
} from './techniqueRows';

const MOST_AT_ONCE = 10;

/** The role's family, its manuals, and where its line stands. */
export const techniquesOf = ({ store, role }: Player) =>
  store.part('jianFa', () =>
    role.isGrown
      ? { type: 6, learned: [61, 62, 11], stage: 1, level: 1, exp: 12 }
      : { type: 0, learned: [] as number[], stage: 0, level: 0, exp: 0 },
  );

type Techniques = ReturnType<typeof techniquesOf>;

/**
 * Stage 0 shares the limit of stage 1, which is 60 progress a level; stage 3 asks for 180.
 */
const limitOf = ({ stage }: Techniques) => 60 * Math.max(1, stage);
const isTop = ({ stage, level }: Techniques) => stage === STAGES && level === LEVELS;
const isFull = (line: Techniques) => line.level === LEVELS && line.exp >= limitOf(line);

function lineOf(line: Techniques) {
  const { stage, level, exp } = line;
  return { stageLv: stage, lv: level, exp1: exp, exp2: limitOf(line), percent: stage };
}

/**
 * The percentages start at 100 a stage and grow by the attUp of each learned manual, whatever its
 * family. A grown role at stage 1 with manuals 61, 62 and 11 gets 100 + 25 + 50 + 25 = 200.
 */
function addedBy({ learned, stage, level }: Techniques): Attributes {
  const known = manuals.filter(({ row }) => learned.includes(row.id));
  const share = known.reduce((sum, { row }) => sum + row.attUp, 100 * stage);
  return sumOf([
    amountsOf(attributesOf(attributesAt(stepsOf(stage, level)))),
    { gongJiPer: share, fangYuPer: share, hpMaxPer: share },
    ...known.map(({ row, effectKey }) => ({ [effectKey]: row.attUp })),
  ]);
}

/** Returns the progress that it has brought. */
function practise(player: Player, line: Techniques, material: number, count: number): number {
  const gain = GAINS.get(material) ?? player.refuse('不能用该物品练武');
  if (count > MOST_AT_ONCE) player.refuse('数量有误');
  if (isFull(line)) player.refuse('请先突破');
  player.pay({ templateId: material, count: 1 }, count);
  line.stage ||= 1;
  line.exp += gain * count;
  // The limit depends on the stage alone, so it stays the same through the loop. Level 1 with 12
  // progress and ten teas makes 112, which leaves level 2 with 52.
  for (; line.exp >= limitOf(line) && line.level < LEVELS; line.level++) line.exp -= limitOf(line);
  // At the last level the surplus is dropped, so that the line stops at exactly full and waits for
  // a breakthrough.
  line.exp = Math.min(line.exp, limitOf(line));
  return gain * count;
}

function breakThrough(player: Player, line: Techniques): number {
  if (!isFull(line)) player.refuse('熟练度尚未圆满');
  player.pay(breakthroughCost(line.stage));
  // The cost is read from the old stage, so this has to follow the payment. Starting at level 1
  // keeps the steps unbroken: stage 1 level 3 is step 3, stage 2 level 1 is step 4.
  Object.assign(line, { stage: line.stage + 1, level: 1, exp: 0 });
  return 0;
}

function canGoOn(player: Player): boolean {
  const line = techniquesOf(player);
  const costs = isFull(line) ? [breakthroughCost(line.stage)] : [...GAINS.keys()].map(id => `${id},1`);
  const unlearned = manuals.filter(({ row }) => !line.learned.includes(row.id)).map(({ row }) => row.propCsm);
  // Manuals of one quality share a scroll, so the set keeps each cost from being tried more than
  // once. A finished line still counts while a manual can be learned.
  return [...new Set([...(isTop(line) ? [] : costs), ...unlearned])].some(cost => player.canPay(cost));
}

const standingAt = (about: string, line: Partial<Techniques>) => ({
  about,
  window: FunctionUIConst.UI_GONGFA,
  arrange: (player: Player) => void Object.assign(techniquesOf(player), line),
});

/** Techniques: manuals, and the line that grows by practice. */
export const jianFa: Feature = {
  ...artwork,
  tables,
  texts: {
    7021702:
      '一、消耗材料练武可提升熟练度，熟练度满后功法升级。<br/>二、每阶修至圆满后需要突破。<br/>三、学习功法可提升攻防血百分比，各门功法的加成叠加生效。',
  },
  firstItems: [
    [POWDER, 200],
    [INSIGHT, 10],
    [scrolls[2]!.id, 2],
  ],
  attributes: player => addedBy(techniquesOf(player)),
  redPoints: { nodes: [], lit: player => [canGoOn(player) && RedID.v40] },

  situations: {
    jianFaUntrained: standingAt('No family, no manual, no practice', {
      type: 0,
      learned: [],
      stage: 0,
      level: 0,
      exp: 0,
    }),
    jianFaStageEnd: standingAt('The line is ready for a breakthrough', { level: LEVELS, exp: 60 }),
    jianFaTop: standingAt('The line cannot grow any further', { stage: STAGES, level: LEVELS }),
  },

  answers: {
    GongFa_S(player) {
      const line = techniquesOf(player);
      const GongFa = { type: line.type, GongFa: line.learned };
      player.send('GongFa_C', { GongFa, GongFaAttr: lineOf(line), attrs: attributeList(addedBy(line)) });
    },

    Practice_S(player, { id, num }) {
      const line = techniquesOf(player);
      if (isTop(line)) player.refuse('已升至最高');
      // A request without an item id asks for a breakthrough, which brings no progress and so
      // reports 0.
      const exp = id ? practise(player, line, id, num) : breakThrough(player, line);
      player.send('Practice_C', { exp, GongFaAttr: lineOf(line), attrs: attributeList(addedBy(line)) });
    },

    GongFaAct_S(player, { id }) {
      const line = techniquesOf(player);
      const { row } = manuals.find(manual => manual.row.id === id) ?? player.refuse('功法不存在');
      if (line.learned.includes(id)) player.refuse('已学会该功法');
      player.pay(row.propCsm);
      // A new array is needed here: the untrained situation hands its own empty array to the
      // record, and a push would change that situation for its next use.
      line.learned = [...line.learned, id];
      player.send('GongFaAct_C', { id, attrs: attributeList(addedBy(line)) });
    },

    GongFaReplace_S(player, { type }) {
      if (!manuals.some(({ row }) => row.type === type)) player.refuse('功法不存在');
      techniquesOf(player).type = type;
      player.send('GongFaReplace_C', { type });
    },
  },
};
