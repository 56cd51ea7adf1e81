/*
 * Checks the chat of a lively world by recording what the player is sent. The helper listen joins
 * a world and returns news, which hands out the chat lines since its last call, so each test reads
 * them in stages.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { MINUTE } from '#local/Clock';
import { joinWorld } from '#local/headless';
import { type Chat_C, ChatType } from '#proto';
import { chat } from './chat';
import { announceFind, SMALL_TALK } from './talk';

beforeEach(startCore);

/** A role in a lively world, and the lines that it has got since the last look. */
async function listen() {
  const { world, player } = await joinWorld();
  // Must be set before greet, which otherwise returns at once and starts no timer.
  world.game.isLively = true;
  const { calls } = vi.spyOn(player, 'send').mock;
  // Splicing empties the spy's own list of calls, so no line is seen twice.
  const news = () => calls.splice(0).flatMap(([name, line]) => (name === 'Chat_C' ? [line as Chat_C] : []));
  return { world, player, news };
}

test('after the first lines somebody speaks each minute, and now and then a find is announced', async () => {
  const { world, player, news } = await listen();
  chat.greet!(player);
  // This also drains the greeting, leaving only timed lines for the minutes below.
  expect(news().some(({ card }) => card?.type)).toBe(true);

  const minutes = Array.from({ length: 5 }, () => {
    player.clock.advance(MINUTE);
    world.game.tick();
    return news();
  });
  const { WORLD, MSG_MIDDLE_SCROLL } = ChatType;
  expect(minutes.map(lines => lines.map(({ channelType }) => channelType))).toEqual([
    [WORLD],
    [WORLD],
    [WORLD],
    [WORLD],
    [WORLD, MSG_MIDDLE_SCROLL],
  ]);
  // Takes just the first line of each minute, since the fifth also brings the announcement.
  for (const [line] of minutes) expect(SMALL_TALK).toContain(line!.message);
});

test("a finder's name is neither markup nor an order to the banner", async () => {
  const { player, news } = await listen();
  player.role.nickName = '<u>@clear';
  announceFind(player, 10501);
  const [find] = news();
  expect(find!.message).toContain('&#60;u&#62;&#64;clear');
});
