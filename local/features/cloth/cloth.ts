/*
 * Connects the wardrobe to the game: requests to activate and wear looks, the bonus to the role's
 * attributes, opening conditions, red points and prepared situations. Each handler makes a new
 * `Wardrobe`, which reads the same stored state, so nothing is kept here between requests. The
 * handlers rely on `refuse` to end a request, since the steps after it assume the check has
 * passed.
 */
import type { Feature } from '#local/Feature';
import type { Kinds } from '#local/Kinds';
import type { Player } from '#local/Player';
import { attributeList, powerOf } from '#local/power';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { rosterOf } from '../pets/roster';
import { artwork } from './pictures';
import { disguiseLevels, disguises, morePortraits } from './rows';
import { barOf, hasRecharged, Kind, mayDisguise, Status, Wardrobe } from './Wardrobe';

const { FUNCTION_YIRONG } = FunctionConst;
const window = FunctionUIConst.UI_CLOTH_BODY;
/** Outfits, titles and portraits are activated and worn by these types; their bonus is asked for by their kinds. */
const TYPES = [1, 2, 4, ...Object.values(Kind)];
const WEAR = 1;
const FIRST_RECHARGE_TIER = 4;
const ANY_RECHARGE = 7;
/**
 * The parameter is the role's level as well: `lit` shows no red point below 6.
 */
const OPENING = { id: FunctionConst.FUNCTION_CLOTH, remarks: '幻衣舫', type: 1, parameter: 6 };
const RED_POINTS = { [Kind.body]: RedID.v900011, [Kind.title]: RedID.v900013 };

const looks: Kinds['looks'] = {
  owned(player) {
    const wardrobe = new Wardrobe(player);
    return { list: wardrobe.recordsOf(wardrobe.looks), petIds: [...rosterOf(player).had] };
  },

  // All checks come before the payment, so a look that is already owned, or whose hero has not
  // been met, costs nothing. The look is marked as activated only after the payment.
  ClothSoulGet_S(player, { tempId, type }) {
    const wardrobe = new Wardrobe(player);
    const look = wardrobe.find(tempId);
    if (wardrobe.statusOf(look) >= Status.owned) player.refuse('该外观已经激活');
    if (!wardrobe.hasMet(look)) player.refuse('未结识该侠客');
    if (look.hero && !mayDisguise(player)) player.refuse('该功能尚未开放');
    player.pay(look.cost ?? player.refuse('该外观无法在此激活'));
    wardrobe.activated.add(tempId);
    // What the payment has put out of reach is told too.
    const others = wardrobe.looks.filter(other => wardrobe.statusOf(other) === Status.locked);
    // The statuses are worked out after paying, so a look that the spent goods can no longer buy
    // is reported as locked.
    player.send('ClothSoulGet_C', { tempId, type, vo: wardrobe.recordsOf([...others, look]) });
  },

  ClothSoulAction_S(player, { tempId, type, action }) {
    const wardrobe = new Wardrobe(player);
    const look = wardrobe.find(tempId);
    if (action !== WEAR) player.refuse('该外观不支持此操作');
    if (wardrobe.statusOf(look) < Status.owned) player.refuse('该外观尚未激活');
    wardrobe.wear(look);
    // The whole kind is sent because two looks change at once: the new one becomes worn (3) and
    // the former one drops back to owned (2). The records must therefore be made after `wear`.
    const vo = wardrobe.recordsOf(wardrobe.looks.filter(({ kind }) => kind === look.kind));
    player.send('ClothSoulAction_C', { tempId, type, action, vo });
  },

  ClothSoulGetAttr_S(player, { type }) {
    const bonus = new Wardrobe(player).bonus(type);
    player.send('ClothSoulGetAttr_C', { type, vos: attributeList(bonus), power: `${powerOf(bonus)}` });
  },
};

/**
 * Takes the second disguise, the first that has a bonus: 60 gongJi, 600 hpMax and 50 baoJi. The
 * 300 diamonds cover its price up to a hero of quality 9, as 60 * (9 - 4) = 300.
 */
function meetDisguise(player: Player): void {
  const look = new Wardrobe(player).find(disguises[1]!.skinId);
  rosterOf(player).had.add(look.hero!);
  player.grant({ templateId: ClientConst.DIAMOND, count: 300 });
}

/** The wardrobe. */
export const cloth: Feature = {
  ...artwork,
  tables: {
    clothSoul: disguises,
    clothSoulUp: disguiseLevels,
    portrait: morePortraits,
    openFunction: [
      OPENING,
      { id: FUNCTION_YIRONG, remarks: '易容', type: FIRST_RECHARGE_TIER, parameter: 9100 },
      { id: FUNCTION_YIRONG, remarks: '易容', type: ANY_RECHARGE, parameter: 0 },
    ],
  },
  looks: Object.fromEntries(TYPES.map(type => [type, looks])),
  attributes: player => new Wardrobe(player).bonus(),
  functions: player => ({ [FUNCTION_YIRONG]: mayDisguise(player) }),
  openConditions: { [ANY_RECHARGE]: hasRecharged },

  redPoints: {
    nodes: [
      { id: RedID.v90001, parent: RedID.v9 },
      ...[RedID.v900011, RedID.v900012, RedID.v900013].map(id => ({ id, parent: RedID.v90001 })),
    ],
    lit(player) {
      if (player.role.level < OPENING.parameter) return [];
      const wardrobe = new Wardrobe(player);
      const due = wardrobe.looks.filter(look => wardrobe.statusOf(look) === Status.activatable);
      // Disguises count as activatable without a look at the diamonds, so the price is tested
      // here; one that is too dear leaves `false` in the list. The cost is surely set, as no look
      // becomes activatable without one. Kinds other than outfits and titles share one point.
      return due.map(({ kind, cost }) => player.canPay(cost!) && (RED_POINTS[kind] ?? RedID.v900012));
    },
  },

  situations: {
    clothNoDisguises: {
      about: 'The disguises are closed',
      window,
      arrange: player => void (barOf(player).isClosed = true),
    },
    clothAffordable: { about: 'Paid diamonds for a disguise', window, arrange: meetDisguise },
    clothDisguised: {
      about: 'The role wears a disguise',
      window,
      arrange(player) {
        meetDisguise(player);
        const wardrobe = new Wardrobe(player);
        // Adds the look directly, without paying, so the granted diamonds stay with the player.
        wardrobe.activated.add(disguises[1]!.skinId);
        wardrobe.wear(wardrobe.find(disguises[1]!.skinId));
      },
    },
  },
};
