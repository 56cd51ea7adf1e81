import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import type { DragonBoatRacingVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import { stagesOnShow } from './raceRules';
import { SaiLongZhouModule } from './SaiLongZhouModule';
import { SlzFlyLabel } from './view/SlzFlyLabel';

const OAR = 233204;
const view = () => SaiLongZhouModule.getInstance().moduleUI!;

async function open(...situations: string[]): Promise<Player> {
  const { player } = await enterWorldIn(situations, SaiLongZhouModule, BagModule, RechargeModule);
  openWindow(FunctionUIConst.UI_SLZ);
  await settle();
  return player;
}

beforeEach(startModules);

test.each([
  [[5, 10], 3, [1, 2, 3, 4, 5, 10]],
  [[5, 10], 6, [6, 7, 8, 9, 10, 10]],
  [[5, 10], 10, [6, 7, 8, 9, 10, 10]],
  [[2, 10], 0, [1, 2, 10]],
  [[8, 10], 1, [2, 3, 4, 5, 8, 10]],
  [[], 0, [5, 6, 7, 8, 9, 10]],
])('with big rewards at %j and %i stages claimed the boxes show %j', (bigs: number[], claimed, shown) => {
  const stages = Array.from({ length: 10 }, (_, index) => {
    return { id: index + 1, state: Number(index < claimed), bigRew: Number(bigs.includes(index + 1)) };
  });
  expect(stagesOnShow(stages as DragonBoatRacingVO[]).map(({ id }) => id)).toEqual(shown);
});

test('hasty rows never bare the window, and reach stages that one click claims', async () => {
  await open();
  const labels = () => view().children.filter(child => child instanceof SlzFlyLabel);
  for (let row = 0; row < 8; row++) {
    click(view().btn_hua);
    await settle(68);
  }
  expect(labels()).toHaveLength(7);
  for (let row = 0; row < 7; row++) {
    click(view().btn_hua);
    await settle(450);
    expect(view().bgBox.y).toBeLessThanOrEqual(0);
  }
  await settle(1500);
  expect([labels(), view().txt_num.text, view().txt_now.text]).toEqual([[], '9/1', '第5段']);
  click(view().boxes[5]!);
  expect(await takeRewards()).toContain('240004 x200');
  expect(
    view()
      .boxes.map(box => box.txt_val.text)
      .slice(3),
  ).toEqual(['第9段', '第10段大奖', '第20段终极大奖']);
});

test('the way out is clear of the notch', async () => {
  LayerManager.cutTop = 60;
  await open();
  expect(view().btn_close.toStage({ x: 0, y: 0 }).y).toBeGreaterThan(60);
  click(view().btn_close);
  expect(view().onStage).toBe(false);
});

test('tasks and packs bring oars', async () => {
  await open();
  click(view().btn_task);
  await settle();
  click(view().taskPanel.shown!._list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain(`${OAR} x3`);
  click(view().taskPanel.shown!.btnClose);

  click(view().btn_gift);
  await settle();
  const { _list } = view().giftPanel.shown!;
  expect(_list.array.map(pack => pack!.type)).toEqual([1, 3, 3, 2, 2, 2]);
  click(_list.cellAt(3)!.btn_buy);
  await settle(1000);
  expect(await takeRewards()).toContain(`${OAR} x6`);
  expect([_list.cellAt(3)!.txt_limit.text, view().txt_num.text]).toEqual(['每日限购:2', '33/1']);
});

test('at the end of the race only the free pack is asked for', async () => {
  const player = await open('saiLongZhouFull');
  expect(view().jdBox.visible).toBe(false);
  click(view().btn_gift);
  await settle();
  for (const index of [1, 0]) click(view().giftPanel.shown!._list.cellAt(index)!.btn_buy);
  expect(await takeRewards()).toEqual([`${OAR} x2`]);
  expect(player.deeds.total('DragonBoatRacingPackGet_S')).toBe(1);
});

test('oars that digging has turned up are shown once, when the race opens', async () => {
  const player = await open();
  openWindow(FunctionUIConst.UI_SLZ);
  player.deeds.add('dug', 45);
  openWindow(FunctionUIConst.UI_SLZ);
  expect([await takeRewards(), view().txt_gl.text]).toEqual([[`${OAR} x2`], '每日砸石概率获得:2/5']);
  SaiLongZhouModule.getInstance().onDragonBoatRacingMain_S();
  await settle(500);
  expect(view().txt_num.text).toBe('26/1');
});

test('a pushed reward is shown without the window', async () => {
  await enterWorldIn(['saiLongZhouPop'], SaiLongZhouModule);
  expect(await takeRewards()).toEqual([`${OAR} x1`]);
  expect(SaiLongZhouModule.getInstance().isPop).toBe(false);
});
