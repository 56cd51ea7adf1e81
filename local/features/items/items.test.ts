import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { startGameData } from '#data/startGameData';
import { passTime } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { items as feature } from './items';

const tables = feature.tables!;

/** The columns that hold item lists. */
const LISTS = ['confidence', 'compoundProps', 'itemId', 'upConsume'];

beforeEach(() => {
  startCore();
  startGameData();
  ConfigManager.openLibrary(library(tables));
  ItemConfig.getInstance().init();
  passTime(300);
});

test('every item that a sample names is there, each id once', () => {
  const items = ItemConfig.getInstance();
  const { consumables, equip, functionalItem, gift, virtualItem } = items;
  const known = [consumables, equip, functionalItem, gift, virtualItem].flat().map(({ tempId }) => tempId);
  expect(new Set(known).size).toBe(known.length);

  const rows = Object.values(tables).flat() as Record<string, string>[];
  const lists = [
    ...rows.flatMap(row => LISTS.map(column => row[column])),
    ...consumables.filter(({ propsParam }) => propsParam.includes('|')).map(({ propsParam }) => propsParam),
  ];
  const named = [
    ...lists.flatMap(list => items.getItemVoList(list) ?? []).map(({ tempId }) => tempId),
    ...[...tables.giftData!, ...tables.itemGet!].map(row => (row as { id: number }).id),
  ];
  expect(named.length).toBeGreaterThan(100);
  expect(named.filter(id => !known.includes(id))).toEqual([]);
});

test('no two items share a picture', () => {
  const rows = ['consumables', 'equip', 'functionalItem', 'gift', 'virtualItem'].flatMap(table => tables[table]!);
  const icons = rows.map(row => (row as { icon: string }).icon);
  expect(icons.filter((icon, i) => icons.indexOf(icon) !== i)).toEqual([]);
});
