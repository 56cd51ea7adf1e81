import { expect, test } from 'vitest';
import { until } from '#engine/headless/headless';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { openWindow, pressEach, settle } from '../base/headless';
import { enterOffer, take } from '../offer/headless';
import { FundModule } from './FundModule';
import { firstInSight } from './funds';

test('free rewards are for all and paid ones for buyers; another fund never shows the last one', async () => {
  await enterOffer(FundModule, UI.UI_LEVEL_FUND);
  const module = FundModule.getInstance();
  const page = module.page!;
  expect([page.fontRmb.text, page.list.cellAt(1)!.lbl.text, page.list.cellAt(1)!.itembox.lock]).toEqual([
    '¥98',
    '15级',
    true,
  ]);
  expect(await take(page.list.cellAt(1)!.item.btn_claim)).toEqual(['240004 x180']);
  await pressEach(page.btnBuy);
  await until(() => page.imgHasBuy.visible, 'the purchase');
  expect(page.btnBuy.visible).toBe(false);
  expect(await take(page.list.cellAt(0)!.itembox)).toContain('240004 x3430');

  // The frame empties itself at its first closing only.
  module.close();
  openWindow(UI.UI_LEVEL_FUND);
  await settle();
  module.close();
  openWindow(UI.UI_XIANGMOTA_FUND);
  expect(page.onStage).toBe(false);
  await settle();
  expect([page.btnBuy.visible, page.list.array[2]!.label]).toEqual([true, '2-5']);
});

test.each([
  ['2220000', 3],
  ['0000000', 0],
  ['2222210', 3],
  ['1000000', 0],
  ['2222222', 0],
])('goals in the states %s scroll to %i', (states, top) => {
  expect(firstInSight([...states].map(state => ({ freeState: Number(state), rechangeState: 0 })))).toBe(top);
});
