import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Shortfall } from '#data/bag/Shortfall';
import { GameParams } from '#launch/GameParams';
import { playGame } from '#local/headless';
import { TimeLimitPackType as Kind } from '#tables/Enumerations';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, plain, pressEach, settle } from '../base/headless';
import { enterOffer, jump, take } from '../offer/headless';
import { VictoryModule } from '../victory/VictoryModule';
import { LimitGiftModule } from './LimitGiftModule';

const gifts = () => LimitGiftModule.getInstance();
const panel = () => gifts().moduleUI!;

test('a shortage brings its pack once, the icon leads back, and a lost fight waits for its result to close', async () => {
  await playGame({ situations: ['limitGiftsDue'] });
  expect(gifts().icon?.onStage).toBeFalsy();
  Shortfall.offer(230204, { gift: Kind.HORSE_LEVEL_UP });
  await settle();
  expect([panel().onStage, Shortfall.offerGift(Kind.HORSE_LEVEL_UP)]).toEqual([true, false]);

  await pressEach(panel().btn_close, gifts().icon!);
  expect(await take(panel().btnBox)).toContain('230204 x18');
  for (const price of ['¥30', '¥68']) {
    expect(panel()._num1.text).toBe(price);
    await take(panel().btnBox);
  }
  expect([panel().onStage, gifts().icon!.onStage]).toEqual([false, false]);

  DispatchManager.dispatchEventN(ModuleCommand.OPEN_VICTORY, { showType: 2, functionId: 0 });
  await settle();
  expect([gifts().checkOpen(Kind.POWER), panel().onStage]).toEqual([false, false]);
  VictoryModule.getInstance().close();
  await settle();
  expect([panel().onStage, panel()._typeList.selectedItem?.type]).toEqual([true, Kind.POWER]);
});

test('prices show the discount, a tier that runs out goes, and the arrows follow the strip', async () => {
  const { player } = await enterOffer(LimitGiftModule, 0, ['limitGiftMany']);
  GameParams.discount = 0.8;
  openWindow(UI.UI_LIMIT_GIFT);
  await settle();
  expect([panel()._num1.text, plain(panel().txt_time)]).toEqual([
    '¥24',
    expect.stringMatching(/^00:0[01]:\d\d后消失$/),
  ]);
  await jump(player, 60_000);
  expect([panel()._priceList.array.map(tier => tier!.rmb), panel()._priceList.selectedItem?.rmb]).toEqual([
    [6, 68, 128, 328],
    68,
  ]);

  await pressEach(panel().btn_right);
  expect([panel().btn_left.visible, panel().btn_right.visible]).toEqual([true, false]);
});
