/*
 * Offers packs for a single hero for a limited time, each with several prices that can be bought
 * once. A trigger from the client adds a pack to the player's stored list, where it stays for
 * good. What is on sale is filtered from that list by the clock and by what is still unbought.
 * Purchases find their entry by giftPackId and mark it in place, and the main panel is built from
 * the same entries.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { RechargeType, XiaKeGiftPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { timedIcon } from '../offer/timedIcon';
import { dusk, goldFrame } from '../pets/artwork';
import { itemOf } from '../pets/heroes';
import { templateOf } from '../pets/roster';

interface Pack {
  readonly type: number;
  readonly petId: number;
  /** When it ends, in seconds. */
  readonly time: number;
  /**
   * Everything about a pack is fixed when it is offered, except isBought, which a purchase sets.
   */
  readonly prices: readonly { readonly giftPackId: number; readonly rmb: number; isBought: boolean }[];
}

const { PET_LEVEL_UP_XK, GET_PET_XK } = XiaKeGiftPackType;
const { FUNCTION_XIA_KE_GIFT } = FunctionConst;
const NAMES: Readonly<Record<number, string>> = { [PET_LEVEL_UP_XK]: '成长礼包', [GET_PET_XK]: '结识礼包' };
const PRICES = [6, 30, 68, 128, 328];
const HOUR = 3600;

const packsOf = ({ store }: Player) => store.part('heroGifts', (): Pack[] => []);
/**
 * A pack stays in stock until all its prices are bought, whether or not its time has run out.
 */
const inStock = (player: Player) => packsOf(player).filter(({ prices }) => prices.some(({ isBought }) => !isBought));
const onSale = (player: Player) => inStock(player).filter(({ time }) => time > player.clock.seconds);
/** Whether packs that have ended are still listed, as a server whose clock is behind would. */
const habitsOf = ({ store }: Player) => store.part('heroGiftHabits', () => ({ listsEnded: false }));

/**
 * Adds a pack that runs for the given hours and has the first few of PRICES. By default that is
 * two hours with 6, 30 and 68.
 */
function offer(player: Player, type: number, petId: number, { hours = 2, prices = 3 } = {}): void {
  const packs = packsOf(player);
  // The ids are worked out before the push, so the first pack counts from 1, the second from 11
  // and the third from 21. Ten ids a pack leave room for the five prices, and they stay unique
  // because packs are never removed.
  packs.push({
    type,
    petId,
    time: player.clock.seconds + hours * HOUR,
    prices: PRICES.slice(0, prices).map((rmb, index) => ({
      giftPackId: 10 * packs.length + index + 1,
      rmb,
      isBought: false,
    })),
  });
}

/** All but the cheapest hold twins of the hero. */
function goodsOf({ petId }: Pack, rmb: number): string {
  // At 68 this gives ceil(68 / 60) = 2 twins, at 30 one and at 6 none. The other goods grow with
  // the price: 680, 340 and 68 pieces at 68.
  const twins = rmb >= 30 ? `${itemOf(petId)},${Math.ceil(rmb / 60)}|` : '';
  return `${twins}240004,${10 * rmb}|230203,${5 * rmb}|230205,${rmb}`;
}

/**
 * Searches only packs on sale, so an entry that is bought, ended or unknown is refused alike.
 * Price and grant both use it, and a pack that ends between the two is no longer granted.
 */
function entryOf(player: Player, id: number) {
  const entries = onSale(player).flatMap(pack => pack.prices.map(price => ({ pack, price })));
  return entries.find(({ price }) => price.giftPackId === id && !price.isBought) ?? player.refuse('礼包已下架');
}

/** Packs for one hero, offered once after the first level and once after the first recruit. */
export const zhuanSuGift: Feature = {
  tables: {
    allRecharge: [{ id: 260001, type: RechargeType.XIA_KE_GIFT, rmb: 6, name: '侠客专属礼包', name0: '专属礼包' }],
  },
  pictures: [
    { name: 'res/bg/img_firstRechargeBg.png', place: 'blossoms', time: 'dusk' },
    { name: 'zhuanSuGift/img_title.png', kind: 'title', text: '侠客专属礼包', height: 80 },
    { name: 'zhuanSuGift/img_desc.png', kind: 'title', text: '一见如故 限时相赠', height: 48 },
    { name: 'zhuanSuGift/img_k.png', paint: goldFrame },
    { name: 'zhuanSuGift/img_shade.png', paint: dusk },
    { name: 'zhuanSuGift/img_dk.png', kind: 'ring' },
    { name: 'zhuanSuGift/btn_an2.png', kind: 'fightButton' },
    { name: 'zhuanSuGift/img_hd.png', kind: 'veil', width: 110, height: 44 },
  ],
  ...timedIcon(FUNCTION_XIA_KE_GIFT, onSale),
  // Lists the types of all packs ever offered, including those that have ended or are sold out.
  greet: player => player.send('XiaKeGiftList_C', { list: packsOf(player).map(({ type }) => type) }),

  offers: {
    [RechargeType.XIA_KE_GIFT]: {
      price: (player, { typeId }) => entryOf(player, typeId).price.rmb,
      grant(player, { typeId }) {
        const { pack, price } = entryOf(player, typeId);
        // The entry is the stored one and not a copy, so this also marks it for later requests.
        price.isBought = true;
        player.grant(goodsOf(pack, price.rmb));
      },
    },
  },

  situations: {
    zhuanSuGiftMany: {
      about: 'Four packs: one with five prices, one that has ended',
      window: FunctionUIConst.UI_XIA_KE_GIFT,
      // The second hero pack ended an hour ago because of its negative hours. It is listed only
      // since listsEnded is set first, and buying from it is still refused.
      arrange(player) {
        habitsOf(player).listsEnded = true;
        offer(player, GET_PET_XK, 111, { hours: 30, prices: 5 });
        offer(player, PET_LEVEL_UP_XK, 111, { prices: 1 });
        offer(player, PET_LEVEL_UP_XK, 107, { hours: -1 });
        offer(player, GET_PET_XK, 105);
      },
    },
  },

  answers: {
    XiaKeGiftMain_S(player) {
      // The habit changes only what is listed. Sold-out packs are left out either way, while
      // single bought prices stay visible with hasBuy 1 and canBuy 0.
      const packs = (habitsOf(player).listsEnded ? inStock : onSale)(player).map(pack => ({
        type: pack.type,
        name: NAMES[pack.type],
        XiaKeId: pack.petId,
        time: pack.time,
        list: pack.prices.map(({ giftPackId, rmb, isBought }) => {
          return {
            giftPackId,
            rmb,
            quota: 1,
            hasBuy: +isBought,
            canBuy: +!isBought,
            reward: listOf(goodsOf(pack, rmb)),
          };
        }),
      }));
      player.send('XiaKeGiftMain_C', { packs });
    },

    XiaKeGiftTrigger_S(player, { type, petId }) {
      // A pack needs a known type and an existing hero, and each type is offered once per player.
      // Ended and sold-out packs still count, as they stay in the list.
      const isNew = type in NAMES && !!templateOf(petId) && !packsOf(player).some(pack => pack.type === type);
      // A repeated or unknown trigger adds nothing but is answered all the same, with isTip 0.
      if (isNew) offer(player, type, petId);
      player.send('XiaKeGiftTrigger_C', { type, isTip: +isNew });
    },
  },
};
