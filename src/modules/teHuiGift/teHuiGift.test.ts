import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, plain, pressEach, settle, takeRewards } from '../base/headless';
import { enterOffer, jump, take } from '../offer/headless';
import { TeHuiGiftModule } from './TeHuiGiftModule';

const { UI_SPECIAL_OFFER_GIFT } = FunctionUIConst;
const view = () => TeHuiGiftModule.getInstance().moduleUI!;

test('the first single pack is asked about, and ends the bundle wherever it is offered', async () => {
  const { player } = await enterOffer(TeHuiGiftModule, UI_SPECIAL_OFFER_GIFT, ['teHuiGiftEnding']);
  expect([view().txt_listPrice.text, view().btn_all.label]).toEqual(['原价:122', '¥88']);
  await pressEach(view().list.cellAt(0)!.btn_buy);
  click(view().prompt!.btn_one);
  click(view().list.cellAt(1)!.btn_buy);
  expect([view().prompt!.onStage, await takeRewards()]).toEqual([true, expect.arrayContaining(['230102 x60'])]);
  expect([view().prompt!.onStage, view().boxAll.visible]).toEqual([false, false]);
  expect(view().list.array.map(entry => entry!.rmb)).toEqual([6, 18, 30, 68]);
  expect(await take(view().list.cellAt(1)!.btn_buy)).toContain('230103 x18');
  await jump(player, 60_000);
  expect(plain(view().txt_time)).toBe('活动已结束');
});

test('it comes unasked, the bundle buys everything, and a late answer does not bring it back', async () => {
  await enterOffer(TeHuiGiftModule, 0, ['teHuiGiftPushed']);
  expect(await take(view().btn_all)).toContain('240004 x1220');
  expect(view().list.cells.map(row => row.imgSoldOut.visible)).toEqual([true, true, true, true]);
  await pressEach(view().btn_close);
  openWindow(UI_SPECIAL_OFFER_GIFT);
  TeHuiGiftModule.getInstance().close();
  await settle();
  expect(view().onStage).toBe(false);
});
