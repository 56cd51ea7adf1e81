/*
 * Turns the rows of outfits, disguises, portraits and titles into one list of looks, and tells for
 * a role which of them are locked, within reach, owned or worn. The list is built once at load; a
 * `Wardrobe` only narrows it to the role's job. Activated ids live in the player's store and worn
 * looks in the role's record, so a wardrobe can be made anew for each request.
 */
import { numbersOf } from '#core/resources/rows';
import type { ClothLevelRow, ClothRow, PortraitRow, TitleRow } from '#data/roles/ClothConfig';
import type { Given } from '#local/goods';
import { attributesOf } from '#local/itemRows';
import { outfitOf } from '#local/outfits';
import { FIRST_FRAME } from '#local/Person';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, sumOf } from '#local/power';
import { clothSoul, clothSoulUp, portrait, title } from '#local/samples/looks';
import type { ClothSoulInfoVO, Part } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { rosterOf } from '../pets/roster';
import { DISGUISE, disguiseLevels, disguises, Gain, heroOfHead, morePortraits, PLAIN_BUBBLE, Portrait } from './rows';

export const Kind = { body: 11, title: 21, ...Portrait };
/**
 * The order matters: `cloth` tests for `owned` or more, which takes in what is worn.
 */
export const Status = { locked: 0, activatable: 1, owned: 2, worn: 3 };

/** An outfit, title, head, frame or bubble. */
export interface Look {
  readonly id: number;
  readonly kind: number;
  /**
   * 0 fits every job.
   */
  readonly job: number;
  /** What the role's record holds while he wears it. */
  readonly picture: number;
  readonly grade?: number;
  readonly isFree: boolean;
  /** Without one it cannot be activated in the wardrobe. */
  readonly cost?: Given;
  /** Whom one must have met for it. */
  readonly hero?: number;
}

/**
 * Only a look gained by an item gets a cost here; the others leave it undefined, which `statusOf`
 * reads as not for sale.
 */
function gainOf({ condition, conParameter }: Pick<ClothRow, 'condition' | 'conParameter'>) {
  const [templateId = 0, count = 1] = numbersOf(conParameter);
  return { isFree: condition === Gain.fromStart, cost: condition === Gain.byItem ? { templateId, count } : undefined };
}

function outfit(row: ClothRow): Look {
  // For a disguise the parameter is function, hero and price. A hero of quality 6 gives 60 * (6 -
  // 4) = 120 diamonds, and these terms replace the empty cost from `gainOf`.
  const [, hero, count = 1] = numbersOf(row.conParameter);
  const terms = row.showType === DISGUISE && { hero, cost: { templateId: ClientConst.DIAMOND, count } };
  const picture = Number.parseInt(`${row.res}`, 10);
  return { ...gainOf(row), ...terms, id: row.skinId, kind: Kind.body, job: row.job, picture };
}

function likeness(row: PortraitRow): Look {
  const { skinId: id, skinType: kind, job, res: picture, grade } = row;
  const { isFree, cost } = gainOf(row);
  // The first frame is free whatever its row says. Only the heads of heroes have an entry in
  // `heroOfHead`.
  return { id, kind, job, picture, grade, cost, isFree: isFree || picture === FIRST_FRAME, hero: heroOfHead.get(id) };
}

const honour = (row: TitleRow): Look => ({ ...gainOf(row), id: row.id, kind: Kind.title, job: 0, picture: row.id });

const LOOKS = [
  ...[...clothSoul, ...disguises].map(row => outfit(row as ClothRow)),
  ...[...portrait, ...morePortraits].map(likeness),
  ...title.map(honour),
];
const LEVELS: readonly ClothLevelRow[] = [...clothSoulUp, ...disguiseLevels];
/**
 * Only level 1 counts. The first disguise has no level row, so `bonus` falls back to an empty
 * object for it.
 */
const BONUS = new Map(LEVELS.filter(({ lev }) => lev === 1).map(({ id, attr }) => [id, amountsOf(attributesOf(attr))]));
const LIST_TYPES = { [Kind.body]: 1, [Kind.title]: 2 };
const PORTRAITS = 4;

export const barOf = ({ store }: Player) => store.part('disguises', () => ({ isClosed: false }));
export const hasRecharged = ({ deeds }: Player) => deeds.total('recharged') > 0;
/**
 * The bar outweighs both other conditions: while it is closed, neither growth nor a recharge
 * helps.
 */
export const mayDisguise = (player: Player) => !barOf(player).isClosed && (player.role.isGrown || hasRecharged(player));

/** The looks of a role. What he wears stands in his own record, where others see it. */
export class Wardrobe {
  readonly activated: Set<number>;
  readonly looks: readonly Look[];

  constructor(private readonly player: Player) {
    this.activated = player.store.part('wardrobe', () => new Set<number>());
    this.looks = LOOKS.filter(({ job }) => !job || job === player.role.job);
  }

  find(id: number): Look {
    return this.looks.find(look => look.id === id) ?? this.player.refuse('外观不存在');
  }

  hasMet({ hero }: Look): boolean {
    return !hero || rosterOf(this.player).had.has(hero);
  }

  /**
   * The cases are tried from the top down, so a worn look is `worn` even if it was never
   * activated. A hero's head has no cost and is owned once the hero is met; a disguise has one and
   * must be activated. For a disguise the diamonds are not checked: with the hero met and
   * disguising allowed it is `activatable` even at a balance of 0.
   */
  statusOf(look: Look): number {
    const { id, kind, picture, isFree, cost, hero } = look;
    if (picture === this.#worn(kind)) return Status.worn;
    if (isFree || this.activated.has(id) || (hero && !cost && this.hasMet(look))) return Status.owned;
    const isWithinReach = cost && (hero ? this.hasMet(look) && mayDisguise(this.player) : this.player.canPay(cost));
    return isWithinReach ? Status.activatable : Status.locked;
  }

  recordsOf(looks: readonly Look[]): Part<ClothSoulInfoVO>[] {
    return looks.map(look => {
      // Heads, frames and bubbles share list type 4.
      const lType = LIST_TYPES[look.kind] ?? PORTRAITS;
      return { tempId: look.id, status: this.statusOf(look), lv: 1, type: look.kind, lType };
    });
  }

  /** Of one kind, or of all. What a role has for free adds nothing. */
  bonus(kind?: number): Attributes {
    const counted = this.looks.filter(look => this.activated.has(look.id) && (kind ?? look.kind) === look.kind);
    return sumOf(counted.map(({ id }) => BONUS.get(id) ?? {}));
  }

  /**
   * Does not check that the look is owned; the caller must. Each branch replaces the record's
   * object with a copy, keeping its other fields, and then tells the client.
   */
  wear({ kind, picture, grade = 1 }: Look): void {
    const { player } = this;
    const { role } = player;
    if (kind === Kind.body) {
      role.logo = { ...role.logo, clothesId: picture };
      player.send('ChangeUserLogo_C', { userId: role.userId, logo: this.#logo });
    } else if (kind === Kind.title) {
      role.title = picture;
      player.tellAttributes({ title: picture });
    } else if (kind === Kind.head) {
      role.head = { ...role.head, head: picture, grade };
      player.tellAttributes({ head: picture, headGrade: grade });
    } else {
      // Whatever is not an outfit, title, head or frame lands here as a bubble.
      const change = { [kind === Kind.frame ? 'frame' : 'popId']: picture };
      role.head = { ...role.head, ...change };
      player.tellAttributes(change);
    }
  }

  /** With the mount, which the role's own record names only once its look has been changed. */
  get #logo() {
    return outfitOf(this.player, this.player.role).logo;
  }

  /**
   * A role that never chose a bubble wears the plain one. An unknown kind gives undefined, which
   * equals no picture.
   */
  #worn(kind: number): number | undefined {
    const { logo, head, title } = this.player.role;
    return {
      [Kind.body]: logo.clothesId,
      [Kind.title]: title,
      [Kind.head]: head.head,
      [Kind.frame]: head.frame,
      [Kind.bubble]: head.popId ?? PLAIN_BUBBLE,
    }[kind];
  }
}
