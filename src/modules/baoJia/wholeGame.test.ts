/*
 * Plays the whole game without a screen and checks that the automatic forge and the automatic
 * digging run side by side. A piece from a box is worn first, then both run under strict
 * conditions, and at last the forge's condition is lowered, so that it stops and calls the player.
 */
import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { ItemConfig } from '#data/items/ItemConfig';
import { SettingManager } from '#data/SettingManager';
import { click } from '#engine/headless/headless';
import { BOX } from '#local/features/baoJia/armourRows';
import { playGame } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, settle } from '../base/headless';
import { changeDigSetting, DigSetting } from '../godStone/digSettings';
import { GodStoneModule } from '../godStone/GodStoneModule';
import { playUntil } from '../godStone/headless';
import { MainUIModule } from '../mainUI/MainUIModule';
import { actionOf } from '../tips/view/itemActions';
import { BaoJiaModule } from './BaoJiaModule';
import { changeForgeSetting, ForgeSetting } from './forgeSettings';

test('the forge works beside the digging, and calls the player back by its button', { timeout: 120_000 }, async () => {
  const { player } = await playGame({ situations: ['baoJiaGod'] });
  const module = BaoJiaModule.getInstance();
  const screen = MainUIModule.getInstance().moduleUI!;
  const offer = module.forge.replacePanel;

  // The chosen situation has to put this box into the bag, or the test fails here.
  const box = BagData.getInstance().comBags.find(item => item?.tempId === BOX)!;
  actionOf(box)!.act(box);
  await playUntil(() => offer.onStage, 'the piece from the box');
  await settle();
  click(offer.comparison.btnReplace);
  await playUntil(() => !offer.onStage, 'the piece to be worn');

  // Set high, so that neither run stops for a piece before both have gone on for a while.
  changeForgeSetting(ForgeSetting.quality, 9);
  changeDigSetting(DigSetting.quality, 10);
  // Watches before the runs start, so that no call is missed.
  const spoils = vi.spyOn(GodStoneModule.getInstance().spoils, 'burst');
  module.onStartAutoActive();
  module.close();
  DispatchManager.dispatchEventN(ModuleCommand.AUTO_DIG_START);
  const { deeds } = player;
  await playUntil(() => deeds.total('BaojiaGet_S') >= 4 && deeds.total('StoneDig_S') >= 2, 'both to go on');
  expect([SettingManager.actQuickBJ, screen.imgTipBetterBj.visible]).toEqual([true, false]);
  const kinds = spoils.mock.calls
    .flatMap(([pieces]) => pieces)
    .map(({ tempId }) => ItemConfig.getInstance().itemVO(tempId)?.type);
  // As sets, so number and order do not matter. No piece of the forge may be among the spoils of
  // the digging, and there has to be at least one piece.
  expect(new Set(kinds)).toEqual(new Set([BagData.ROLE_EQUIP]));

  // Changed in the middle of the run, which has to take it into account.
  changeForgeSetting(ForgeSetting.quality, 1);
  await playUntil(() => screen.imgTipBetterBj.visible, 'a better piece');
  // The better piece ends the forge but not the digging.
  expect([SettingManager.autoActiveBJ, SettingManager.autoDig]).toEqual([false, true]);
  openWindow(FunctionUIConst.UI_BAO_JIA);
  // `onClickReplaceEquip` ignores a click while the comparison is unseen, so the window gets time
  // to show it.
  await settle(1000);
  click(offer.comparison.btnReplace);
  await settle();
  expect(screen.imgTipBetterBj.visible).toBe(false);
});
