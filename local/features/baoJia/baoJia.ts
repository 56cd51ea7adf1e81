/*
 * Ties the armour rows, the forge and the artwork into one feature and answers the client's
 * requests. The requests check, take payment and only then change the state kept by armouryOf or
 * the bag, and the reply is built last so that it shows the new state. Forged pieces go into the
 * bag; salvaging them feeds the experience that all armours share, and refresh reports what this
 * changes. The handlers rely on refuse to end the call, as nothing else stops them from going on.
 */
import { bagOf } from '#local/Bag';
import type { Feature, Situation } from '#local/Feature';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { giveCard } from '../monthCard/cards';
import { supplies } from '../shop/supplies';
import {
  ARMOUR_PIECE,
  BEST_LEVEL,
  BOX,
  BOX_TYPE,
  baojiaBase,
  baojiaSuit,
  baojiaUp,
  baojiaZiDong,
  COMPREHENSION_ITEM,
  consumables,
  equip,
  FORGE_ITEM,
  PRICES,
  skillPassive,
} from './armourRows';
import { armourOf, armoursOf, armouryOf, bonusOf, forgePiece, gainExp, oddsAt } from './armoury';
import { artwork } from './artwork';

const BUTTON = 42;
const CAN_FORGE = 4201;
const GOD_CARD = 3;
const EXP_A_QUALITY = 15;

const sold = supplies([
  [FORGE_ITEM, 10],
  [COMPREHENSION_ITEM, 100],
]);

/**
 * Leaves out the raw share, which serves the draw in forgePiece, and keeps the rounded text for
 * display.
 */
const chancesAt = (wx: number) => oddsAt(wx).map(({ quality, per }) => ({ quality, per }));

const situation = (about: string, arrange: (player: Player) => unknown): Situation => ({
  about,
  window: FunctionUIConst.UI_BAO_JIA,
  arrange,
});

/**
 * A hammer level of 30 puts the peak of the odds at 1.5 + 30 / 8 = 5.25, so good qualities turn
 * up. The slot is drawn by lot, so thirty pieces make a full set of six very likely but not
 * certain.
 */
function wearSuit(player: Player): void {
  const bag = bagOf(player);
  armouryOf(player).wx = 30;
  for (let forged = 0; forged < 30; forged++) {
    const stack = bag.find(forgePiece(player).id)!;
    // The suit is overwritten in a copy of the stack, because forgePiece draws it at random and a
    // whole suit needs the same one on every piece.
    bag.wear({ ...stack, eq: { ...stack.eq, suitId: 1 } }, true);
  }
}

/** The treasure armours and their forge. */
export const baoJia: Feature = {
  ...artwork,
  tables: { baojiaBase: [baojiaBase], baojiaUp, baojiaZiDong, baojiaSuit, equip, consumables, skillPassive, ...sold },
  firstItems: [
    [FORGE_ITEM, 500],
    [COMPREHENSION_ITEM, 12],
    [BOX, 3],
  ],
  texts: {
    7020602: '角色达到{0}级或购买龙腾卡后解锁',
    7021801: '请先处理已锻造的宝甲部件',
    7021802: [
      '1. 消耗锻甲石锻打宝甲部件，可穿戴或分解；分解获得宝甲经验。',
      '2. 所有宝甲共用等级，等级提升部件的基础属性。',
      '3. 穿戴同一套装的2、4、6件部件可激活套装效果，效果随部件品质提升。',
      '4. 参悟可提升锻锤等级，锻出高品质部件的概率随之提高。',
    ].join('<br/>'),
    8000131: '锻造材料不足',
  },

  attributes: player => bonusOf(player, bagOf(player).armour),
  redPoints: {
    nodes: [{ id: CAN_FORGE, parent: BUTTON }],
    // Either material is enough to light the point, since one forges and the other raises the
    // hammer.
    lit: player => [[FORGE_ITEM, COMPREHENSION_ITEM].some(item => bagOf(player).balanceOf(item)) && CAN_FORGE],
  },
  refresh(player) {
    const { level, exp, equipAttrs } = armourOf(player, bagOf(player).armour);
    // Level and experience form one entry, so a change in either sends both.
    const changed = new Map(player.news('baoJia', { exp: [level, exp], equipAttrs } as Record<string, unknown>));
    if (changed.has('exp')) player.send('BaojiaExp_C', { level, exp });
    if (changed.has('equipAttrs')) player.send('BaojiaAttribute_C', { vo: armourOf(player, bagOf(player).armour) });
  },

  salvage: {
    // A piece of quality 6 gives 90 experience. The list is empty because the yield goes straight
    // into the armoury and not into the bag.
    [ARMOUR_PIECE](player, { quality }) {
      gainExp(player, EXP_A_QUALITY * quality);
      return [];
    },
  },
  uses: { [BOX_TYPE]: forgePiece },

  situations: {
    baoJiaSuit: situation('A whole suit on the first armour', wearSuit),
    baoJiaGod: situation('With the card that speeds automatic forging up', player => giveCard(player, GOD_CARD)),
    baoJiaHighest: situation('The highest level, and all armours unlocked', player =>
      Object.assign(armouryOf(player), { level: BEST_LEVEL, unlocked: new Set([1, 2, 3]) }),
    ),
  },

  answers: {
    BaojiaMain_S(player) {
      const { wx } = armouryOf(player);
      player.send('BaojiaMain_C', { vo: armoursOf(player), wx, wxList: chancesAt(wx) });
    },

    BaojiaGet_S(player, { num }) {
      // One row must satisfy both conditions. At level 5 a batch of 2 passes by the second row,
      // but 3 needs the row for 5 and thus level 10.
      if (!baojiaZiDong.some(row => row.csoNum >= num && row.level <= armouryOf(player).level))
        player.refuse('宝甲等级不足');
      player.pay(`${FORGE_ITEM},1`, num);
      const pieces = Array.from({ length: num }, () => forgePiece(player));
      player.send('BaojiaGet_C', { equip: pieces.map(({ templateId }) => ({ templateId, count: 1 })) });
    },

    BaojiaWx_S(player, { num }) {
      player.pay(`${COMPREHENSION_ITEM},1`, num);
      // The level has no upper bound here, but oddsAt caps the peak at 8, which is reached at
      // level 52; beyond that the odds stay the same.
      const wx = (armouryOf(player).wx += num);
      player.send('BaojiaWx_C', { num, wx, wxList: chancesAt(wx) });
    },

    // Quotes the odds for the level asked about without touching the player's own.
    BaojiaWxOdds_S: (player, { wx }) => player.send('BaojiaWxOdds_C', { wx, wxList: chancesAt(wx) }),

    BaojiaUnlock_S(player, { id }) {
      const { unlocked } = armouryOf(player);
      // Armours open strictly in order: the second needs the first and costs 2000. An armour
      // already open is refused, so it can't be paid for twice.
      if (!unlocked.has(id - 1) || unlocked.has(id) || id > PRICES.length) player.refuse('该宝甲无法解锁');
      player.pay(`${ClientConst.DIAMOND_BIND},${PRICES[id - 1]}`);
      unlocked.add(id);
      player.send('BaojiaUnlock_C', { vo: armourOf(player, id) });
    },

    BaojiaEquip_S(player, { id }) {
      if (!armouryOf(player).unlocked.has(id)) player.refuse('该宝甲尚未解锁');
      // Must come before armourOf, which compares the id with the bag's armour to set the state to
      // 1.
      bagOf(player).armour = id;
      player.send('BaojiaEquip_C', { vo: armourOf(player, id) });
    },
  },
};
