/*
 * Opens tooltips by clicks and by stage events and checks their place, their stacking and what
 * closes them. setUp gives a control with a tooltip, a box beside it to click elsewhere, and the
 * manager that holds the tips as children.
 */
import { expect, test } from 'vitest';
import { Box, Handler, stage, TIP_CLICKED, TIP_SHOWN, type TipPosition, TooltipManager, View } from '#engine';
import { click, open, passTime } from '../headless/headless';

class ItemTip extends View {
  drawnIn = -1;
  protected override onData(): void {
    // The parent is read while the data is set, so the tip must already be on the manager by then.
    this.drawnIn = (this.parent as TooltipManager).tipState;
    this.size(200, this.dataSource as number);
  }
}

function setUp(x: number, y: number, position?: TipPosition) {
  const control = open(new Box().size(50, 50).move(x, y));
  const beside = open(new Box().size(50, 50).move(600, 1200));
  const tips = open(new TooltipManager());
  // The same handler serves repeated clicks and a second control, so it has to outlast its first
  // run.
  control.tooltip = new Handler(null, () => tips.showToolTip(100, ItemTip, position), [], false);
  return { control, beside, tips };
}

test('a click opens the tooltip of a control, which stays inside the stage when it grows', () => {
  const { control, beside, tips } = setUp(10, 300);
  click(control);
  const tip = tips.currTip as ItemTip;
  // Centred over the control, x would be 35 - 100 = -65, which is moved to 0; y is 300 - 100 =
  // 200.
  expect([tip.x, tip.y, tip.drawnIn]).toEqual([0, 200, TIP_CLICKED]);
  tip.height = 250;
  passTime();
  expect(tip.y).toBe(50);
  click(tip);
  expect(tip.onStage).toBe(true);
  click(beside);
  expect([tip.onStage, tips.currTip]).toEqual([false, null]);
  click(control);
  expect(tips.currTip).toBe(tip);
  // Leaving the stage and returning before time passes keeps the tip; staying away closes it.
  control.removeSelf();
  stage.addChild(control);
  passTime();
  expect(tips.currTip).toBe(tip);
  control.removeSelf();
  passTime();
  expect(tips.currTip).toBe(null);
  beside.tooltip = '<span color="#fff">text</span><br/>';
  click(beside);
  expect(tips.currTip!.width).toBeGreaterThan(20);
});

test('what is on a tooltip may have one too, which lies above and goes first', () => {
  const { control, beside, tips } = setUp(400, 600);
  click(control);
  const below = tips.currTip!;
  const inner = below.addChild(new Box().size(50, 50));
  // The handler is shared, yet a second tip is made because the first is still open. Its x is 325
  // + 25 - 100 = 250.
  inner.tooltip = control.tooltip;
  click(inner);
  const above = tips.currTip!;
  expect([below.onStage, above !== below, above.x]).toEqual([true, true, 250]);
  click(below);
  expect([above.onStage, tips.currTip]).toEqual([false, below]);
  click(inner);
  click(beside);
  expect([tips.numChildren, tips.currTip]).toEqual([0, null]);
});

test('named positions stand beside the control', () => {
  const { control, tips } = setUp(400, 300, 'middleLeft');
  click(control);
  // Left of the control: x is 400 - 200, and y centres the tip at 325 - 50 = 275.
  expect([tips.currTip!.x, tips.currTip!.y]).toEqual([200, 275]);
});

test('the stage opens and closes tooltips for the program', () => {
  const { control, beside, tips } = setUp(10, 300);
  const request = control.tooltip;
  stage.raise('showTip', request, null, false);
  expect((tips.currTip as ItemTip).drawnIn).toBe(TIP_SHOWN);
  // A hide that names another control leaves the tip open; the one with the original request
  // closes it.
  stage.raise('hideTip', null, beside);
  expect(tips.currTip).not.toBe(null);
  stage.raise('hideTip', request);
  expect(tips.currTip).toBe(null);
});
