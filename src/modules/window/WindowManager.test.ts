import { beforeEach, expect, test, vi } from 'vitest';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GuideID } from '#data/progress/GuideID';
import { Box, Dialog, type DisplayNode, stage } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { startModules } from '#modules/base/headless';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { WindowManager } from './WindowManager';

const ROWS = [
  ...[11, 12, 13, 14].map(uiId => ({ uiId, group: 1 })),
  { uiId: 21, group: 2, offsetX: 30, offsetY: 40, control: 5 },
  { uiId: 31, group: 3 },
  { uiId: 41, group: 4 },
  { uiId: 51, group: 5, mutex: '-1' },
  { uiId: 61, group: 6, mutex: '2,4' },
];

beforeEach(() => {
  startModules();
  vi.spyOn(ConfigManager, 'getJsonList').mockReturnValue(ROWS);
  WindowManager.getInstance();
});

function show(_param: number, width = 300, layer: DisplayNode = LayerManager.panel) {
  const window = layer.addChild(Object.assign(new Dialog().size(width, 400), { _param }));
  passTime(600);
  return window;
}

const ids = () => LayerManager.panel.children.map(window => (window as { _param?: number })._param);

test('windows of a group stand side by side, and close up when one goes', () => {
  const windows = [show(11), show(12, 400), show(13)];
  expect(windows.map(({ x, y, alpha }) => [x, y, alpha])).toEqual([0, 160, 420].map(x => [x, 440, 1]));
  DispatchManager.dispatchEvent(ModuleCommand.CLOSE_WINDOW_BY_ID, 12);
  passTime(600);
  expect([ids(), windows[0]!.x, windows[2]!.x]).toEqual([[11, 13], 60, 360]);
  expect(show(21)).toMatchObject({ x: 240, y: 400 });
});

test.each([
  ['a fourth of a group', [11, 12, 13, 14], [12, 13, 14]],
  ['a fourth group', [11, 12, 21, 31, 41], [21, 31, 41]],
  ['one that bears no other', [11, 21, 51], [51]],
  ['one that names its rivals', [21, 31, 41, 61], [31, 61]],
])('%s closes others', (_, opened, left) => {
  for (const id of opened) show(id);
  expect(ids()).toEqual(left);
});

test('a window made anew under a known id is placed too', () => {
  show(21).removeSelf();
  expect(show(21)).toMatchObject({ visible: true, x: 240 });
});

test('the mask lies under the topmost layer that asks for it, and a click on it closes the window', () => {
  const { maskLayer, panel, top } = LayerManager;
  const above = () => stage.childAt(stage.indexOf(maskLayer) + 1);
  GlobalFlags.hasBigPanel = true;
  show(11, 100).y = 0;
  expect(above()).toBe(panel);
  const alert = Alert.show('?', { isModal: true, layer: top });
  passTime();
  expect(above()).toBe(top);
  alert.close();
  passTime(300);
  click(maskLayer);
  expect([ids(), maskLayer.onStage, GlobalFlags.hasBigPanel]).toEqual([[], false, false]);
});

test('single windows wait their turn, and what covers the screen comes before them', () => {
  const { singlePanel, singleSuper } = LayerManager;
  const [first, second] = [show(0, 300, singlePanel), show(0, 300, singlePanel)];
  expect([first.visible, second.visible, singlePanel.childAt(0)]).toEqual([true, false, singlePanel.maskLayer]);
  const cover = show(0, 720, singleSuper);
  expect([singlePanel.visible, WindowManager.getInstance().currSubPanleWindow]).toEqual([false, cover]);
  cover.removeSelf();
  first.removeSelf();
  expect([singlePanel.visible, second.visible, WindowManager.getInstance().currSubPanleWindow]).toEqual([
    true,
    true,
    second,
  ]);
});

test('seven small windows stay, and closing all others spares the named ones and what must be read', () => {
  const windows = [1, 2, 3, 4, 5, 6, 7, 8].map(id => show(id, 300, LayerManager.subPanel));
  expect(LayerManager.subPanel.uiList).toEqual(windows.slice(1));
  Object.assign(windows[4]!, { mustBeRead: true });
  const [replace, closeFunction] = [show(7010202, 300, LayerManager.fix), vi.fn()];
  Alert.show('?', { closeFunction, layer: LayerManager.top });
  WindowManager.getInstance().removeOtherWindow([3]);
  expect([LayerManager.subPanel.uiList, replace.onStage, closeFunction.mock.calls.length]).toEqual([
    [windows[2], windows[4]],
    false,
    1,
  ]);
});

test('on a desktop the shadow of a closed window flies to its control, and always leaves the layer', () => {
  vi.spyOn(GameParams, 'onPC', 'get').mockReturnValue(true);
  GuideID.regiestUI(5, LayerManager.fix.addChild(new Box().size(50, 50)));
  show(11);
  show(21).removeSelf();
  expect(ids()).toEqual([11, undefined]);
  passTime(600);
  expect(ids()).toEqual([11]);
});
