/*
 * Sells daily packs in which the role picks the contents of some slots. The role's picks are
 * stored per pack by `PackSelect_S`, and `filledPack` refuses a pack with slots until that has
 * happened. Paid packs are then delivered through the offer and the free one through
 * `PackSelectFree_S`, both by way of `deliver`. `PackList` keeps the packs themselves and what was
 * bought.
 */
import type { Feature } from '#local/Feature';
import { type Given, listOf } from '#local/goods';
import { PackList } from '#local/PackList';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';

const HUB_ENTRY = 140001;
const Type = { free: 1, paid: 2 };

/** What may go into a slot, by the slot's id. */
const CANDIDATES = new Map([
  [1, listOf('230102,60|230201,120|230203,50|230204,20|230205,6|231901,12|232311,30')],
  [2, listOf('230103,6|230202,12|232400,6|232430,18|230300,12')],
  [3, listOf('230206,6|232435,6|230302,2|232312,24')],
]);

/**
 * `slots` lists keys of `CANDIDATES`, one for each place to fill. A key may appear twice, as 3
 * does in 珍品礼包.
 */
const paid = (id: number, name: string, rmb: number, quota: number, slots: number[]) => {
  // The fixed goods follow the price: 6 yuan bring 60 of item 240004.
  return { id, name, rmb, quota, slots, type: Type.paid, goods: `240004,${10 * rmb}`, daily: true };
};

/**
 * The free pack overrides `type` and `goods` after the spread; before it, the values of `paid`
 * would win.
 */
const packs = new PackList('optionalPacks', [
  { ...paid(5100, '每日免费礼包', 0, 1, []), type: Type.free, goods: '240004,20|230102,10|240002,10000' },
  paid(5101, '随心礼包', 6, 1, [1]),
  paid(5102, '称心礼包', 18, 2, [1, 2]),
  paid(5103, '如意礼包', 30, 3, [1, 2, 3]),
  paid(5104, '珍品礼包', 68, 3, [2, 3, 3]),
]);

/** What the role has put into the slots of each pack. */
const choicesOf = ({ store }: Player) => store.part('optionalChoices', () => new Map<number, Given[]>());

/**
 * Picks are matched by place and not by slot id, which keeps the two slots of id 3 apart. Until
 * the role has chosen, `reward` is undefined.
 */
const slotsOf = (player: Player, { id, slots }: { id: number; slots: readonly number[] }) =>
  slots.map((grid, place) => ({ grid, reward: choicesOf(player).get(id)?.[place] }));

function filledPack(player: Player, id: number) {
  const pack = packs.onSale(player, id);
  // A pack without slots, like the free one, needs no choice.
  return !pack.slots.length || choicesOf(player).has(id) ? pack : player.refuse('暂未选择购买商品');
}

/**
 * The purchase comes first, then the picked items are added to what it gave. The picks are not
 * cleared here, so they stand for the next purchase until the role changes them.
 */
const deliver = (player: Player, id: number) => [
  ...packs.buy(player, id).given,
  ...player.grant(choicesOf(player).get(id) ?? []),
];

/** Packs whose slots the role fills itself. */
export const optionalGift: Feature = {
  tables: {
    openFunction: [{ id: FunctionConst.FUNCTION_OPTIONAL_GIFT, remarks: '自选礼包', type: 1, parameter: 8 }],
    allRecharge: [{ id: 5100, type: RechargeType.SELECT_PACK, rmb: 6, name: '自选礼包', name0: '自选礼包' }],
  },
  pictures: [
    { name: 'optionalGift/img_title1.png', kind: 'title', text: '自选礼包' },
    { name: 'optionalGift/img_title2.png', kind: 'title', text: '选择物品' },
    { name: 'optionalGift/img_add.png', kind: 'plus' },
    {
      name: 'res/ui/optionalGift/banner.png',
      text: '随心所欲\n点击空位，挑选所需之物',
      place: 'blossoms',
      time: 'day',
      shape: 'swap-bag',
      material: 'cinnabar',
    },
  ],
  redPoints: { nodes: [], lit: player => [packs.of(player).some(({ rmb, left }) => !rmb && left > 0) && HUB_ENTRY] },
  offers: {
    [RechargeType.SELECT_PACK]: {
      // Asking for the price already refuses a pack whose slots are unfilled.
      price: (player, { typeId }) => filledPack(player, typeId).rmb,
      grant: (player, { typeId }) => deliver(player, typeId),
    },
  },
  answers: {
    SelectPackMain_S(player) {
      player.send('SelectPackMain_C', {
        time: player.clock.secondsUntil(player.clock.endOfDay()),
        packs: packs.of(player).map(pack => {
          const { id, type, rmb, name, quota, bought, goods } = pack;
          return { id, type, rmb, name, quota, num: bought, reward: listOf(goods), grids: slotsOf(player, pack) };
        }),
        list: [...CANDIDATES].map(([grid, reward]) => ({ grid, reward })),
      });
    },

    PackSelect_S(player, { id, grids }) {
      // Looks through all packs of the role, without the check of `onSale` that a purchase makes.
      const pack = packs.of(player).find(one => one.id === id) ?? player.refuse('商品不存在');
      const choices = pack.slots.map((slot, place) => {
        // Only the wanted item's id is read from the message. The count comes from `CANDIDATES`,
        // and a slot left empty matches nothing and is refused.
        const wanted = grids[place]?.reward?.templateId;
        return CANDIDATES.get(slot)!.find(({ templateId }) => templateId === wanted) ?? player.refuse('不能选择该物品');
      });
      // Stored once every slot has passed, so a refused message leaves the earlier picks as they
      // were.
      choicesOf(player).set(id, choices);
      player.send('PackSelect_C', { id, grids: slotsOf(player, pack) });
    },

    PackSelectFree_S(player, { id }) {
      // Keeps paid packs off this way: any price other than 0 is refused.
      if (filledPack(player, id).rmb) player.refuse('该礼包需要购买');
      player.send('PackSelectFree_C', { id, reward: deliver(player, id) });
    },
  },
};
