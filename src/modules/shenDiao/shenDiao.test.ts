import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { ShendiaoNumVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { fillOf } from './milestoneRules';
import { ShenDiaoModule } from './ShenDiaoModule';

const view = () => ShenDiaoModule.getInstance().moduleUI!;

async function open(id: number, ...situations: string[]): Promise<Player> {
  const { player } = await enterWorldIn(situations, ShenDiaoModule);
  openWindow(id);
  await settle();
  return player;
}

beforeEach(startModules);

test.each([
  [undefined, 10, 30, 5, 14, 0],
  [undefined, 10, 30, 14, 28, 4],
  [undefined, 10, undefined, 10, 28, 23],
  [10, 30, 60, 25, 0, 49],
  [10, 30, 60, 45, 0, 120],
  [30, 60, undefined, 45, 0, 0],
  [30, 60, undefined, 99, 0, 97],
])('between %s, %i and %s, %i spins fill %i and %i', (before, num, after, spins, leadIn, bar) => {
  expect(fillOf({ vo: { num } as ShendiaoNumVO, before, after, spins })).toEqual({ leadIn, bar });
});

test('the first press asks for the rare reward; a spin gives what the pointer shows, and cools down', async () => {
  await open(UI.UI_SHENDIAO_OPEN);
  click(view().cjBox);
  const choice = view().chooseFrame!.panelView;
  click(choice._list.cellAt(2)!.btn_mark);
  click(choice.btn_yes);
  await settle();
  expect([view().rareItem.dataSource!.tempId, view().txt_count.text]).toEqual([240004, '0']);

  click(view().cjBox);
  await settle(2700);
  const { tempId, num } = view().slots[(view().selectImg.rotation - 1080) / 36]!.itemGrid.dataSource!;
  expect(await takeRewards()).toEqual([`${tempId} x${num}`]);
  expect([view().cjBox.disabled, view().txt_lb.visible, view().txt_ci.text]).toEqual([true, false, '赐福次数:4/5']);
  await settle(5000);
  expect([view().cjBox.disabled, view().txt_cd.text]).toEqual([false, '']);
});

test("another variant has its own wheel: the first one's cooldown and replies do not touch it", async () => {
  const player = await open(UI.UI_SHENDIAO_CYCLE);
  click(view().btn_check);
  click(view().cjBox);
  await takeRewards();
  openWindow(UI.UI_SHENDIAO_MERGE);
  await settle();
  expect([view().txt_count.text, view().cjBox.disabled]).toEqual(['12', false]);

  const reward = { id: 2, item: { templateId: 230102, count: 30 } };
  await push(player, 'ShendiaoTurn_C', { fid: FunctionConst.FUNCTION_SHENDIAO_CYCLE, tnum: 30, reward });
  expect([await takeRewards(), view().txt_count.text]).toEqual([['230102 x30'], '12']);
});

test('the track opens at the reward that waits, also when no spin is left', async () => {
  await open(UI.UI_SHENDIAO_MERGE, 'shenDiaoSpent');
  expect([view().cjBox.disabled, view().slots[0]!.itemGrid.gray]).toEqual([true, true]);
  expect(view()._list.scrollBar.value).toBeGreaterThan(0);
  const { itemBox2 } = view()._list.cellAt(2)!;
  click(itemBox2);
  expect(await takeRewards()).toEqual(['230202 x6']);
  expect(itemBox2.btn_claim.visible).toBe(false);
});
