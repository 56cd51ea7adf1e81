/*
 * Serves two lines of talents that are activated strictly one after the other. The store keeps
 * only the last talentId reached on each line, plus the talents whose first try has failed. Active
 * talents, attribute totals, the red point and the open condition are all worked out from that and
 * the userTalent table. An activation checks the order and the stage, takes the payment, and then
 * either moves its line on or notes the failure.
 */
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { TALENT } from '#data/progress/openConditions';
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { attributesOf } from '#local/itemRows';
import type { Player } from '#local/Player';
import { amountsOf, attributeList } from '#local/power';
import type { TalentRow } from '#modules/tianFu/TianFuConfig';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { giveCard } from '../monthCard/cards';
import { artwork } from './pictures';
import { ASSIST_TALENTS, TALENT_MATERIAL, TREASURE_TALENT, userTalent } from './talents';

const { QI_BLOOD, COIN } = ClientConst;
const LINES = [1, 2];
const window = FunctionUIConst.UI_TALENT;

/**
 * The callback gives the starting values. A grown role stands at 10 and 3, so its next talents are
 * uid 111 and uid 204, and 204 is the one row with showOdds set.
 */
export const talentsOf = ({ store, role }: Player) =>
  store.part('talents', () => ({
    /** By line: the last that is active. */
    reached: new Map([
      [1, role.isGrown ? 10 : 0],
      [2, role.isGrown ? 3 : 0],
    ]),
    /** One that can fail does so at its first try. */
    failed: new Set<number>(),
  }));

const reachedIn = (player: Player, line: number) => talentsOf(player).reached.get(line) ?? 0;
const activeOf = (player: Player) => userTalent.filter(row => row.talentId <= reachedIn(player, row.talentType));
const totalsOf = (player: Player) => amountsOf(activeOf(player).flatMap(({ parm }) => attributesOf(parm)));
const isNext = (player: Player, { talentType, talentId }: TalentRow) => talentId === reachedIn(player, talentType) + 1;

/**
 * Rows name only the costs they have, and the rest stay in the list with count 0. Talent 204 comes
 * to 20 of item 230102, 3000 coins and 0 QI_BLOOD.
 */
const costOf = ({ propCsm = '', gameMunCsm = 0, liLiangCsm = 0 }: TalentRow) => [
  ...listOf(propCsm),
  { templateId: COIN, count: gameMunCsm },
  { templateId: QI_BLOOD, count: liLiangCsm },
];

/**
 * These are the same tests that UserTalentActivate_S makes. Change them together, or the red point
 * will promise what the answer refuses.
 */
const canActivate = (player: Player) =>
  userTalent.some(row => isNext(player, row) && player.role.stage >= row.hLevel && player.canPay(costOf(row)));

const source = { text: '境界任务', text2: '前往', boundary: `2_${FunctionUIConst.UI_STAGE}`, notOpen: '尚未开启' };
const itemGet = [
  { uId: 220_001, id: QI_BLOOD, order: 1, recommend: 1, funcId: FunctionConst.FUNCTION_STAGE, ...source },
];

/** Each of these places has a second rule, the one that its lock names, so the text is worded as one of several. */
const byTalent = { type: TALENT, text: '激活对应天赋' };

/** The talents. */
export const tianFu: Feature = {
  ...artwork,
  tables: {
    userTalent,
    userTalentBase: [{ oddsUp: 500 }],
    openFunction: [
      { id: FunctionConst.FUNCTION_FABAO_POS2, remarks: '神兵位', ...byTalent, parameter: TREASURE_TALENT },
      { id: FunctionConst.FUNCTION_PET_TOGETHER, remarks: '协战一', ...byTalent, parameter: ASSIST_TALENTS[0] },
      { id: FunctionConst.FUNCTION_PET_TOGETHER2, remarks: '协战二', ...byTalent, parameter: ASSIST_TALENTS[1] },
    ],
    itemGet,
  },
  keys: { userTalent: ['uid'] },
  attributes: totalsOf,
  openConditions: { [TALENT]: (player, { parameter }) => activeOf(player).some(({ uid }) => uid === parameter) },
  redPoints: {
    nodes: [{ id: RedID.v360201, parent: RedID.v3602 }],
    lit: player => [canActivate(player) && RedID.v360201],
  },

  answers: {
    UserTalentMain_S(player) {
      const vos = LINES.map(type => ({ type, mid: reachedIn(player, type) }));
      player.send('UserTalentMain_C', { vos, attrs: attributeList(totalsOf(player)) });
    },

    UserTalentActivate_S(player, { id }) {
      const { reached, failed } = talentsOf(player);
      const talent = userTalent.find(({ uid }) => uid === id) ?? player.refuse('天赋不存在');
      if (!isNext(player, talent)) player.refuse('请按顺序激活天赋');
      if (player.role.stage < talent.hLevel) player.refuse('境界等级不足');
      // The price is taken before the outcome is known, so a failed try costs as much as a
      // successful one.
      player.pay(costOf(talent));
      // Nothing is rolled here: a row with showOdds fails once, and the next try succeeds because
      // its id is in failed.
      const isSuccess = !talent.showOdds || failed.has(id);
      if (isSuccess) reached.set(talent.talentType, talent.talentId);
      else failed.add(id);
      // The totals are read after reached has changed, so they include the new talent.
      player.send('UserTalentActivate_C', { id, isSuccess, attrs: attributeList(totalsOf(player)) });
    },
  },

  situations: {
    talentCard: {
      about: 'The month privilege raises the odds',
      window,
      arrange: player => giveCard(player, PrivilegeCardConfig.MONTH),
    },
    talentMax: { about: 'The stage of the last talents', window, arrange: ({ role }) => void (role.stage = 16) },
    talentPoor: {
      about: 'Nothing to pay a talent with',
      window,
      arrange(player) {
        const bag = bagOf(player);
        // Coins stay in the bag. A grown role's next talents, 111 and 204, each need one of these
        // two items.
        for (const id of [QI_BLOOD, TALENT_MATERIAL]) bag.take(id, bag.balanceOf(id));
      },
    },
  },
};
