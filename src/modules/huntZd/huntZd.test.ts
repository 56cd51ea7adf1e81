import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import type { ItemVO } from '#data/items/ItemVO';
import { click } from '#engine/headless/headless';
import { HOUR, SECOND } from '#local/Clock';
import { enterWorldIn, push } from '#local/headless';
import type { TurnbaseResultVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, settle, startModules, topWindow } from '../base/headless';
import { LoginModule } from '../connection/LoginModule';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { HuntWindowModule } from '../hunt/HuntWindowModule';
import { confirmCount } from '../shop/confirmCount';
import { ShopModule } from '../shop/ShopModule';
import type { BuyCountPanel } from '../shop/view/BuyCountPanel';
import { HuntZdModule } from './HuntZdModule';
import { HuntZdResultPanel } from './view/HuntZdResultPanel';

async function enter(...situations: string[]) {
  startModules();
  const { player } = await enterWorldIn(situations, HuntWindowModule, ShopModule, LoginModule, ...fightModules);
  GameData.roleVO.diamond = 100;
  openWindow(FunctionUIConst.UI_HUNTING_PVP);
  await settle();
  return { player, view: HuntZdModule.getInstance().moduleUI! };
}

const booty = () => LayerManager.dialog.uiList[0] as HuntZdResultPanel;

test('a beaten rival is marked and his booty shown; the first refresh is free', async () => {
  const { view } = await enter('fightsWon');
  const row = view._list.cellAt(0)!;
  click(row.btn_fight);
  await finishFight();
  expect([booty().list.array.length, row.win.visible, view.txt_count.text]).toEqual([3, true, '争夺次数:2/3']);
  booty().close();

  expect(view.txt_need.text).toContain('免费');
  click(view.btn_refresh);
  await settle(200);
  expect([row.win.visible, view.txt_refresh.text, HtmlUtil.filterHtml(view.txt_need.text)]).toEqual([
    false,
    '刷新次数:2/3',
    '20',
  ]);
});

test('rivals who leave while they are shown make way for others', async () => {
  const { player, view } = await enter('fightsWon');
  player.clock.advance(2 * HOUR - SECOND);
  await push(player, 'Idle_C');
  await settle(3000);
  click(view._list.cellAt(0)!.btn_fight);
  await finishFight();
  expect(booty()).toBeInstanceOf(HuntZdResultPanel);
});

test('a lost fight takes a challenge and leaves the rival his booty', async () => {
  const { view } = await enter('fightsLost');
  const row = view._list.cellAt(0)!;
  click(row.btn_fight);
  await finishFight();
  expect(LayerManager.dialog.uiList.some(window => window instanceof HuntZdResultPanel)).toBe(false);
  await closeResult();
  expect([row.btn_fight.visible, view.txt_count.text]).toEqual([true, '争夺次数:2/3']);
});

test('a won fight is closed although its result is broken and the tab has gone', async () => {
  await enter();
  const closed = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.Close_Fight_Scene, closed, closed);
  HuntWindowModule.getInstance().close();
  const result = { targetResData: Uint8Array.of(10, 99) } as TurnbaseResultVO;
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VICTORY, { showType: 1, functionId: 70606, result });
  booty().close();
  expect(closed).toHaveBeenCalledOnce();
});

test('without challenges a fight leads to buying some', async () => {
  const { view } = await enter('huntZdSpent');
  click(view._list.cellAt(0)!.btn_fight);
  await settle();
  confirmCount(topWindow<TabFrame2<BuyCountPanel>>().panelView.dataSource as ItemVO, 2);
  await settle(200);
  expect([view.txt_count.text, view.btn_refresh.disabled]).toEqual(['争夺次数:2/3', true]);
});
