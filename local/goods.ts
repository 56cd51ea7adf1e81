import { MoneyType } from '#data/bag/MoneyType';
import { ClientConst } from '#tables/ClientConst';
import { stacksOf } from './itemRows';

/** Some of an item, a currency, experience or qi-blood. It goes into a message as a `PropsVO`. */
export interface Given {
  templateId: number;
  count: number;
}

/** What is paid or granted: an item list of a table, "template,count|template,count", or records. */
export type Goods = string | Given | readonly Given[];

/** The item that stands for experience. */
export const EXP = 240001;

const CURRENCIES: Readonly<Record<number, number | undefined>> = {
  [MoneyType.coins]: ClientConst.COIN,
  [MoneyType.diamonds]: ClientConst.DIAMOND_BIND,
  [MoneyType.diamondFill]: ClientConst.DIAMOND,
  [MoneyType.contribution]: ClientConst.CONTRIBUTION,
  [MoneyType.honor]: ClientConst.HORNOR,
};

/** A price that a table gives as a `MoneyType` and an amount. Other types cost nothing. */
export function money(type: number, count: number): Given[] {
  const templateId = CURRENCIES[type];
  return templateId ? [{ templateId, count }] : [];
}

/** Goods so many times over, with one record for each item that there is any of. */
export function listOf(goods: Goods, times = 1): Given[] {
  const counts = new Map<number, number>();
  for (const { templateId, count } of typeof goods === 'string' ? stacksOf(goods) : [goods].flat()) {
    if (count !== 0) counts.set(templateId, (counts.get(templateId) ?? 0) + count * times);
  }
  return [...counts].map(([templateId, count]) => ({ templateId, count }));
}

export const isCount = (count: number) => Number.isSafeInteger(count) && count > 0;
