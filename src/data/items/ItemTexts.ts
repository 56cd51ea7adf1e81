import { groupBy } from '#core/resources/rows';
import type { ItemVO } from './ItemVO';

/** The fields of the first item in an item list: "template,count,bind,rare,star". Items are joined by "|". */
export function fieldsOf(text: string | number): string[] {
  return `${text}`.split('|', 1)[0]!.split(',');
}

/** Gives an item what its text says. Without a count, or with 0, there is one of it. */
export function fillItem(item: ItemVO, [, count, bind, rare, star]: readonly string[]): ItemVO {
  item.needNum = Number(count);
  item.num = item.needNum || 1;
  item.bind = Number(bind) === 1;
  if (rare) item.rare = Number(rare);
  if (star) item.star = Number(star);
  return item;
}

/** The items of each template, by rising id. Those that have none follow in the order in which they appear. */
export function groupItems(items: readonly ItemVO[]): ItemVO[][] {
  const rank = ([id]: [number, unknown]) => (id > 0 ? id : Number.POSITIVE_INFINITY);
  return [...groupBy(items, 'tempId')]
    .sort((a, b) => (rank(a) < rank(b) ? -1 : rank(a) > rank(b) ? 1 : 0))
    .map(([, group]) => group);
}

/** Adds up equal templates within the list. The first item of each stays and also takes what the others need. */
export function mergeItems(items: ItemVO[], needOf: (later: ItemVO) => number): ItemVO[] {
  const merged = groupItems(items).map(([first, ...others]) => {
    for (const other of others) {
      first!.num += other.num;
      first!.needNum += needOf(other);
    }
    return first!;
  });
  items.splice(0, items.length, ...merged);
  return items;
}
