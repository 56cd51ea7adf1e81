/*
 * Raises notices through the global call and follows them on the stage, where they are the only
 * children, from the oldest to the newest. Places are measured from the bottom of the stage, so a
 * larger number is higher up. Each test starts the core and the manager anew.
 */
import { beforeEach, expect, test } from 'vitest';
import { notice1 } from '#core/globals';
import { startCore } from '#core/headless';
import { FrameManager } from '#core/schedule/FrameManager';
import { HtmlText, stage } from '#engine';
import { passTime, takeFaults } from '#engine/headless/headless';
import { FloatNoticeManager } from './FloatNoticeManager';

/** Text and place of each notice, from the oldest to the newest. */
const notices = () =>
  stage.children.map(item => {
    const text = item.children.find(child => child instanceof HtmlText)!;
    return [text.text, Math.round(stage.height - item.y)];
  });

beforeEach(() => {
  startCore();
  FloatNoticeManager.init();
});

test('notices rise to their places, rest and fade away, also while a lost link stops the game', () => {
  // The notices must not depend on the game's own frame loop, so it is stopped before the first
  // one appears.
  FrameManager.getInstance().stopFrameLoop();
  for (const text of ['一', '二', '三']) notice1(text);
  // All start at the same height; the older ones are then pushed up, to 37 apart.
  expect(notices().map(([, y]) => y)).toEqual([300, 300, 300]);
  passTime(700);
  expect(notices()).toEqual([
    ['一', 411],
    ['二', 374],
    ['三', 337],
  ]);
  const [oldest] = stage.children;
  passTime(2000);
  // The rise and the rest of 2000 ms are over by now, and the fade of 500 ms has begun.
  expect(oldest!.alpha).toBeLessThan(1);
  passTime(600);
  expect(stage.numChildren).toBe(0);
  notice1('四');
  // The item that faded out is used again, so its alpha must be back at 1.
  expect([stage.childAt(0) === oldest, oldest!.alpha, notices()]).toEqual([true, 1, [['四', 300]]]);
});

test('notices that follow each other quickly never overlap', () => {
  for (const text of '1234') {
    notice1(text);
    passTime(100);
    const lines = stage.children;
    // The slice drops the first line, so the index points to the line before: one that begins
    // above the lower edge of its forerunner overlaps it.
    expect(lines.slice(1).filter(({ y }, index) => y < lines[index]!.y + lines[index]!.height)).toEqual([]);
  }
});

test('a long refusal wraps, and the others make room for it', () => {
  // Forty characters of 23 make 920, more than the 690 that fit on one line.
  for (const text of ['一', '二'.repeat(40), '三']) notice1(text);
  passTime(700);
  const lines = stage.children;
  expect(lines.every(({ x, width }) => x >= 0 && x + width <= stage.width)).toBe(true);
  // The gap is 1 on both sides of the higher notice, so places follow from real heights.
  expect(lines.slice(1).map(({ y }, index) => y - lines[index]!.y - lines[index]!.height)).toEqual([1, 1]);
});

test('a seventh notice takes the place of the oldest', () => {
  for (const text of '1234567') notice1(text);
  passTime(700);
  expect(notices().map(([text]) => text)).toEqual([...'234567']);
});

test('the strip is as wide as its text, and text that is no markup shows as it is', () => {
  notice1('短');
  notice1('长'.repeat(30));
  notice1('攻击 <b');
  const [short, long, plain] = stage.children;
  // The short strip has the least width and is centred: (720 - 400) / 2 = 160. The long one is its
  // text plus 10 on either side.
  expect([short!.width, short!.x, long!.width]).toEqual([400, 160, 30 * 23 + 20]);
  // Broken markup is escaped and shown, and is also reported as one fault.
  expect([(plain!.childAt(1) as HtmlText).text, takeFaults().length]).toEqual(['攻击 &lt;b', 1]);
});
