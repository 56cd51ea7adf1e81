/*
 * Drives the window layers through a simulated stage: windows are put on layers, time is passed,
 * and clicks are raised on masks or sent as pointer events. LayerManager holds its layers
 * statically, so they are reset and made anew before each test. The expectations cover the order
 * and size of layers, where a mask stands, and which window a click or a close call takes off.
 * Most tests follow one stage through several steps, so a later expectation builds on what earlier
 * steps left behind.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { GameEvent } from '#core/schedule/GameEvent';
import { Box, ComboBox, clock, Dialog, type DisplayNode, stage } from '#engine';
import { click, passTime, point } from '#engine/headless/headless';
import { FullScreenAdapter } from './FullScreenAdapter';
import { LayerManager } from './LayerManager';

/**
 * How long a test waits after putting a window up before a click beside it may close it. A click
 * after 250 ms is still ignored below.
 */
const COMING_UP_MS = 300;

/**
 * Gives the window a size smaller than the stage, so that the mask stays reachable around it.
 */
function put(layer: DisplayNode, isModal = false): Dialog {
  const window = layer.addChild(new Dialog());
  window.size(300, 200);
  window.isModal = isModal;
  return window;
}

// The core has to run first, and the reset has to come before the layers are made, since they are
// shared by all tests here.
beforeEach(() => {
  startCore();
  LayerManager.reset();
  LayerManager.createLayers();
});

test('the layers stand in order and follow the stage, free of the cut-outs', () => {
  expect(stage.children.map(({ name }) => name).join()).toBe(
    'myfix,myFly,myPlot,mypanel,mySubPanel,mySinglePanel,singleSuper,mydialog,myprompt,mytop,mytips,weather1',
  );
  // The bands shorten only the fix layer: 1500 - 60 - 40 leaves 1400, starting at 60. The panel
  // layer still spans the full 1500.
  LayerManager.setBands({ cutTop: 60, cutBottom: 40 });
  stage.resize(720, 1500);
  const { fix, panel } = LayerManager;
  expect([fix.y, fix.height, fix.width, panel.y, panel.height]).toEqual([60, 1400, 720, 0, 1500]);
});

test('a mask layer shows while it holds a window, with the mask below the topmost', () => {
  const { subPanel } = LayerManager;
  const news: string[] = [];
  // The name is read while the window is being added, so both first entries are a bare "+":
  // "first" gets its name only afterwards.
  subPanel.on(GameEvent.CHILDREN_ADDED, news, (window: DisplayNode) => news.push(`+${window.name}`));
  subPanel.on(GameEvent.CHILDREN_REMOVED, news, (window: DisplayNode) => news.push(`-${window.name}`));
  expect(subPanel.visible).toBe(false);
  const [first, second] = [put(subPanel), put(subPanel)];
  first.name = 'first';
  expect(subPanel.children).toEqual([first, subPanel.maskLayer, second]);
  // Adding a window again raises it to the top and is told as a further addition, without a
  // removal. The mask moves along, to index 1 of 3.
  subPanel.addChild(first);
  expect(subPanel.children).toEqual([second, subPanel.maskLayer, first]);
  passTime(COMING_UP_MS);
  // A real press at the edge of the stage, which reaches the mask beside the window and closes the
  // topmost one, "first".
  point('pointerdown', 10, 10);
  point('pointerup', 10, 10);
  expect(subPanel.uiList).toEqual([second]);
  // Moving a window to another parent counts as taking it off: the removal is told, and the layer
  // hides because only its mask is left.
  new Box().addChild(second);
  expect([subPanel.visible, subPanel.children]).toEqual([false, [subPanel.maskLayer]]);
  expect(news).toEqual(['+', '+', '+first', '-first', '-']);

  subPanel.setVisible(false);
  put(subPanel);
  expect(subPanel.visible).toBe(false);
  subPanel.setVisible(true);
  expect(subPanel.visible).toBe(true);
  // The mask survives even the removal of all children, hence one child in an empty layer.
  subPanel.removeChildren();
  expect([subPanel.visible, subPanel.numChildren]).toEqual([false, 1]);
});

test('a tap that was meant for what a window has covered does not close it', () => {
  LayerManager.stage.addChild(LayerManager.maskLayer);
  for (const [layer, mask] of [
    [LayerManager.subPanel, LayerManager.subPanel.maskLayer],
    [LayerManager.panel, LayerManager.maskLayer],
  ] as const) {
    // After 250 ms the window still counts as new. Then the clock alone jumps by 300 ms, as in one
    // slow frame, and that must not make it old either. Only when 100 ms more have really passed
    // does the same click close it.
    const window = put(layer);
    passTime(COMING_UP_MS - 50);
    mask.raise('click');
    expect(window.onStage).toBe(true);
    // The argument is worked out through the spy, which still calls the real clock, so the mocked
    // time is fixed at now plus 300.
    const slowFrame = vi.spyOn(clock, 'steady').mockReturnValue(clock.steady() + COMING_UP_MS);
    mask.raise('click');
    expect(window.onStage).toBe(true);
    slowFrame.mockRestore();
    passTime(100);
    mask.raise('click');
    expect(window.onStage).toBe(false);
  }
});

test('a click on the page beside the stage is one beside the topmost window, and no press for anything else', () => {
  const { fix, subPanel, singleSuper } = LayerManager;
  const clicked = vi.fn();
  fix.addChild(new Box().size(720, 1280)).on('click', clicked, clicked);
  // Waits first, so that a window that stays open does so for another reason than being new.
  const clickBeside = () => {
    passTime(COMING_UP_MS);
    stage.raise('clickBeside');
  };
  // An open list takes the click for itself and folds up, while the box on the fix layer hears
  // nothing.
  const choice = fix.addChild(Object.assign(new ComboBox(), { labels: 'a,b' }));
  choice.open();
  clickBeside();
  expect(choice.isOpen).toBe(false);
  const window = put(subPanel);
  // A view on a higher layer fills the stage, so the window below is not the topmost thing and
  // stays. Once the view is gone, the same click closes it.
  const fight = singleSuper.addChild(new Box().size(720, 1280)).on('click', clicked, clicked);
  clickBeside();
  expect(window.onStage).toBe(true);
  fight.removeSelf();
  clickBeside();
  expect([window.onStage, clicked.mock.calls.length]).toEqual([false, 0]);

  // The chain ends at the inner box, not at the window. Here the window fills the stage and leaves
  // no mask beside it, but a child named "close" covers it, and the click beside closes the window
  // through that.
  const ground = Object.assign(put(subPanel).size(720, 1280).addChild(new Box()), { name: 'close' }).size(720, 1280);
  clickBeside();
  expect(ground.onStage).toBe(false);
});

test('a click on the mask lets the window decide how it closes', () => {
  const window = put(LayerManager.dialog);
  const closed: string[] = [];
  // With its own close handler the window is only told "close" and stays on the stage; taking it
  // off is then up to the handler.
  window.closeHandler = name => closed.push(name);
  passTime(COMING_UP_MS);
  LayerManager.dialog.maskLayer.raise('click');
  expect([closed, window.onStage]).toEqual([['close'], true]);
  // The mask keeps presses from what lies below, so the click helper reports that something else
  // was hit.
  expect(() => click(LayerManager.fix)).toThrow('is hit instead');
});

test('the topmost window closes first, unless it or an alert forbids it', () => {
  const { panel, subPanel, singlePanel, singleSuper, prompt, top } = LayerManager;
  expect([LayerManager.hasOpenPanel(), LayerManager.removeWindowLayerTopHandler()]).toEqual([false, false]);
  const windows = [panel, subPanel, singlePanel, singleSuper, prompt].map(layer => put(layer));
  const shown = () => windows.filter(({ onStage }) => onStage).length;
  const alert = put(top, true);
  // The modal alert holds everything back: the call returns true, yet all five windows stay.
  expect([LayerManager.removeWindowLayerTopHandler(), shown()]).toEqual([true, 5]);
  alert.removeSelf();
  expect([LayerManager.removeWindowLayerTopHandler(), shown()]).toEqual([true, 4]);
  // A handler that returns false vetoes the closing. Without it, the next call takes the count
  // from 4 to 2 at once.
  LayerManager.singleSuperCloseHandler = () => false;
  expect([LayerManager.removeWindowLayerTopHandler(), shown()]).toEqual([false, 4]);
  LayerManager.singleSuperCloseHandler = null;
  expect([LayerManager.removeWindowLayerTopHandler(), shown()]).toEqual([true, 2]);
  // A modal window on the second layer stops the single close, but not the call that removes all
  // windows.
  windows[1]!.isModal = true;
  expect([LayerManager.removeWindowLayerTopHandler(), shown()]).toEqual([false, 2]);
  LayerManager.removeAllWindowLayerHandler();
  expect(shown()).toBe(0);
});

test('one window can close those of the other layers, or hide their layers', () => {
  const { panel, subPanel, singlePanel, dialog, top } = LayerManager;
  const [window, other, reward, question] = [panel, subPanel, singlePanel, dialog].map(layer => put(layer));
  const inside = window!.addChild(new Box());
  expect(LayerManager.getParentLayer(inside)).toBe(panel);
  LayerManager.onlyShowSingleSuper = true;
  expect([panel, subPanel, top].map(({ visible }) => visible)).toEqual([false, false, false]);
  LayerManager.onlyShowSingleSuper = false;
  expect([panel, subPanel, top].map(({ visible }) => visible)).toEqual([true, true, true]);
  const circle = top.addChild(new Box());
  // A node inside a window is enough to name the window to keep. Windows on the sub panel and
  // dialog layers go, while those on the single panel and top layers stay.
  LayerManager.closeOtherPanel(inside);
  expect(circle.onStage).toBe(true);
  expect([window, other, reward, question].map(one => one!.onStage)).toEqual([true, false, true, false]);
});

test('the screen is darkened but for one part, for a while', () => {
  LayerManager.showMaskRect({ x: 10, y: 10, width: 50, height: 50 }, 1000);
  // The second call replaces the first darkening instead of adding to it, so there is still one
  // child.
  LayerManager.showMaskRect({ x: 90, y: 10, width: 50, height: 50 }, 1000);
  expect(LayerManager.fix.numChildren).toBe(1);
  passTime(1200);
  expect(LayerManager.fix.numChildren).toBe(0);
});

test('a full-screen view keeps to the height that it is made for', () => {
  const view = Object.assign(new Dialog(), { boxTop: new Box() });
  view.addChild(view.boxTop);
  new FullScreenAdapter(view);
  LayerManager.cutTop = 50;
  LayerManager.panel.addChild(view);
  expect([view.y, view.height, view.boxTop.y]).toEqual([0, 1280, 50]);
  // The view grows to 1560 at most and is centred: (1701 - 1560) / 2 is 70.5, taken as 70. Those
  // 70 already clear the cut-out of 50, so the top box needs no offset and returns to 0.
  stage.resize(720, 1701);
  passTime();
  expect([view.y, view.height, view.boxTop.y]).toEqual([70, 1560, 0]);
});
