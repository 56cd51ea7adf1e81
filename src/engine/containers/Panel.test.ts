/*
 * Drives panels through pointer and wheel events and checks where their vertical bars end up. Each
 * case builds a panel and its content with panelOf, opens it, then reads the bar right after an
 * input or after passTime has let the motion run. The order inside a case matters, since later
 * steps start from the position, listeners and switches that earlier ones left.
 */
import { expect, test } from 'vitest';
import { Box, Button, HtmlText, Panel, type Rect, raisePointer } from '#engine';
import { click, drag, nodeAt, open, passTime, point } from '../headless/headless';

/**
 * The bar's range stays 0 until a skin is set, so the assignment is what makes the panel scroll at
 * all.
 */
function panelOf(height: number, contentHeight: number) {
  const panel = new Panel();
  panel.size(100, height);
  panel.vScrollBarSkin = '';
  const content = panel.addChild(new Box().size(100, contentHeight));
  return { panel, content, bar: panel.vScrollBar };
}

test('a panel scrolls within the range of its children, which is right at once', () => {
  const { panel, content, bar } = panelOf(200, 500);
  open(panel);
  const seen: Rect[] = [];
  panel.scrollHandler = rect => seen.push(rect);
  content.height = 600;
  panel.scrollTo(0, 1000);
  expect([bar.value, bar.max, content.toStage({ x: 0, y: 0 }).y]).toEqual([400, 400, -400]);
  expect(seen).toEqual([{ x: 0, y: 400, width: 100, height: 200 }]);
  // The range shrinks to 300 - 200 = 100. The value is clamped on reading and is right at once,
  // while the content itself is moved only as time passes.
  content.height = 300;
  expect(bar.value).toBe(100);
  passTime();
  expect(content.toStage({ x: 0, y: 0 }).y).toBe(-100);
  // The way eases out: halfway in time, 100 * (1 - 0.75) = 25 is still left.
  panel.scrollTo(0, 0, 200);
  passTime(100);
  expect(bar.value).toBeGreaterThan(0);
  passTime(150);
  expect(bar.value).toBe(0);
  expect([panel.numChildren, panel.childAt(0), nodeAt(50, 250)?.name]).toEqual([1, content, 'stage']);
  panel.removeChildren();
  expect([panel.numChildren, bar.max]).toEqual([0, 0]);
});

test('dragging scrolls, runs on, springs back, and clicks nothing', () => {
  const { panel, bar } = panelOf(200, 2000);
  const button = panel.addChild(new Button().size(100, 150));
  const clicks: string[] = [];
  button.clickHandler = () => clicks.push('click');
  open(panel);
  // The way the pointer goes before the drag begins is not scrolled, hence less than 100.
  drag(button, 0, -100);
  const released = bar.value;
  expect(released).toBeGreaterThan(80);
  passTime(1000);
  expect(bar.value).toBeGreaterThan(released + 50);
  bar.value = 0;
  click(button);
  expect(clicks).toEqual(['click']);

  // The first 15 pixels begin the drag at 65. The next 100 pull past the start, where only 0.4 of
  // the way counts: offset -40, while the value stays 0.
  point('pointerdown', 50, 50);
  point('pointermove', 50, 65);
  point('pointermove', 50, 165);
  expect([bar.value, bar.offset]).toEqual([0, -40]);
  point('pointerup', 50, 165);
  passTime(1000);
  expect(bar.offset).toBe(0);

  // The browser was busy and hands over what it has heard at once.
  point('pointerdown', 50, 100);
  // The drag begins at 85, so 85 - 30 = 55 is scrolled. Moves less than 10 ms apart leave the
  // speed at 0, so nothing runs on.
  for (const y of [85, 70, 30]) point('pointermove', 50, y);
  point('pointerup', 50, 30);
  passTime(1000);
  expect(bar.value).toBe(55);
  bar.value = 0;

  bar.elastic = bar.inertia = false;
  drag(button, 0, 100);
  expect(bar.offset).toBe(0);
  drag(button, 0, -50);
  const still = bar.value;
  passTime(500);
  expect(bar.value).toBe(still);
  // No bar takes the short drag now, so it ends as the second click.
  bar.touchEnabled = bar.wheelEnabled = false;
  drag(button, 0, -20);
  raisePointer('wheel', button, { delta: 10 });
  expect([bar.value, clicks.length]).toEqual([still, 2]);
});

test('the innermost panel that can move scrolls, and may hand the drag over', () => {
  const outer = panelOf(200, 1000);
  const inner = panelOf(150, 300);
  outer.panel.addChild(inner.panel);
  open(outer.panel);
  raisePointer('wheel', inner.content, { delta: 100 });
  expect([inner.bar.value, outer.bar.value]).toEqual([100, 0]);
  inner.bar.value = inner.bar.max;
  drag(inner.panel, 0, -60);
  expect([inner.bar.value, outer.bar.value > 0]).toEqual([150, true]);
  outer.panel.stopScroll();
  outer.bar.value = 0;
  inner.bar.value = 100;
  // Switching the bar off at its end makes the press drop it in mid-drag and choose the outer bar
  // from the pointer's last place.
  inner.bar.on('change', inner, () => {
    inner.bar.touchEnabled = inner.bar.value < inner.bar.max;
  });
  drag(inner.panel, 0, -120);
  expect([inner.bar.value, outer.bar.value > 0]).toEqual([150, true]);
});

test('a text that is too long for its place is read to its end before the panel around it scrolls', () => {
  const { panel, content, bar } = panelOf(200, 600);
  bar.inertia = false;
  const text = content.addChild(new HtmlText().size(100, 60));
  Object.assign(text, { fontSize: 20, wordWrap: true, text: '<a href="x">一二三四五六七八</a>'.repeat(3) });
  // A drag that begins on a link must not count as a click on it.
  text.on('link', text, () => expect.unreachable());
  open(panel);
  drag(text, 0, -60);
  const end = text.scrollTop;
  expect(end).toBeGreaterThan(0);
  expect(bar.value).toBe(0);
  drag(text, 0, -40);
  expect([text.scrollTop, bar.value > 0]).toEqual([end, true]);
  bar.touchEnabled = false;
  bar.value = 0;
  drag(text, 0, -60);
  expect(bar.value).toBe(0);
});
