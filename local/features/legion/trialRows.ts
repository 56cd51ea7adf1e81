/*
 * Holds the numbers of the guild trial and derives from them the tables and texts for the client.
 * The bosses and achievements are defined once and then mapped into rows, so that the fights and
 * the displayed tables agree.
 */
import { GuideStepType } from '#modules/guide/GuideStepVO';
import { GuideTriggerType } from '#modules/guide/GuideTriggerType';
import { FunctionConst } from '#tables/FunctionConst';
import { variantOf } from '../monsters/variantOf';

export const ROUNDS = 10;
/**
 * A boss has 20 bars, so its whole life yields 5 boxes.
 */
export const BARS_PER_BOX = 4;
/** What every member gets for each box. */
export const BOX = '240008,50';

/** The four evils, in the order in which they come. A grown role takes a few fights for the first. */
export const BOSSES = [240_000, 400_000, 800_000, 1_600_000].map((hpMax, index) => ({
  row: { ...variantOf(3001 + index, 280_001 + index, 30_000 + 6000 * index, { hpMax }), bloodNum: 20 },
  hpMax,
  reward: `240004,${50 * (index + 1)}|230202,${index + 1}|230102,${20 * (index + 1)}`,
}));

/**
 * The id is the place in the list, counted from 1, so inserting a step in the middle renumbers the
 * later ones. The fourth needs 300,000 damage and gives '240008,400'.
 */
export const ACHIEVEMENTS = [20_000, 50_000, 120_000, 300_000, 1_000_000].map((damage, index) => ({
  id: index + 1,
  damage,
  achieveRew: `240008,${100 * (index + 1)}`,
}));

/** The number under which the button of the fight registers. */
const FIGHT_BUTTON = 4;

/**
 * A boss is known by its row id in the monster tables but by its place from 1 in the challenge
 * table, so the order of BOSSES matters here too. The guide finds its step through the number 201,
 * which must be the same in both rows.
 */
export const trialTables = {
  monster: BOSSES.map(({ row }) => row),
  monsterRefresh: BOSSES.map(({ row }, index) => ({
    id: row.id,
    fid: FunctionConst.FUNCTION_LEGION_TRIAL,
    uId: index + 1,
    templateId: row.id,
    num: 1,
  })),
  xmShiLianBase: [{ challengeRew: BOX, fightRound: ROUNDS }],
  xmShiLianChallenge: BOSSES.map((_, index) => ({ barrierId: index + 1, bvCondition: BARS_PER_BOX })),
  xmShiLianChieveRew: ACHIEVEMENTS,
  guide: [{ id: 2, text: '帮派试炼', type: GuideTriggerType.HANDLE, steps: '201' }],
  guideStep: [
    { step: 201, control: FIGHT_BUTTON, type: GuideStepType.OPTIONAL, direction: 0, text: '挑战妖邪<br/>累积伤害' },
  ],
};

/**
 * The placeholders are filled by position: the member, the boss, then the damage and what was
 * brought back. Reordering them would mix up the log lines.
 */
export const trialTexts = {
  7040702: '辟邪阵尚未叠满，等更多同门结阵可造成更高伤害。确定现在挑战吗？',
  7040703: '暂无可领取的奖励',
  7040704: '击退妖邪后，全体帮派成员均可获得击退奖励',
  7040707: '<font color="#2c925b">{0}</font>击退了<font color="#e74444">{1}</font>',
  7040708: '<font color="#2c925b">{0}</font>对<font color="#e74444">{1}</font>造成{2}点伤害，带回{3}',
  7040709: [
    '1.试炼期间，帮派成员可合力挑战妖邪，妖邪的伤势不会恢复。',
    '2.每打掉若干管血，全体成员都能获得挑战奖励。',
    '3.结阵可提升全体成员的基础属性，人数越多加成越高。',
    '4.奖励会累积在奖励页中，请记得领取。',
  ].join('<br/>'),
  7040710: '每有一名成员结阵，全体成员挑战妖邪时的基础属性都会提升，可叠加。',
};
