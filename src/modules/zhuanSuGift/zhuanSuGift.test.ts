/*
 * Plays the hero gift in a headless game, from the event that offers it to the last purchase. The
 * tests enter the game, cause an offer by playing or by calling offerHeroGift, and then read the
 * panel and icon of the module. They settle after opening windows or sending events, before they
 * look at the result.
 */
import { expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { rosterOf } from '#local/features/pets/roster';
import { playGame } from '#local/headless';
import { XiaKeGiftPackType } from '#tables/Enumerations';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, plain, settle, takeRewards } from '../base/headless';
import { TurnbaseFightModule } from '../fight/TurnbaseFightModule';
import { enterWithHeroes, press } from '../pet/headless';
import { PetCallModule } from '../pet/PetCallModule';
import { PetModule } from '../pet/PetModule';
import { PetUpgradeModule } from '../pet/PetUpgradeModule';
import { offerHeroGift } from './offerHeroGift';
import { ZhuanSuGiftModule } from './ZhuanSuGiftModule';

const gifts = () => ZhuanSuGiftModule.getInstance();
/**
 * Only for use once the panel has been opened; the fight test reads moduleUI itself, because there
 * it may not exist yet.
 */
const panel = () => gifts().moduleUI!;

test('the first level opens the gift, its icon leads back, and both go with the last purchase', async () => {
  const { player } = await playGame();
  // Passes both when there is no icon yet and when it is off the stage.
  expect(gifts().icon?.onStage).toBeFalsy();
  openWindow(UI.UI_PET);
  await settle();
  await press(PetModule.getInstance().moduleUI!.slots[0]!.view);
  await press(PetUpgradeModule.getInstance().petUpgrade!.btnUpgrade);
  expect([LayerManager.subPanel.uiList, gifts().checkOpen(XiaKeGiftPackType.PET_LEVEL_UP_XK)]).toEqual([
    [panel()],
    false,
  ]);

  await press(panel().btn_close);
  // Either hour will do, so a count that slips from 02:00 to 01:59 does not fail the test.
  expect([plain(gifts().icon!.txt_time), gifts().icon!.head.skin]).toEqual([
    expect.stringMatching(/^0[12]:/),
    'res/head/circle_1201003.png',
  ]);
  await press(gifts().icon!);
  // Each purchase moves the panel on to the next price, while the limit reads 1/1 again.
  for (const price of ['¥6', '¥30', '¥68']) {
    expect([panel().txt_price.text, panel().txt_limit.text]).toEqual([price, '限购:1/1']);
    await press(panel().btnBox);
    await takeRewards();
  }
  const twins = rosterOf(player).heroes.filter(({ tid }) => tid === 104);
  expect([panel().onStage, gifts().icon!.onStage, twins.length]).toEqual([false, false, 6]);
  expect(gifts().checkOpen(XiaKeGiftPackType.GET_PET_XK)).toBe(true);
});

test('the gift of a recruit waits for the popup to close, and none comes where paying is hidden', async () => {
  const { player } = await enterWithHeroes([], { gifts: true });
  // Hides paying for this one offer only. Hero 101 must leave no trace: nothing is triggered, and
  // the panel later selects 103.
  GlobalFlags.wxiosHide = true;
  offerHeroGift(XiaKeGiftPackType.GET_PET_XK, 101);
  GlobalFlags.wxiosHide = false;
  openWindow(UI.UI_PET_CALL);
  await settle(1000);
  await press(PetCallModule.getInstance().moduleUI!.btnCall);
  expect(player.deeds.total('XiaKeGiftTrigger_S')).toBe(0);
  await press(PetCallModule.getInstance().success!);
  expect([panel().onStage, panel()._typeList.selectedItem?.XiaKeId]).toEqual([true, 103]);
});

test('a gift that is offered during a fight waits for its end, also while the player watches it again', async () => {
  await enterWithHeroes([], { gifts: true });
  // Pretends that a fight is on until the mock is restored.
  const fight = vi.spyOn(TurnbaseFightModule.getInstance(), 'isPop', 'get').mockReturnValue(true);
  offerHeroGift(XiaKeGiftPackType.GET_PET_XK, 103);
  await settle();
  // The same event is sent twice. The first comes while the fight is still on, as after a replay,
  // and must open nothing.
  for (const isOver of [false, true]) {
    if (isOver) fight.mockRestore();
    DispatchManager.dispatchEvent(ModuleCommand.FIGHT_RESULT_CLOSED);
    await settle();
    expect(!!gifts().moduleUI?.onStage).toBe(isOver);
  }
});

test('a pack that is bought out goes; one that has ended is asked about only now and then', async () => {
  const { player } = await enterWithHeroes(['zhuanSuGiftMany']);
  openWindow(UI.UI_XIA_KE_GIFT);
  await settle();
  const { _typeList: packs, btn_left, btn_right } = panel();
  await press(btn_right);
  expect([packs.scrollBar.value, btn_left.visible]).toEqual([104, true]);
  // In this order: scroll back, select the second pack, buy it.
  await press(btn_left, packs.cellAt(1)!, panel().btnBox);
  await takeRewards();
  await settle(200);
  // The next pack moves up into index 1, which stays selected, and it has already ended.
  expect([packs.array.length, plain(packs.cellAt(1)!.txt_time), packs.selectedIndex]).toEqual([3, '已结束', 1]);

  // Opening the window may have asked already, so only the difference counts: one more request in
  // 6000, not one at each tick.
  const asked = player.deeds.total('XiaKeGiftMain_S');
  await settle(6000);
  expect(player.deeds.total('XiaKeGiftMain_S')).toBe(asked + 1);
});
