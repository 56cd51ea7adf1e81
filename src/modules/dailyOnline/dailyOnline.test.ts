import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { playGame } from '#local/headless';
import { LayerManager } from '#ui/layers/LayerManager';
import { settle, takeRewards } from '../base/headless';
import { DailyOnlineModule } from './DailyOnlineModule';
import { DailyOnlineEnter } from './view/DailyOnlineEnter';

const icon = () => LayerManager.fix.children.find(node => node instanceof DailyOnlineEnter);

beforeEach(async () => {
  await playGame({ situations: ['dailyOnlineDue'] });
});

test('the icon flies in while the reward is due, and goes with the claim', async () => {
  expect(icon()?.visible).toBe(false);
  await settle(6100);
  click(icon()!);
  await settle();
  click(DailyOnlineModule.getInstance().moduleUI!.btn_get);
  expect((await takeRewards()).sort()).toEqual(['230102 x15', '240002 x5000']);
  expect([icon(), DailyOnlineModule.getInstance().isPop]).toEqual([undefined, false]);
});

test('where there are videos, only a card spares the player one', () => {
  GameParams.h5vars.readAds = true;
  expect(DailyOnlineModule.getInstance().needsVideo).toBe(true);
  GameData.roleVO.monthPrivilege = 1;
  expect(DailyOnlineModule.getInstance().needsVideo).toBe(false);
});
