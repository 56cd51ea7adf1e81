import { beforeEach, expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { DAY } from '#local/Clock';
import { enterWorld, push } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { DailySignModule } from './DailySignModule';

const view = () => DailySignModule.getInstance().moduleUI!;

async function open(): Promise<void> {
  openWindow(FunctionUIConst.UI_SEVEN_DAY_LOGIN);
  await settle();
}

beforeEach(startModules);

test('each owed day is signed and paid once, also when the window is closed at once', async () => {
  const { player } = await enterWorld(DailySignModule);
  await open();
  click(view().btn_sign);
  click(view().btn_sign);
  DailySignModule.getInstance().close();
  await settle();
  expect(await takeRewards()).toEqual(['230103 x2']);

  await open();
  expect(view().txt_state.text).toBe('第4天待签到');
  click(view().btn_sign);
  await settle();
  expect((await takeRewards()).sort()).toEqual(['230102 x30', '240004 x50']);
  expect([view().txt_state.text, view().btn_sign.visible]).toEqual(['第4天', false]);

  DailySignModule.getInstance().close();
  player.clock.advance(DAY);
  await settle(2000);
  await open();
  expect(view().txt_state.text).toBe('第5天待签到');
});

test('an answer that comes twice signs one day', async () => {
  const { player } = await enterWorld(DailySignModule);
  await open();
  click(view().btn_sign);
  await takeRewards();
  await push(player, 'Sign_C', { day: 4 });
  expect([view().txt_state.text, view().btn_sign.visible]).toEqual(['第4天待签到', true]);
});
