/*
 * Offers packs for a limited time when the client reports a shortage, one kind at a time. A
 * trigger adds several price tiers of its kind to a list in the player's store, and that list is
 * both the stock and the memory: running and onSale filter it by time and purchase, while
 * spentKinds reads it whole to stop a second offer. Buying marks a tier and leaves it in the list.
 * A separate switch, habitsOf, decides whether new kinds may be offered at all.
 */
import { BAR_ICON } from '#local/content/mainScreen';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { isOpen } from '#local/standing';
import { TimeLimitPackType as Kind, RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { timedIcon } from './offer/timedIcon';
import { goodsFor, showcasePictures, WARES, type Ware } from './offer/wares';

interface Tier {
  readonly type: number;
  readonly giftPackId: number;
  readonly rmb: number;
  /** When it ends, in seconds. */
  time: number;
  isBought: boolean;
}

const { FUNCTION_LIMIT_GIFT } = FunctionConst;
const PRICES = [6, 30, 68, 128, 328];
const LASTS = 2 * 3600;

/**
 * The kinds that can be offered; a type without an entry here is turned away by the trigger, which
 * is why the lookups further down assert that an entry exists.
 */
const KINDS: Record<number, Ware> = {
  [Kind.STONE]: WARES.stone,
  [Kind.SPEED]: WARES.speed,
  [Kind.HORSE_LEVEL_UP]: WARES.saddle,
  [Kind.HORSE_STAGE_UP]: WARES.breed,
  [Kind.PET_LEVEL_UP]: WARES.pill,
  [Kind.PET_CALL]: WARES.call,
  [Kind.FA_BAO]: WARES.treasure,
  [Kind.TUI_YAN]: WARES.art,
  [Kind.DAO_LV_HAO_GAN]: WARES.wine,
  [Kind.POWER]: WARES.power,
  [Kind.EQUIP_STRENGTHEN]: WARES.quench,
  [Kind.FIVE_HANG]: WARES.lock,
  [Kind.TIAN_FU]: WARES.talent,
  [Kind.GONG_FA]: WARES.practice,
  [Kind.BAO_JIA]: WARES.armour,
  [Kind.GONG_FA_SHENG_JIE]: WARES.insight,
  [Kind.DUAN_CUI]: WARES.temper,
};

/** All that the role has ever been offered. */
const tiersOf = ({ store }: Player) => store.part('limitGifts', (): Tier[] => []);
/**
 * The end is exclusive: a tier whose time equals the current second has run out.
 */
const running = (player: Player) => tiersOf(player).filter(({ time }) => time > player.clock.seconds);
const onSale = (player: Player) => running(player).filter(({ isBought }) => !isBought);
const kindsIn = (tiers: readonly Tier[]) => [...new Set(tiers.map(({ type }) => type))];
const goodsOf = ({ type, rmb }: Tier) => goodsFor(KINDS[type]!, rmb);

/** Like the people's chat, the packs keep out of tests that have not asked for them. */
const habitsOf = ({ store, server }: Player) => store.part('limitGiftHabits', () => ({ offers: server.isLively }));
/**
 * With offers switched off every kind counts as spent, so neither the client's list nor the
 * trigger leaves room for a new one. Object.keys yields strings, and without Number the test
 * against a numeric type would fail.
 */
const spentKinds = (player: Player) =>
  habitsOf(player).offers ? kindsIn(tiersOf(player)) : Object.keys(KINDS).map(Number);

/**
 * Adds the cheapest tiers of a kind, all with the same end two hours from now. The id holds kind
 * and place: type 3 at place 2 gives 13032. It does not look for earlier tiers of the kind, so
 * callers must make sure there are none, or ids repeat.
 */
function offer(player: Player, type: number, prices = 3): void {
  const time = player.clock.seconds + LASTS;
  for (const [place, rmb] of PRICES.slice(0, prices).entries()) {
    tiersOf(player).push({ type, giftPackId: 13000 + 10 * type + place, rmb, time, isBought: false });
  }
}

/**
 * Finds a tier that can still be bought; one that has run out, is bought or was not offered is
 * refused.
 */
const tierOf = (player: Player, id: number) =>
  onSale(player).find(({ giftPackId }) => giftPackId === id) ?? player.refuse('礼包已下架');

function recordOf(tier: Tier) {
  const { type, giftPackId, rmb, time, isBought } = tier;
  // The picture number is the place of the price counted from 1, so 68 gives 3.
  const pictures = { type, resId: type, uiResId: PRICES.indexOf(rmb) + 1 };
  return { ...pictures, giftPackId, rmb, time, canBuy: +!isBought, reward: listOf(goodsOf(tier)) };
}

/** Packs that are offered once for each kind of shortage, and after the first lost fight. */
export const limitGift: Feature = {
  tables: {
    openFunction: [{ id: FUNCTION_LIMIT_GIFT, remarks: '限时礼包', type: 1, parameter: 12 }],
    allRecharge: [{ id: 13000, type: RechargeType.LIMIT_GIFT, rmb: 6, name: '限时礼包', name0: '限时礼包' }],
  },
  pictures: [
    ...showcasePictures('res/ui/limitGift', KINDS, 'dusk'),
    { name: 'limitGift/btn_buy.png', kind: 'fightButton', width: 224, height: 72 },
    { name: 'mainUI/70713.png', ...BAR_ICON, shape: 'present', material: 'amethyst', text: '限时礼包' },
  ],
  ...timedIcon(FUNCTION_LIMIT_GIFT, onSale),
  greet: player => player.send('TimeLimitPackList_C', { list: spentKinds(player) }),

  offers: {
    [RechargeType.LIMIT_GIFT]: {
      price: (player, { typeId }) => tierOf(player, typeId).rmb,
      grant(player, { typeId }) {
        const tier = tierOf(player, typeId);
        // The mark takes the tier off sale, so the same id is refused next time.
        tier.isBought = true;
        player.grant(goodsOf(tier));
      },
    },
  },

  situations: {
    limitGiftMany: {
      about: 'Six kinds of packs. The first has five prices: one is bought, one runs out in a minute',
      window: FunctionUIConst.UI_LIMIT_GIFT,
      arrange(player) {
        // STONE has to come first in an empty list, because the first two tiers are picked out
        // below as the bought one and the one about to end.
        offer(player, Kind.STONE, 5);
        for (const kind of [Kind.SPEED, Kind.HORSE_LEVEL_UP, Kind.PET_CALL, Kind.FA_BAO]) offer(player, kind);
        offer(player, Kind.EQUIP_STRENGTHEN, 1);
        const [cheapest, next] = tiersOf(player);
        cheapest!.isBought = true;
        next!.time = player.clock.seconds + 60;
      },
    },
    limitGiftsDue: {
      about: 'The first shortage of each kind and the first lost fight bring a limited pack',
      arrange: player => void (habitsOf(player).offers = true),
    },
    limitGiftsSpent: {
      about: 'No limited pack is offered any more, so shortages lead to the sources of items',
      // Tiers already running stay on sale; the switch only holds back new kinds.
      arrange: player => void (habitsOf(player).offers = false),
    },
  },

  answers: {
    TimeLimitPackMain_S(player) {
      // Kinds come from what is on sale, but their tiers from what is running. A bought tier
      // therefore stays visible with canBuy 0 while another of its kind can be bought, and the
      // kind disappears once nothing of it is left.
      const packs = kindsIn(onSale(player)).map(type => {
        const tiers = running(player).filter(tier => tier.type === type);
        return { type, name: KINDS[type]!.name, propsId: KINDS[type]!.item, list: tiers.map(recordOf) };
      });
      player.send('TimeLimitPackMain_C', { packs });
    },

    TimeLimitPackTrigger_S(player, { type }) {
      // If the function is not open yet, nothing is stored, so the kind is not used up and can
      // still be offered later. The client gets an answer either way, with isTip 0 when no pack
      // came.
      const isNew = type in KINDS && !spentKinds(player).includes(type) && isOpen(player, FUNCTION_LIMIT_GIFT);
      if (isNew) offer(player, type);
      player.send('TimeLimitPackTrigger_C', { type, isTip: +isNew });
    },
  },
};
