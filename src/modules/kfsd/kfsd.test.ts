import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { openWindow, rewardPopup, settle, startModules, takeRewards } from '../base/headless';
import { ShopModule } from '../shop/ShopModule';
import { KfsdModule } from './KfsdModule';
import { Page } from './kfsdRules';

const view = () => KfsdModule.getInstance().moduleUI!;
let player: Player;

async function turnTo(page: number): Promise<void> {
  click(view()._tab.items[page]!);
  await settle();
}

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(KfsdModule, ShopModule));
  openWindow(FunctionUIConst.UI_KFSD_DH);
  await settle();
});

test("a task's points open a milestone", async () => {
  const { btn_claim } = view().track.boxes[1]!.reward;
  expect(btn_claim.visible).toBe(false);
  click(view()._list3.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240013 x80');
  click(btn_claim);
  expect(await takeRewards()).toEqual(['230103 x5']);
  expect([btn_claim.visible, view().txt_point.text]).toEqual([false, '盛典积分：230']);
});

test('an exchange begins with the most, spends points but not the track, and shows one popup', async () => {
  await turnTo(Page.EXCHANGE);
  await push(player, 'MallLabel_C', { label: 1, goods: [] });
  expect(view()._list2.cellAt(1)!.btn_dh.disabled).toBe(true);
  click(view()._list2.cellAt(0)!.btn_dh);
  const dialog = KfsdModule.getInstance().frame!.panelView;
  expect([dialog.slider.max, dialog.lblCount.text]).toEqual([2, '数量:2']);
  click(dialog.btnBuy);
  click(dialog.btnBuy);
  expect(await takeRewards()).toEqual(['230102 x10', '230103 x4']);
  await settle();
  expect([rewardPopup(), dialog.onStage]).toEqual([undefined, false]);
  expect([view().txt_point.text, view().track.txt_num1.text]).toEqual(['盛典积分：70', '150']);
  expect(view()._list2.array.at(-1)).toMatchObject({ score: 70, pzVO: { props: '230103,2|230102,5', buyNum: 2 } });
});

test('the exchange has a red point while the points buy goods that have a limit', async () => {
  const isLitAfterBuying = async (row: number) => {
    click(view()._list2.cellAt(row)!.btn_dh);
    click(KfsdModule.getInstance().frame!.panelView.btnBuy);
    await takeRewards();
    await settle();
    return RedPointUtil.hasRedFromUI(view()._tab.items[Page.EXCHANGE]!);
  };
  await turnTo(Page.EXCHANGE);
  expect([await isLitAfterBuying(0), await isLitAfterBuying(1)]).toEqual([true, false]);
  expect(view().txt_point.text).toBe('盛典积分：10');
});

test('free packs stand first, the last of them in front, and one without a quota is not on sale', async () => {
  await turnTo(Page.PACKS);
  click(view()._list1.cellAt(0)!.btn_buy);
  expect(await takeRewards()).toContain('240013 x10');
  expect(view()._list1.array[0]).toMatchObject({ name: '开服贺礼', num: '1' });

  const packs = [
    { name: 'D', rmb: 6, state: 2 },
    { name: 'A', state: 1, quota: '1' },
    { name: 'C', rmb: 6, state: 1, quota: '0' },
    { name: 'B', state: 1, quota: '1' },
  ];
  await push(player, 'OpenCeremonyPackMain_C', { packs });
  expect(view()._list1.array.map(pack => pack!.name)).toEqual(['B', 'A', 'C', 'D']);
  expect(view()._list1.cellAt(2)!.btn_buy.visible).toBe(false);
});
