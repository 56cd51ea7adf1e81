import { EquipVO } from '#data/items/EquipVO';
import { FunctionalItemVO } from '#data/items/FunctionalItemVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import type { Picture, Props } from '#engine';

/** A picture in a corner of the cell. An item that does not bear it gives "". */
interface Mark {
  readonly place: Props<Picture>;
  skinOf(record: ItemGridVO): string;
}

export const PLAIN_GROUND = 'itemRes/img_propBg.png';
/** Smaller cells have no ground of their own. */
const LEAST_WITH_GROUND = 41;
/** What `frame` says of an item: nothing stands behind it; above that a plain ground. */
const BARE = 2;
const BEST_PLAIN_QUALITY = 9;
const STARS = 5;
const RUNE = 6;
const SUIT_ARMOUR = 9;
const IN_BATTLE = 1;

const isAttribute = (item: ItemVO | undefined) => item?.bigType === ItemConfig.EXTRA_ATTR;

/** From 10 on a quality is a colour and 1 to 5 stars in it. */
const superGrade = (quality: number) => Math.floor((quality - BEST_PLAIN_QUALITY - 1) / STARS);

export function groundOf(record: ItemGridVO, { frame, quality }: ItemVO, side: number): string {
  if (record.bgSkin) return record.bgSkin;
  if (side < LEAST_WITH_GROUND || frame === BARE) return '';
  if (frame > BARE || !quality) return PLAIN_GROUND;
  const ground = quality > BEST_PLAIN_QUALITY ? BEST_PLAIN_QUALITY + 1 + superGrade(quality) : quality;
  return `itemRes/img_itemBg${ground}.png`;
}

/** How many stars a piece bears, and which. */
export function starsOf(item: ItemVO | undefined): { count: number; skin: string } {
  if (!(item instanceof EquipVO) || item.quality <= BEST_PLAIN_QUALITY) return { count: 0, skin: '' };
  const count = (item.quality - BEST_PLAIN_QUALITY) % STARS || STARS;
  return { count, skin: `itemRes/img_star${superGrade(item.quality) + 1}.png` };
}

interface Badge {
  readonly text: string;
  readonly place?: Props<Picture>;
}

/** The level of an attribute or a rune, and where it stands. */
export function badgeOf(item: ItemVO | undefined): Badge {
  if (isAttribute(item)) {
    return { text: item!.level > 0 ? `${item!.level}` : '', place: { left: undefined, right: -5, top: -5 } };
  }
  if (!(item instanceof FunctionalItemVO) || item.type !== RUNE || typeof item.para !== 'object') return { text: '' };
  return { text: `${item.para.level}级`, place: { left: 3, right: undefined, top: 3 } };
}

function newsOf({ itemVO: item, state, leftTopUrl }: ItemGridVO): string {
  if (item?.bigType === ItemConfig.PET && state === IN_BATTLE) return 'itemRes/img_yishangzhe.png';
  if (isAttribute(item) && item!.isNew) return 'itemRes/img_new.png';
  if (isAttribute(item) && item!.propsStatus) return 'itemRes/img_jt3.png';
  return leftTopUrl;
}

const suitOf = (item: ItemVO | undefined) => (item instanceof EquipVO && item.type === SUIT_ARMOUR ? item.suit : 0);

/** What loops round a piece with a weapon soul. */
export function glowOf(item: ItemVO | undefined): string {
  return item instanceof EquipVO && item.weaponSoul > 0 ? `res/animation/item/qlEff${item.weaponSoul}.json` : '';
}

export const CORNERS = {
  loginIcon: { place: { x: 0, y: 0 }, skinOf: newsOf },
  rareIcon: {
    place: { right: 1, top: 1 },
    skinOf: ({ itemVO: item }) => (item && item.rare > 0 ? `itemRes/img_bq${item.rare}.png` : ''),
  },
  baoJiaAttrBg: {
    place: { left: 10, top: 10 },
    skinOf: ({ itemVO: item }) => (suitOf(item) > 0 ? 'itemRes/img_sxBg.png' : ''),
  },
  baoJiaAttr: {
    place: { left: 15, top: 14 },
    skinOf: ({ itemVO: item }) => (suitOf(item) > 0 ? `itemRes/img_bgType${suitOf(item)}.png` : ''),
  },
} satisfies Record<string, Mark>;
