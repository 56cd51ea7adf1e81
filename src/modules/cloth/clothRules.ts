import { numbersOf } from '#core/resources/rows';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { type BodyEntry, ClothConfig, type ClothRow, type WardrobeEntry } from '#data/roles/ClothConfig';
import { ClientConst } from '#tables/ClientConst';

/** The `lType` of a record, and the `type` by which a look is activated. Portraits are worn as `BODY`. */
export const LookKind = { BODY: 1, TITLE: 2, MOUNT: 3, PORTRAIT: 4 };
export const LookStatus = { LOCKED: 0, ACTIVATABLE: 1, OWNED: 2, WORN: 3 };
/** The tabs of the window. */
export const ClothPage = { BODY: 1, HEAD: 2, TITLE: 3 };
/** The `showType` of outfits that give the role a hero's look. */
export const DISGUISE = 3;

const BY_ITEM = 1;
const BY_DIAMONDS = 3;

export type Entry = WardrobeEntry<unknown>;

export interface Cost {
  readonly tempId: number;
  readonly count: number;
}

export const statusOf = ({ msgVO }: Entry): number => msgVO?.status ?? LookStatus.LOCKED;
export const isOwned = (entry: Entry): boolean => statusOf(entry) >= LookStatus.OWNED;
export const isActivatable = (entry: Entry): boolean => statusOf(entry) === LookStatus.ACTIVATABLE;

/** The place of the last entry that is worn, or -1. */
export const wornIn = (entries: readonly Entry[]): number => entries.map(statusOf).lastIndexOf(LookStatus.WORN);

/** The picture that fits the role's sex. */
export function resOf({ res }: { readonly res: number | string }): string {
  const [man = '', woman = man] = `${res}`.split('|');
  return GameData.roleVO.sex === 1 ? man : woman;
}

export const headUrl = (picture: number | string | undefined): string => (picture ? `res/head/${picture}.png` : '');
export const titleUrl = (row: { readonly res: number | string }): string =>
  `res/animation/title/title${resOf(row)}.json`;

/** The function that opens a disguise, the hero whom one must have met, and its price in diamonds. */
export function termsOf({ conParameter }: ClothRow): { funcId: number; heroId: number; price: number } {
  const [funcId = 0, heroId = 0, price = 1] = numbersOf(conParameter);
  return { funcId, heroId, price };
}

/** The items that activate a look, if items do. */
export function itemCostOf({
  condition,
  conParameter,
}: Pick<ClothRow, 'condition' | 'conParameter'>): Cost | undefined {
  const [tempId, count] = numbersOf(conParameter);
  return condition === BY_ITEM && tempId ? { tempId, count: count || 1 } : undefined;
}

/** A disguise takes paid diamonds, any other outfit one item. */
export function bodyCostOf(row: ClothRow): Cost | undefined {
  if (row.showType === DISGUISE) {
    const isSold = row.condition === BY_DIAMONDS && !!row.conParameter;
    return isSold ? { tempId: ClientConst.DIAMOND, count: termsOf(row).price } : undefined;
  }
  const cost = itemCostOf(row);
  return cost && { ...cost, count: 1 };
}

export const canPay = ({ tempId, count }: Cost): boolean => ItemConfig.getNumByTempId(tempId) >= count;

/** Bound diamonds count here, though they pay for no disguise. */
function isWithinReach(row: ClothRow): boolean {
  if (row.showType !== DISGUISE) return true;
  const item = itemCostOf(row);
  return item ? canPay({ ...item, count: 1 }) : GameData.roleVO.diamonds >= termsOf(row).price;
}

/** Whether an outfit could be activated, and the player has not looked at it yet. */
export function isNews(entry: BodyEntry): boolean {
  return isActivatable(entry) && isWithinReach(entry.pzVO) && !ClothConfig.getInstance().redDic[entry.pzVO.skinId];
}

/** What a look adds at its first level. */
export const bonusOf = (id: number): AttributeEntry[] =>
  AttrUtil.getAttrVoList(ClothConfig.getInstance().clothLevelUpDic.get(id)?.get(1)?.attr) ?? [];
