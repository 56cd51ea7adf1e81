import { entriesOf } from '#core/resources/rows';
import type { Answers, Feature, Situation } from '#local/Feature';
import { monsterFighter } from '#local/fights/fighters';
import { isCount, listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { attributeList } from '#local/power';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import {
  addFavour,
  type Bond,
  bondOf,
  bondsOf,
  bonusOf,
  canUnlock,
  openStepOf,
  priceOf,
  recordOf,
  STAMINA_EVERY,
  staminaOf,
  stepIdOf,
  TRAVELLED,
} from './bonds';
import { artwork } from './pictures';
import {
  challenges,
  FAVOUR,
  GIFTS,
  KNOT,
  monsterOf,
  OPENING,
  STAMINA_PILL,
  TOP_LEVEL,
  tables,
  texts,
  travelBrawn,
} from './rows';

const FUNCTION = FunctionConst.FUNCTION_DAO_LV;
const HUB = 1;
const BATCH = 10;

const takesGifts = ({ level }: Bond) => level > 0 && level < TOP_LEVEL;
const totalsOf = (player: Player) => attributeList(bonusOf(player));

function tellLadder(player: Player, bond: Bond): void {
  player.send('TaoistCoupleChallenge_C', { levelId: stepIdOf(bond), canFight: !!openStepOf(player, bond) });
}

function staminaNews(player: Player) {
  const { points, since } = staminaOf(player);
  return { num: points, time: points < travelBrawn.brawnMax ? player.clock.secondsUntil(since + STAMINA_EVERY) : 0 };
}

const companionAnswers: Answers = {
  TaoistCoupleMain_S(player) {
    const list = bondsOf(player).map(bond => recordOf(player, bond));
    player.send('TaoistCoupleMain_C', { list, attrs: totalsOf(player) });
  },

  TaoistCoupleUnlock_S(player, { id }) {
    const bond = bondOf(player, id);
    if (!canUnlock(player, bond)) player.refuse(bond.level ? '已与该道侣结缘' : '解锁条件尚未达成');
    player.pay(priceOf(bond));
    bond.level = 1;
    player.send('TaoistCoupleUnlock_C', { taoistCouple: recordOf(player, bond), attrs: totalsOf(player) });
  },

  TaoistCoupleGift_S(player, { id, goodsId, num }) {
    const bond = bondOf(player, id);
    const points = GIFTS.get(goodsId) ?? player.refuse('道侣不收此物');
    if (!takesGifts(bond)) player.refuse(bond.level ? '好感度等级已满' : '尚未与该道侣结缘');
    player.pay({ templateId: goodsId, count: 1 }, num);
    addFavour(bond, points * num);
    player.send('TaoistCoupleGift_C', { taoistCouple: [recordOf(player, bond)] });
  },

  TaoistCoupleChallenge_S: (player, { id }) => tellLadder(player, bondOf(player, id)),
};

const travelAnswers: Answers = {
  TaoistCoupleTravelMain_S: player => player.send('TaoistCoupleTravelMain_C', staminaNews(player)),

  // All travels of one request lead to the same place.
  TaoistCoupleTravel_S(player, { num }) {
    const stamina = staminaOf(player);
    if (!isCount(num) || num > Math.min(stamina.points, BATCH)) player.refuse('体力不足');
    if (num > 1 && player.role.stage < travelBrawn.location) player.refuse('境界等级不足');
    stamina.points -= num;
    player.deeds.add(TRAVELLED, num);
    const bond = player.chance.pick(bondsOf(player));
    const finds = Array.from({ length: num }, () => {
      const [, id, count] = player.chance.pick(entriesOf(bond.row.locationReward), ([weight]) => Number(weight));
      return { templateId: Number(id), count: Number(count) };
    });
    const met = takesGifts(bond) ? [{ templateId: FAVOUR.id, count: num }] : [];
    if (met.length) addFavour(bond, FAVOUR.points * num);
    const rewards = [...met, ...player.grant(listOf(finds))];
    player.send('TaoistCoupleTravel_C', { ...staminaNews(player), id: bond.row.id, rewards });
  },

  TaoistCoupleTravelAdd_S(player, { num }) {
    player.pay({ templateId: STAMINA_PILL, count: 1 }, num);
    player.send('TaoistCoupleTravelAdd_C', { num: (staminaOf(player).points += num) });
  },
};

const situation = (about: string, arrange: Situation['arrange']) => ({
  about,
  window: FunctionUIConst.UI_DAO_LV,
  arrange,
});

/** The companions and the travels. */
export const daoLv: Feature = {
  ...artwork,
  tables,
  texts,
  keys: { daoLvLeve: ['lv'], daoLvSpecialEffects: ['friendId', 'lv'], daoLvattShow: ['attKey'], travelBrawn: [] },
  firstItems: [
    [STAMINA_PILL, 8],
    [KNOT, 4],
  ],
  answers: { ...companionAnswers, ...travelAnswers },
  attributes: bonusOf,
  hubCounters: { [FUNCTION]: { hub: HUB, data: player => [staminaOf(player).points] } },

  redPoints: {
    nodes: [
      { id: RedID.v90003, parent: RedID.v9 },
      ...[RedID.v900031, RedID.v900032].map(id => ({ id, parent: RedID.v90003 })),
    ],
    lit(player) {
      if (player.role.level < OPENING.parameter) return [];
      const hasGifts = [...GIFTS.keys()].some(templateId => player.canPay({ templateId, count: 1 }));
      const isDue = (bond: Bond) =>
        canUnlock(player, bond) || openStepOf(player, bond) || (hasGifts && takesGifts(bond));
      return [bondsOf(player).some(isDue) && RedID.v900031, staminaOf(player).points > 0 && RedID.v900032];
    },
  },

  fights: {
    [FUNCTION]: (player, { uid }) => {
      const step = challenges.find(({ id }) => `${id}` === uid) ?? player.refuse('关卡不存在');
      const bond = bondOf(player, step.friendId);
      if (step !== openStepOf(player, bond)) player.refuse('挑战条件尚未达成');
      return {
        opponents: monsterFighter(player, monsterOf(step.friendId), step.power),
        rounds: step.condition,
        settle({ isWin }) {
          if (isWin) bond.won++;
          tellLadder(player, bond);
          return { rewards: isWin ? step.checkpoint : [] };
        },
      };
    },
  },

  situations: {
    daoLvDevoted: situation('The first companion is at the top level', player => {
      addFavour(Object.assign(bondOf(player, 1), { level: TOP_LEVEL, won: 2 }), 0);
    }),
    daoLvTired: situation('No stamina for travels', player => void (staminaOf(player).points = 0)),
  },
};
