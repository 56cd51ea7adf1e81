import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import type { XianTuGrid1 } from './view/XianTuGrid1';
import { XianTuModule } from './XianTuModule';
import { Page } from './xianTuRules';

const view = () => XianTuModule.getInstance().moduleUI!;
const step = (index: number) => view()._list1.cellAt(index)!;
const paidOf = (index: number) => step(index)._list.cellAt(0) as XianTuGrid1;

async function turnTo(page: number): Promise<void> {
  click(view()._tab.items[page]!);
  await settle();
}

beforeEach(async () => {
  startModules();
  await enterWorld(XianTuModule, RechargeModule);
  openWindow(FunctionUIConst.UI_XIAN_TU);
  await settle();
});

test('a claimed task leads to the next step of the track, whose reward is claimed once', async () => {
  expect([1, 2].map(index => step(index).cellFree.btn_claim.visible)).toEqual([true, false]);
  await turnTo(Page.TASKS);
  click(view()._list2.cellAt(0)!.btn_get);
  expect((await takeRewards()).sort()).toEqual(['230201 x5', '243300 x20']);
  expect(RedPointUtil.hasRedId(RedID.v150002)).toBe(false);

  await turnTo(Page.TRACK);
  click(step(2).cellFree.btn_claim);
  expect(await takeRewards()).toEqual(['230201 x10']);
  expect(step(2).cellFree.btn_claim.visible).toBe(false);
});

test('tasks and packs begin at their start when the window opens', async () => {
  const lists = [view()._list2, view()._list3];
  for (const [place, list] of lists.entries()) {
    await turnTo(place + 1);
    list.scrollTo(list.array.length);
  }
  XianTuModule.getInstance().close();
  openWindow(FunctionUIConst.UI_XIAN_TU);
  await turnTo(Page.TASKS);
  await turnTo(Page.PACKS);
  expect(lists.map(({ scrollBar }) => scrollBar.value)).toEqual([0, 0]);
});

test('the pass opens the paid rewards', async () => {
  expect(paidOf(1).btn_claim.visible).toBe(false);
  click(view().btn_buy1);
  await settle(2000);
  expect([view().btn_buy1.visible, view().imgBought.visible]).toEqual([false, true]);
  click(paidOf(1).btn_claim);
  expect((await takeRewards()).sort()).toEqual(['230203 x10', '240004 x200']);
  expect(paidOf(1).btn_claim.visible).toBe(false);
});

test('three packs earn the blessing, and the free gift is shown also when the window has gone', async () => {
  await turnTo(Page.PACKS);
  for (const index of [0, 1, 2]) {
    expect(view().cellTotal.btn_claim.visible).toBe(false);
    const { id, rmb } = view()._list3.array[index]!;
    XianTuModule.getInstance().buy(id, rmb);
    await settle(2000);
    expect(await takeRewards()).toContain(`240003 x${rmb * 10}`);
  }
  await settle();
  click(view().cellTotal.btn_claim);
  expect(await takeRewards()).toEqual(['230206 x1']);

  click(view().cellGift.btn_claim);
  XianTuModule.getInstance().close();
  expect(await takeRewards()).toEqual(['230102 x10']);
});
