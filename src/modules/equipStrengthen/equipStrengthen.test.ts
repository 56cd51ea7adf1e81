import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Shortfall } from '#data/bag/Shortfall';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { quenchOf } from '#local/features/equipStrengthen/equipStrengthen';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { openWindow, settle, startModules } from '../base/headless';
import { MainUIModule } from '../mainUI/MainUIModule';
import { PropsGetWayModule } from '../propsGetWay/PropsGetWayModule';
import { RoleWindowModule } from '../roleWindow/RoleWindowModule';
import { EquipStrengthenModule } from './EquipStrengthenModule';
import type { GongMingPanel } from './view/GongMingPanel';

const IRON = 230201;

let player: Player;

beforeEach(startModules);

const view = () => EquipStrengthenModule.getInstance().moduleUI!.panelView;
const quenches = () => player.deeds.total('EquipStrengthen_S');

async function open(arrange = () => {}, situations: string[] = []): Promise<void> {
  ({ player } = await enterWorldIn(
    situations,
    EquipStrengthenModule,
    PropsGetWayModule,
    BagModule,
    RoleWindowModule,
    MainUIModule,
  ));
  bagOf(player).tellBalances();
  arrange();
  openWindow(FunctionUIConst.UI_EQUIP_QUENCH);
  await until(() => EquipStrengthenModule.getInstance().moduleUI?.panelView.currStageMode, 'the slots');
}

test('one press raises the lowest slots up to the stage, which is then advanced and brings a resonance', async () => {
  const levels = [15, 14, 15, 15, 15, 15, 15, 13, 15, 15, 15, 15];
  await open(() => Object.assign(quenchOf(player), { stage: 2, resonance: 2, levels }));
  const { power } = player.role;
  expect([view().currSelect!.name, view().lblOldStage.text]).toEqual(['8', '衣袍淬炼13级']);
  click(view().btnUpgrade);
  await until(() => view().lowestLv === 14, 'the first reply');
  expect(view().currSelect!.name).toBe('2');
  await settle(1500);
  expect([quenches(), view().levelUping, view().imgSelect.visible]).toEqual([3, false, false]);
  const { text, nextText } = view().params;
  expect([text, nextText].map(lines => lines.split('\n')[0])).toEqual(['攻击+6%', '攻击+9%']);

  click(view().btnUpstage);
  await settle(100);
  expect([view().lblStage.text, view().btnUpgrade.visible]).toEqual(['淬炼3阶', true]);
  expect(player.role.power).toBeGreaterThan(power);

  click(view().btnGongming);
  await settle(100);
  const { list, skillList } = (LayerManager.subPanel.uiList[1] as TabFrame2<GongMingPanel>).panelView;
  const totals = () => [0, 1].map(index => skillList.cellAt(index)!.lblSkill.text);
  expect(totals()).toEqual(['攻击加成+1%', '生命加成+2%']);
  expect(list.cellAt(3)!.barProgress.caption.text).toBe('3/4');
  click(list.cellAt(2)!.btnActive);
  await settle(100);
  expect([list.cellAt(2)!.lblActived.visible, totals()[0]]).toEqual([true, '攻击加成+4%']);
});

test('a tap that was meant to stop the run does not advance the stage', async () => {
  await open(() => Object.assign(quenchOf(player), { stage: 2, levels: [14, ...Array(11).fill(15)] }));
  click(view().btnUpgrade);
  await until(() => view().btnUpstage.visible, 'the end of the run');
  for (const expected of [0, 1]) {
    click(view().btnUpstage);
    await settle(500);
    expect(player.deeds.total('EquipStrengthenUp_S')).toBe(expected);
  }
});

test('after a refusal the next press quenches again', async () => {
  await open(() => quenchOf(player).levels.fill(10));
  let isRefused = true;
  player.server.link.onRequest = name => {
    if (isRefused && name === 'EquipStrengthen_S') player.refuse('稍后再试');
  };
  click(view().btnUpgrade);
  await settle(100);
  isRefused = false;
  click(view().btnUpgrade);
  await settle(100);
  expect(quenches()).toBeGreaterThan(0);
});

test('stopping and starting again begins no second chain, and closing ends the run', async () => {
  await open(() => quenchOf(player).levels.fill(10));
  for (let press = 0; press < 3; press++) click(view().btnUpgrade);
  await settle(50);
  for (let press = 0; press < 2; press++) click(view().btnUpgrade);
  await settle(50);
  expect(quenches()).toBe(1);
  await settle(300);
  expect(quenches()).toBe(2);
  EquipStrengthenModule.getInstance().close();
  await settle(1000);
  expect(quenches()).toBe(2);
});

test.each([
  [IRON, 'gift 13'],
  [ClientConst.COIN, `source ${ClientConst.COIN},1`],
])('without %i nothing is sent, and the way is %s', async (item, way) => {
  await open(() => bagOf(player).take(item, bagOf(player).balanceOf(item)));
  const ways: string[] = [];
  Shortfall.useGiftCheck(() => true);
  DispatchManager.addEventListener(ModuleCommand.CHECK_LIMIT_GIFT, kind => ways.push(`gift ${kind}`), ways);
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, (_, params) => ways.push(`source ${params}`), ways);
  click(view().btnUpgrade);
  await settle(100);
  expect([ways, quenches(), view().levelUping]).toEqual([[way], 0, false]);
});

test('at the highest stage quenching goes on as far as there are levels', async () => {
  await open(undefined, ['quenchHighest']);
  expect([view().params.nextText, view().btnUpstage.visible]).toEqual(['已到最高阶', false]);
  for (let press = 0; press < 2; press++) {
    click(view().btnUpgrade);
    await settle(400);
  }
  expect([quenches(), view().levelUping]).toEqual([1, false]);
});
