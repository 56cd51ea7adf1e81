import { beforeEach, expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { DAY } from '#local/Clock';
import { enterWorld, loseSession, playGame, push } from '#local/headless';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { DailySignModule } from './DailySignModule';

/** What the third sign-in pays. */
const REWARD = 230103;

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

test.each(['Sign_S', 'Sign_C', 'Reward_S'])(
  'who loses the link at %s asks for his pay once when he looks again',
  async lost => {
    const { world, player } = await playGame();
    const { link } = world.game;
    const before = bagOf(player).balanceOf(REWARD);
    await open();
    // What is answered or asked from then on is lost.
    link.onRequest = name => name === lost && link.drop();
    Connection.getInstance().addSocketListener(Cmd.Sign_C, () => lost === 'Sign_C' && link.drop(), link);
    click(view().btn_sign);
    await until(() => !Connection.getInstance().connected, 'the end of the link');
    const asked: string[] = [];
    link.onRequest = name => asked.push(name);
    await loseSession(world);
    player.clock.advance(DAY);
    for (let visit = 0; visit < 2; visit++) {
      await open();
      DailySignModule.getInstance().close();
    }
    const claims = asked.filter(name => name === 'Reward_S');
    expect([bagOf(player).balanceOf(REWARD) - before, claims.length]).toEqual([2, 1]);
  },
);

test('an answer that comes twice signs one day', async () => {
  const { player } = await enterWorld(DailySignModule);
  await open();
  click(view().btn_sign);
  await takeRewards();
  await push(player, 'Sign_C', { day: 4 });
  expect([view().txt_state.text, view().btn_sign.visible]).toEqual(['第4天待签到', true]);
});
