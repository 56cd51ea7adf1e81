/*
 * Runs the notice queues and banners on simulated time in an entered world. The single instances
 * are fetched through `getInstance`, and each test reads rows, texts and positions after a
 * measured stretch of time.
 */
import { beforeEach, expect, test } from 'vitest';
import { passTime, until } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { startModules } from '#modules/base/headless';
import { ChatType } from '#tables/Enumerations';
import { LayerManager } from '#ui/layers/LayerManager';
import { ActivityNoticeQueue } from './ActivityNoticeQueue';
import type { Banner } from './Banner';
import { BroadcastNotice } from './BroadcastNotice';
import { FlowerNotice } from './FlowerNotice';
import { MiddleDownNotify } from './MiddleDownNotify';
import { VerticalNoticeQueue } from './VerticalNoticeQueue';

beforeEach(async () => {
  startModules();
  await enterWorld();
});

/** What a banner shows until it hides, with the whole seconds of each text. */
function watch(banner: Banner): [text: string, seconds: number][] {
  const shown = new Map<string, number>();
  // The text is sampled every 100 ms and the seconds are added up by text, so equal texts would
  // merge into one entry. Rounding removes the drift of adding 0.1.
  for (; banner.visible; passTime(100)) shown.set(banner.html.text, (shown.get(banner.html.text) ?? 0) + 0.1);
  return [...shown].map(([text, seconds]) => [text, Math.round(seconds)]);
}

test('news of activities push each other up, three at most, and all fade', async () => {
  const queue = ActivityNoticeQueue.getInstance();
  for (const text of '1234') queue.DDMessage(text, ChatType.MSG_ACT_SCROLL);
  passTime(1000);
  expect(queue.rows.shown.map(({ html }) => html.text)).toEqual(['2', '3', '4']);
  for (const [index, { y }] of queue.rows.shown.entries()) expect(Math.abs(y - (179 + 47 * index))).toBeLessThan(4);
  passTime(2500);
  expect(LayerManager.top.numChildren).toBe(0);

  queue.DDMessage('酒', ChatType.MSG_WINE_DRINK);
  await until(() => queue.rows.shown.length, 'the row');
  // This row has been used and faded before, so alpha 1 shows that it was reset. The height is
  // that of the other ground.
  expect(queue.rows.shown[0]).toMatchObject({ alpha: 1, height: 60, onStage: true });
});

test('a burst of announcements comes one by one, and none is lost', () => {
  const queue = VerticalNoticeQueue.getInstance();
  const seen = new Set<string>();
  for (const text of '123') queue.DDMessage(text);
  passTime(1000);
  // The three messages came within the starting delay, so they share one start.
  expect(queue.rows.shown).toHaveLength(1);
  for (const text of '45678') {
    queue.DDMessage(text);
    // 250 ms is longer than the starting delay of 200, so each message has time to start a row if
    // there is room.
    passTime(250);
    for (const { html } of queue.rows.shown) seen.add(html.text);
  }
  for (let i = 0; i < 100; i++, passTime(250)) for (const { html } of queue.rows.shown) seen.add(html.text);
  expect([[...seen].join(''), queue.onStage]).toEqual(['12345678', false]);
});

test('of the broadcasts that wait the five newest run, the newest first', () => {
  const banner = BroadcastNotice.getInstance();
  for (const text of '01234567') banner.DDMessage(text);
  // '0' starts at once. Of the seven that then wait, '1' and '2' are pushed out, and the rest are
  // taken from the end.
  expect(watch(banner).map(([text]) => text)).toEqual([...'076543']);
});

test('a broadcast runs below the notch, also when a phone that is turned has another', () => {
  const banner = BroadcastNotice.getInstance();
  for (const cutTop of [40, 10]) {
    LayerManager.cutTop = cutTop;
    banner.DDMessage('1');
    // The height is set anew at each run, so the second text follows the changed notch.
    expect(banner.y).toBe(cutTop + 90);
    watch(banner);
  }
});

test('a broadcast is as fast where frames are slow', () => {
  const banner = BroadcastNotice.getInstance();
  banner.DDMessage('1');
  passTime(6000, 100);
  // 6000 ms at 0.06 pixels take the text from 720 to 360, even in steps of 100 ms.
  expect(Math.round(banner.html.x / 10)).toBe(36);
});

test('flowers are told in order, and faster while others wait', () => {
  const banner = FlowerNotice.getInstance();
  for (const text of '123') banner.DDMessage(text);
  // '2' gets the short time because '3' still waits; '1' was shown before others had come.
  expect(watch(banner)).toEqual([
    ['1', 5],
    ['2', 3],
    ['3', 5],
  ]);
  banner.DDMessage('花'.repeat(50));
  passTime(1100);
  // The slide has ended after 1000 ms, with the text's end 10 pixels inside the room of 643.
  expect(banner.html.x + banner.html.textWidth).toBe(633);
});

test.each([BroadcastNotice, FlowerNotice])('the server can empty a banner, which then takes new texts', Class => {
  const banner = Class.getInstance();
  // The order to clear works from anywhere within a text and also ends the one being shown.
  for (const text of ['1', '2', '请@clear吧']) banner.DDMessage(text);
  expect(banner.visible).toBe(false);
  banner.DDMessage('3');
  expect(watch(banner).map(([text]) => text)).toEqual(['3']);
});

test('a warning takes the place of the one before, with its own time', () => {
  const warning = MiddleDownNotify.getInstance();
  for (const text of '12') {
    warning.DDMessage(text);
    passTime(4000);
  }
  // At 8000 ms the second warning is 4000 old and still stands, though the first one's 5000 are
  // long over.
  expect([warning.displayed, warning.text]).toEqual([true, '2']);
  passTime(1100);
  expect(warning.displayed).toBe(false);
});
