import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { Box, stage } from '#engine';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { playGame } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, press, settle, takeRewards } from '../base/headless';
import { DailyOnlineModule } from './DailyOnlineModule';
import { DailyOnlineEnter } from './view/DailyOnlineEnter';

const icon = () => LayerManager.fix.children.find(node => node instanceof DailyOnlineEnter);

let player: Player;

beforeEach(async () => {
  ({ player } = await playGame({ situations: ['dailyOnlineDue'] }));
});

test('the icon flies in while the reward is due, goes with the claim, and comes again', async () => {
  const { fix } = LayerManager;
  const panel = fix.addChild(new Box());
  expect(icon()?.box.visible).toBe(false);
  await settle(6100);
  expect(fix.indexOf(icon()!)).toBeLessThan(fix.indexOf(panel));
  for (const width of [720, 960]) {
    stage.resize(width, 1280);
    expect(icon()!.toStage({ x: 45, y: 45 })).toEqual({ x: width / 2, y: 734 });
  }
  click(icon()!);
  await settle();
  click(DailyOnlineModule.getInstance().moduleUI!.btn_get);
  expect((await takeRewards()).sort()).toEqual(['230102 x15', '240002 x5000']);
  expect([icon(), DailyOnlineModule.getInstance().isPop]).toEqual([undefined, false]);

  player.clock.advance(15 * 60_000);
  await settle(8000);
  expect(icon()?.box.visible).toBe(true);
});

test('where there are videos, one brings the reward, and only a card spares the player it', async () => {
  GameParams.h5vars.readAds = true;
  expect(DailyOnlineModule.getInstance().needsVideo).toBe(true);
  openWindow(FunctionUIConst.UI_DAILY_ONLINE);
  await settle();
  await press(DailyOnlineModule.getInstance().moduleUI!.btn_get, 8000);
  expect(await takeRewards()).toContain('230102 x15');
  expect(player.deeds.total('watchedAd')).toBe(1);

  GameData.roleVO.monthPrivilege = 1;
  expect(DailyOnlineModule.getInstance().needsVideo).toBe(false);
});
