import { expect, test } from 'vitest';
import { stage } from '#engine';
import { click, until } from '#engine/headless/headless';
import { climbOf } from '#local/features/xiangMoTa/xiangMoTa';
import { enterWorldIn } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import type { Alert } from '#ui/messages/Alert';
import { openWindow, press, regainLink, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { fightModules, finishFight } from '../fight/headless';
import { VictoryModule } from '../victory/VictoryModule';
import type { ResultPanel } from '../victory/view/ResultPanel';
import type { XiangMoTaChooseFrame } from './view/XiangMoTaChooseFrame';
import type { XiangMoTaChooseSubPanel } from './view/XiangMoTaChooseSubPanel';
import type { XiangMoTaPanel } from './view/XiangMoTaPanel';
import type { XiangMoTaSet } from './view/XiangMoTaSet';
import { XiangMoTaModule } from './XiangMoTaModule';

async function enter(...situations: string[]) {
  startModules();
  const { player } = await enterWorldIn(situations, XiangMoTaModule, ...fightModules);
  openWindow(FunctionUIConst.UI_XIANG_MO_TA);
  await settle();
  return { climb: climbOf(player), view: XiangMoTaModule.getInstance().moduleUI!.panelView };
}

const heldIn = (view: XiangMoTaPanel) => view._list3.array.flatMap(slot => slot!.msgVO?.key ?? []);

test('the climb goes on by itself until a bonus is due, which then takes a slot', async () => {
  const { view } = await enter('xiangMoTaFresh', 'fightsWon');
  expect([view.txt_time.text, view._list3.cellAt(3)!.needNum.text]).toEqual(['', '2-1']);
  click(view.btn_fight);
  await finishFight();
  await settle(5000);
  expect([view.txt_floor.text, view.btn_fight.label]).toEqual(['第1层 第3关', '选择加成']);

  await press((VictoryModule.getInstance().moduleUI as ResultPanel).btnAttr);
  const choice = topWindow<XiangMoTaChooseFrame>().panelView;
  click(choice._list2.cellAt(1)!);
  await regainLink();
  const { key } = choice._list2.array[1]!.msgVO!;
  await press(choice.btn_yes);
  expect([heldIn(view), choice.onStage, view.btn_fight.label]).toEqual([[key], false, '继续挑战']);
});

test('who has left the tower during a fight is led back to it by the bonus that the fight has brought', async () => {
  const { view } = await enter('fightsWon');
  click(view.btn_fight);
  XiangMoTaModule.getInstance().close();
  await finishFight();
  await press((VictoryModule.getInstance().moduleUI as ResultPanel).btnAttr);
  expect([view.displayed, view.txt_floor.text]).toEqual([true, '第2层 第3关']);
  expect(topWindow<XiangMoTaChooseFrame>().panelView._list2.array).toHaveLength(3);
});

test('with full slots a bonus replaces another, and giving up the last one frees the main button', async () => {
  const { view, climb } = await enter('xiangMoTaFull');
  await press(view.btn_fight);
  const choice = topWindow<XiangMoTaChooseFrame>().panelView;
  const index = choice._list2.array.findIndex(offer => !offer!.isUp);
  const { key, quality } = choice._list2.array[index]!.msgVO!;
  click(choice._list2.cellAt(index)!);
  click(choice.btn_yes);
  const replacing = topWindow<XiangMoTaChooseSubPanel>();
  click(replacing._list1.cellAt(7)!);
  click(replacing.btn_yes);
  expect(replacing.onStage).toBe(true);
  click(replacing._list1.cellAt(2)!);
  await press(replacing.btn_yes);
  expect([climb.held.at(-1), choice.txt_count.text]).toMatchObject([{ id: 3, key, quality }, '剩余可选次数：1']);

  click(choice.btn_no);
  const question = stage.children.at(-1) as Alert;
  click(question.noMoreCheck);
  await press(question.okButton);
  await press(choice.btn_no);
  expect([climb.due, choice.onStage, view.btn_fight.label]).toEqual([0, false, '继续挑战']);
});

test('a tower that was reset while its window was closed shows no old countdown', async () => {
  const { view, climb } = await enter();
  expect(view.txt_time.text).toContain('后重置');
  XiangMoTaModule.getInstance().close();
  climb.reset();
  openWindow(FunctionUIConst.UI_XIANG_MO_TA);
  await settle();
  expect([view.txt_time.text, view.btn_fight.label]).toEqual(['', '快速挑战']);
});

test('the server follows the preferences with the choices that a sweep brings', async () => {
  const { view, climb } = await enter('xiangMoTaSweep');
  click(view.btn_set);
  const frame = topWindow<TabFrame2<XiangMoTaSet>>();
  const [first, second] = frame.panelView.rows;
  first!.combox.selectedIndex = 3;
  second!.combox.selectedIndex = 4;
  second!.combox.selectedIndex = 3;
  await settle(300);
  expect(first!.combox.selectedLabel).toBe('连击');
  click(frame.panelView.btn_set);
  await regainLink();
  await press(frame.btnClose);
  expect([climb.set, climb.isAuto, view.btn_fight.label]).toEqual(['1,lianJi|2,baoJi|3,0|4,0|5,0', 1, '快速挑战']);

  click(view.btn_fight);
  expect(await takeRewards()).toContain('230203 x60');
  await settle(200);
  expect([view.txt_floor.text, view.btn_fight.label, view._list1.showGou]).toEqual(['第4层 第1关', '继续挑战', true]);
  expect(heldIn(view)).toContain('lianJi');
});

test('the preferences show and keep what is stored, also when the first state has found the window closed', async () => {
  startModules();
  const { player } = await enterWorldIn([], XiangMoTaModule);
  const tower = XiangMoTaModule.getInstance();
  const stored = (climbOf(player).set = '1,lianJi|2,baoJi|3,0|4,0|5,0');
  openWindow(FunctionUIConst.UI_XIANG_MO_TA);
  await until(() => tower.isPop, 'the window');
  tower.close();
  await settle();
  openWindow(FunctionUIConst.UI_XIANG_MO_TA);
  click(tower.moduleUI!.panelView.btn_set);
  const frame = topWindow<TabFrame2<XiangMoTaSet>>();
  expect(frame.panelView.rows[0]?.combox.selectedLabel).toBe('连击');
  await press(frame.btnClose);
  expect(climbOf(player).set).toBe(stored);
});
