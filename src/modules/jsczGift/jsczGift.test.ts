import { expect, test } from 'vitest';
import { plain, pressEach } from '#modules/base/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { enterOffer, take } from '../offer/headless';
import { JsczGiftModule } from './JsczGiftModule';
import { secondsToReset } from './jsczRules';

test('a type that is sold out moves to the end, and quotas count down', async () => {
  await enterOffer(JsczGiftModule, FunctionUIConst.UI_JSCZ);
  const panel = JsczGiftModule.getInstance().moduleUI!;
  expect(await take(panel.btnBox)).toContain('231901 x12');
  expect([panel._typeList.array.at(-1)!.name, panel._typeList.selectedItem!.name]).toEqual(['光阴礼包', '招贤礼包']);

  await take(panel.btnBox);
  expect([panel._num1.text, plain(panel.txt_count)]).toEqual(['¥30', '限购:3/3']);
  await pressEach(panel._priceList.cellAt(0)!);
  expect([panel.ylq.visible, panel.btnBox.visible, plain(panel.txt_count)]).toEqual([true, false, '限购:0/1']);
  await pressEach(panel._priceList.cellAt(3)!);
  expect([panel.ylq.visible, panel._priceList.selectedItem?.rmb]).toEqual([false, 128]);
});

test('the quotas are asked for again a minute after midnight', () => {
  const at = (...time: [number, number, number]) => secondsToReset(new Date(2026, 0, 5, ...time));
  expect([at(23, 59, 30), at(10, 0, 0)]).toEqual([90, 14 * 3600 + 60]);
});
