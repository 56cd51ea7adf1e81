import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { readItems } from '#data/bag/headless';
import { startGameData } from '#data/startGameData';
import { layout, list } from '#engine';
import { click, open } from '#engine/headless/headless';
import { items } from '#local/features/items/items';
import { ClientConst } from '#tables/ClientConst';
import { DaoLvRoleGrid } from './DaoLvRoleGrid';
import { ItemGrid } from './ItemGrid';
import { PropsCostRender } from './PropsCostRender';

const TOKEN = 230102;

beforeEach(() => {
  startCore();
  startGameData();
  readItems(items.tables!);
});

test('one call shows an item of any form, and nothing of it stays for the next', () => {
  const cell = open(ItemGrid);
  cell.showItem(`${TOKEN},3|240002,9`, { type: 4, ticked: true, showName: true, num: 7 });
  expect([cell.width, cell.rbLab.text, cell.showGou, cell.htmlName.text]).toEqual([64, '7', true, '玄铁令']);
  cell.showItem({ templateId: TOKEN, count: 2 });
  expect([cell.width, cell.rbLab.text, cell.showGou, cell.htmlName.text]).toEqual([98, '2', false, '']);
  cell.showItem('987654321,1');
  expect([cell.visible, cell.iconSkin]).toEqual([true, '']);
});

test('a cost is compared with what the player owns, or with what the caller says', () => {
  const cost = open(Object.assign(new PropsCostRender(), { format: (amount: number) => `<${amount}>` }));
  cost.showCost(ClientConst.COIN, 50, 50);
  expect([cost.txtNum.text, cost.txtNum.color, cost.enough]).toEqual(['<50>/<50>', ClientConst.GREEN, true]);
  cost.showCost(ClientConst.COIN, 50);
  expect([cost.txtNum.text, cost.txtNum.color, cost.enough]).toEqual(['<0>/<50>', ClientConst.RED, false]);
});

test('an item that the bag lacks is grey and can still be chosen', () => {
  const { gifts } = open(layout({}, list('gifts', { cell: DaoLvRoleGrid, array: [TOKEN] })));
  const { itemGrid, selectBox } = gifts.cellAt(0)!;
  click(gifts.cellAt(0)!);
  expect([itemGrid.gray, itemGrid.rbLab.text, selectBox.visible]).toEqual([true, '0', true]);
});
