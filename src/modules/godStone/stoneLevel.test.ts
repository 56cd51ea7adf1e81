import { beforeEach, expect, test } from 'vitest';
import { hear } from '#core/headless';
import { GameData } from '#data/GameData';
import { click, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { HOUR } from '#local/Clock';
import { stoneOf } from '#local/features/godStone/stone';
import { SPEED_UP_ITEM } from '#local/features/godStone/stoneRows';
import { enterWorldIn } from '#local/headless';
import { BagModule } from '#modules/bag/BagModule';
import { ItemUseCount } from '#modules/bag/view/ItemUseCount';
import { openWindow, regainLink, settle, startModules } from '#modules/base/headless';
import { AdModule } from '#modules/video/AdModule';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { StoneLevelModule } from './StoneLevelModule';

beforeEach(startModules);

async function openStone(...situations: string[]) {
  const { player } = await enterWorldIn(situations, StoneLevelModule, BagModule, AdModule);
  GameParams.h5vars.readAds = true;
  GameData.roleVO.stoneLevel = stoneOf(player).level;
  openWindow(FunctionUIConst.UI_STONE_LEVEL);
  await settle();
  const panel = StoneLevelModule.getInstance().moduleUI!.panelView;
  return { player, panel, changes: hear(ModuleCommand.STONE_LEVEL_CHANGE) };
}

test('an upgrade is paid once, and its end is told while the window is closed', async () => {
  const { player, panel, changes } = await openStone();
  const coins = bagOf(player).balanceOf(ClientConst.COIN);
  const opened = hear(ModuleCommand.OPEN_WINDOW_BY_ID);
  GameData.roleVO.goldCoin = 35_000;
  click(panel.btnAddSpeed);
  expect(opened).toEqual([[FunctionUIConst.UI_PROPS_GET_WAY, [ClientConst.COIN, 1000]]]);

  GameData.roleVO.goldCoin = coins;
  click(panel.btnAddSpeed);
  click(panel.btnAddSpeed);
  await settle();
  expect([coins - bagOf(player).balanceOf(ClientConst.COIN), panel.btnAddSpeed.label]).toEqual([36_000, '加 速']);

  StoneLevelModule.getInstance().close();
  player.clock.advance(4 * HOUR);
  await until(() => changes.length, 'the end');
  await settle();
  expect([GameData.roleVO.stoneLevel, changes.length]).toEqual([7, 1]);
});

test('a countdown that runs out in the open window raises the level once', async () => {
  const { player, panel, changes } = await openStone('stoneUpgrading');
  stoneOf(player).endsAt = player.clock.now + 2000;
  StoneLevelModule.getInstance().askEnd();
  await settle(4000);
  expect([panel.lblCurrLv.text, panel.btnAddSpeed.label, changes.length]).toEqual(['当前等级：7', '升 级', 1]);
});

test('items finish an upgrade, and no more are used than it needs', async () => {
  const { player, panel, changes } = await openStone('stoneUpgrading');
  const held = bagOf(player).balanceOf(SPEED_UP_ITEM);
  click(panel.btnAddSpeed);
  const dialog = ItemUseCount.instance;
  expect([dialog.txtNum.text, dialog.nameTxt.text]).toEqual(['12/12', expect.stringContaining('(01:00:00)')]);
  // The guild has helped meanwhile.
  stoneOf(player).endsAt! -= HOUR / 2;
  await regainLink();
  click(dialog.clickBtn);
  await settle();
  expect([held - bagOf(player).balanceOf(SPEED_UP_ITEM), GameData.roleVO.stoneLevel, changes.length]).toEqual([
    6, 7, 1,
  ]);
});

test('diamonds and a video each take half an hour off, and the video then rests', async () => {
  const { player, panel } = await openStone('stoneUpgrading');
  const diamonds = bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  stoneOf(player).endsAt! += HOUR;
  click(panel.btnAdv);
  await settle();
  click(panel.winAdSpeedUp!.btnBuy);
  click(panel.winAdSpeedUp!.btnBuy);
  await settle();
  expect([diamonds - bagOf(player).balanceOf(ClientConst.DIAMOND_BIND), panel.winAdSpeedUp!.onStage]).toEqual([
    30,
    false,
  ]);

  GameData.roleVO.monthPrivilege = 1;
  click(panel.btnAdv);
  await settle();
  click(panel.winAdSpeedUp!.btnAdFree);
  await settle();
  expect([panel.lblUpgradeTime.text, panel.btnAdv.disabled]).toEqual([expect.stringMatching(/^升级中\n59分/), true]);
});

test('at the highest level nothing is left to press, and no next rates show', async () => {
  const { panel } = await openStone('stoneHighest');
  const row = panel.listColor.cellAt(0)!;
  expect([panel.lblNextLv.text, panel.btnAddSpeed.visible, panel.imgMaxLv.visible]).toEqual([
    '已是最大等级',
    false,
    true,
  ]);
  expect([row.lblCurr.text, row.lblNext.visible]).toEqual(['51.53%', false]);
});
