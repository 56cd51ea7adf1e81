import { expect, test } from 'vitest';
import { pressEach } from '#modules/base/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { enterOffer, take } from '../offer/headless';
import { OptionalGiftModule } from './OptionalGiftModule';

test('a pack is sold once its slots are filled, and brings just what was chosen', async () => {
  const { player, notices } = await enterOffer(OptionalGiftModule, FunctionUIConst.UI_OPTIONAL_GIFT);
  const module = OptionalGiftModule.getInstance();
  const row = () => module.page!.list.cellAt(3)!;
  await pressEach(row().btn_buy, row().slotBox);
  expect([notices, player.deeds.total('RechargeArgs_S')]).toEqual([['暂未选择购买商品'], 0]);

  const { itemList, slotList, btn_ok, btn_cancel } = module.chooser!.panelView;
  for (const [slot, place] of [1, 2, 0].entries()) {
    expect([slotList.selectedIndex, btn_ok.disabled]).toEqual([slot, true]);
    await pressEach(itemList.cellAt(place)!);
  }
  await pressEach(btn_ok, row().slotBox);
  expect([slotList.selectedIndex, itemList.array.findIndex(cell => cell!.isTicked)]).toEqual([0, 1]);
  await pressEach(itemList.cellAt(3)!, btn_cancel);

  expect((await take(row().btn_buy)).sort()).toEqual(['230201 x120', '230206 x6', '232400 x6', '240004 x300']);
  expect([player.deeds.total('gained 230201'), player.deeds.total('gained 230204')]).toEqual([120, 0]);
  expect(await take(module.page!.list.cellAt(0)!.btn_buy)).toContain('230102 x10');
});
