/*
 * Checks the server clock, the counting of days and the wording of durations and dates. The clock
 * is static state that the tests set through TimeUtil, with the headless engine moving time. Many
 * expected texts are catalogue templates filled with the parts of a time, so the catalogue has to
 * be filled first.
 */
import { beforeEach, expect, test } from 'vitest';
import { getTimer } from '#core/globals';
import { startCore } from '#core/headless';
import { passTime, setWallClock } from '#engine/headless/headless';
import { languageRows } from '#local/content/language';
import { core } from '#local/features/core';
import { LanguageManager } from './LanguageManager';
import { TimeUtil } from './TimeUtil';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

beforeEach(() => {
  startCore();
  // Without these rows the lookups would give bare numbers, since the built-in texts hold none of
  // the time templates.
  LanguageManager.langParseJson(languageRows(core.texts!));
});

test("goes on from the server's time, which is the device's until it is known", () => {
  setWallClock(MINUTE);
  expect(TimeUtil.getServerTime()).toBe(Math.floor(getTimer() / 1000));
  TimeUtil.setServerTime(600);
  // Once the server's time is set, it follows the steady clock, so moving the wall clock back a
  // day changes nothing: 600 + 2500 = 3100 ms.
  setWallClock(-DAY);
  passTime(2500);
  expect(TimeUtil.getMilliseconds()).toBe(3100);
  expect(TimeUtil.getServerTime()).toBe(3);
});

// Midnights are compared and the quotient rounded, so a clock change of an hour does not shift the
// count: 5 March to 5 July is 122 days, plus 1 for the opening day. A moment before the opening
// still counts as day 1.
test.each([
  ['2026-03-05T20:00', '2026-03-05T23:59', 1],
  ['2026-03-05T20:00', '2026-03-06T00:00', 2],
  ['2026-03-05T20:00', '2026-03-01T00:00', 1],
  // In between the clocks have gone forward, or back.
  ['2026-03-05T20:00', '2026-07-05T00:30', 123],
  ['2026-07-05T20:00', '2026-11-05T23:30', 124],
])('a server that was opened on %s is at %s in its day %i', (opened, now, day) => {
  TimeUtil.setStartServerTime(Date.parse(opened) / 1000);
  TimeUtil.setServerTime(Date.parse(now));
  expect(TimeUtil.getOpenServerDay()).toBe(day);
});

test('a time is a moment or a duration', () => {
  const now = TimeUtil.getServerTime();
  expect([600, now + 600, now - 5].map(TimeUtil.getRemainTime)).toEqual([600, 600, 0]);
  expect(TimeUtil.getExpireTime(600) - getTimer()).toBe(600_000);
});

/**
 * One day, one hour, one minute and one second, so each part is 1 and a dropped or folded part
 * shows at once.
 */
const LONG = 25 * 3600 + 61;

test.each([
  ['getTime0', LONG, '25:01:01'],
  ['getTime2', LONG, '01:01:01'],
  ['getTime3', LONG, '1天1小时1分1秒'],
  ['getTime3', 61, '1分1秒'],
  ['getTime4', 86405, '1天5秒'],
  ['getTime4', 0, '0秒'],
  ['getTime5', -3, '00:00'],
  ['getTime6', 86405, '1天'],
  ['getTime6', LONG, '1天1小时'],
  ['getTime6', 3700, '1小时1分钟'],
  ['getTime6', 59, '不足1分钟'],
  ['getTime7', 61_027, '01:01:27'],
  ['getTime9', LONG, '1天01:01:01'],
  ['getTime10', 59, '1分'],
  ['getTime10', LONG, '1天1时1分'],
  ['getTime11', LONG, '剩余1天'],
  ['getTime11', 3661, '1:01:01'],
  ['getTime12', 3661, '1小时1分'],
  ['getTime13', LONG, '1天1:01:01'],
  ['getTime21', 3661, '01小时01分01秒'],
  ['getTime22', 5, '5秒'],
  ['getTime23', 3700, '1小时'],
  ['getTime24', 90, '1分'],
] as const)('%s of %i is %s', (name, time, text) => {
  expect(TimeUtil[name](time)).toBe(text);
});

test('writes dates in the time zone of the player', () => {
  // Months count from 0, so 1 is February. Local parts make the expected texts hold in any time
  // zone.
  const moment = new Date(2026, 1, 3, 9, 5, 7).getTime();
  expect([
    TimeUtil.transDate(moment),
    TimeUtil.transData3(moment),
    TimeUtil.transData6(moment),
    TimeUtil.mindeDate(moment / 1000),
  ]).toEqual(['2026年2月3日 09:05', '02-03 09:05', '2026-2-3 09:05:07', '2月3日 09:05']);
});

// Gaps are cut to whole units, so a millisecond short of a day is 23 hours. A moment in the future
// reads as 365 days ago.
test.each([
  [0, '刚刚'],
  [59 * MINUTE, '59分钟前'],
  [DAY - 1, '23小时前'],
  [DAY, '1天前'],
  [2 * DAY, '2天前'],
  [3 * DAY, '3天前'],
  [-2 * MINUTE, '365天前'],
])('%i ms ago is %s', (gap, text) => {
  expect(TimeUtil.getRelativeTiem(9 * DAY, 9 * DAY - gap)).toBe(text);
});
