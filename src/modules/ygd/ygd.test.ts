import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionNotice } from '#ui/rewards/MissionNotice';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { MissionModule } from '../mission/MissionModule';
import { RechargeModule } from '../recharge/RechargeModule';
import { YgdModule } from './YgdModule';

let player: Player;

const view = () => YgdModule.getInstance().moduleUI!;
const notice = () => LayerManager.top.children.find(node => node instanceof MissionNotice);

async function open(): Promise<void> {
  openWindow(FunctionUIConst.UI_YGD_DB);
  await settle();
}

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(YgdModule, MissionModule, RechargeModule));
});

test('one click claims every mission that is done, and the last claim begins the next round', async () => {
  await open();
  click(view()._list1.cellAt(0)!);
  expect(await takeRewards()).toEqual(expect.arrayContaining(['230103 x1', '230201 x5']));
  expect([view().txt_count.text, view()._list1.cellAt(0)!._eff.visible]).toEqual(['奖励轮次:1/5', false]);

  player.deeds.add('dug', 320);
  YgdModule.getInstance().onYinGuoDianTaskMain_S();
  await settle(3000);
  click(view()._list1.cellAt(0)!);
  await takeRewards();
  expect(view().txt_count.text).toBe('奖励轮次:2/5');
});

test('a pack that is used up stays in its place, and a bought one is counted', async () => {
  await open();
  click(view().btnTab.items[1]!);
  await settle();
  click(view()._list2.cellAt(0)!.btn_buy);
  expect(await takeRewards()).toEqual(['230102 x20']);
  click(view()._list2.cellAt(1)!.btn_buy);
  await settle(2000);
  expect(await takeRewards()).toContain('240003 x60');
  const packs = view()._list2.array.map(pack => `${pack!.name} ${pack!.num}`);
  expect(packs.slice(0, 3)).toEqual(['结缘礼包 1', '善因礼包 1', '善果礼包 0']);
});

test('a finished mission is told for a moment once no fight hides it, though the window was never open', async () => {
  LayerManager.onlyShowSingleSuper = true;
  await push(player, 'YinGuoDianPackCompleteTask_C', { mvos: { missionId: 330202 } });
  await settle(2600);
  LayerManager.onlyShowSingleSuper = false;
  await settle(2200);
  expect(notice()?.txt_name.text).toBe('砸开神石60次');
  await settle(400);
  expect(notice()).toBeUndefined();
});
