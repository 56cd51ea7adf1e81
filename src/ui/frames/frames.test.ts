import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { LanguageManager } from '#core/text/LanguageManager';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { View } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointEvent } from '#ui/controls/RedPointEvent';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseTitleFrame } from './BaseTitleFrame';
import type { FrameTab } from './FrameTab';
import { FullTabFrame } from './FullTabFrame';
import { TabFrame } from './TabFrame';
import { TabFrame2 } from './TabFrame2';
import { TabFrame3 } from './TabFrame3';
import { TabFrame4 } from './TabFrame4';

const content = (height: number) => new View().size(614, height);

function tabs(): FrameTab[] {
  return [
    { uiId: 1, funcId: 70101, index: 1, label: '境界', isOpen: false },
    { uiId: 2, funcId: 70102, index: 2, label: '天赋', isOpen: true, isSelect: true, guideId: 65 },
    { uiId: 3, funcId: 70103, index: 3, label: '心得', isOpen: false, alwaysShow: true },
    { uiId: 4, funcId: 70104, index: 4, label: '功法', isOpen: true },
  ];
}

/** What the frame has chosen, by index. */
function choices(frame: { selectChange: ((tab: FrameTab) => unknown) | null }): number[] {
  const chosen: number[] = [];
  frame.selectChange = tab => chosen.push(tab.index);
  return chosen;
}

let notices: string[];

beforeEach(() => {
  startCore();
  LayerManager.reset();
  LayerManager.createLayers();
  notices = [];
  useNotice(text => notices.push(text));
  FuncOpenManager.getInstance().funcOpenVODic.set(70103, [{ id: 70103, type: 9, parameter: 5 }]);
});

test('a tab frame shows the open tabs, and content only while it is open', () => {
  const guided: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.GUIDE_REGISTER, guided.push, guided);
  const frame = new TabFrame('realm');
  const chosen = choices(frame);
  frame.refreshTab(tabs());
  LayerManager.subPanel.addChild(frame);
  passTime();
  const { items } = frame.btnTab;
  expect([items.map(({ label }) => label), chosen, frame.imgTitle.skin]).toEqual([
    ['天赋', '心得', '功法'],
    [2],
    'realm/title2.png',
  ]);
  expect(guided).toEqual([65, items[0]]);

  frame.boxUI.addChild(content(600));
  expect(frame.height).toBe(774);
  click(items[1]!);
  expect([notices, frame.btnTab.selectedIndex, frame.boxUI.numChildren]).toEqual([['新手等级5级开放'], 0, 1]);
  click(items[2]!);
  expect([chosen, frame.boxUI.numChildren]).toEqual([[2, 4], 0]);

  frame.boxUI.addChild(content(600));
  frame.removeSelf();
  expect([frame.boxUI.numChildren, frame.currDatas]).toEqual([0, []]);
  frame.refreshTab([]);
  expect(frame.btnTab.items).toEqual([]);
});

test.each([
  ['a frame with a title for each tab', () => new TabFrame()],
  ['the frame of offers', () => new TabFrame4()],
  ['a frame over the whole screen', () => new FullTabFrame()],
])('%s keeps what its tab shows when the tabs come again, and shows another one anew', (_, make) => {
  const frame = LayerManager.subPanel.addChild(make());
  const chosen = choices(frame);
  const all = tabs();
  frame.refreshTab(all);
  const page = frame.boxUI.addChild(content(600));
  all[0]!.isOpen = true;
  frame.refreshTab(all);
  expect([chosen, page.onStage, frame.btnTab.selectedIndex]).toEqual([[2], true, 1]);
  all[1]!.isOpen = all[1]!.isSelect = false;
  all[0]!.isSelect = true;
  frame.refreshTab(all);
  expect([chosen, page.onStage, frame.btnTab.selectedIndex]).toEqual([[2, 1], false, 0]);
});

test('a button bears the red point of the tab for which it stands now', () => {
  const points = new Map<unknown, Set<number>>();
  const ofButton = (button: unknown) => points.get(button) ?? points.set(button, new Set()).get(button)!;
  DispatchManager.addEventListener(RedPointEvent.registerUI, (id, button) => ofButton(button).add(id), points);
  DispatchManager.addEventListener(RedPointEvent.removeRegUI, (id, button) => ofButton(button).delete(id), points);
  const frame = new TabFrame4();
  const all = tabs().map(tab => ({ ...tab, redId: tab.index }));
  const shown = () => frame.btnTab.items.map(button => [...ofButton(button)]);
  frame.refreshTab(all);
  expect(shown()).toEqual([[2], [4]]);
  all[0]!.isOpen = true;
  frame.refreshTab(all);
  expect(shown()).toEqual([[1], [2], [4]]);
  const last = frame.btnTab.items[2];
  all[0]!.isOpen = false;
  frame.refreshTab(all);
  expect([shown(), ofButton(last).size]).toEqual([[[2], [4]], 0]);
});

test.each([
  ['a titled frame', TabFrame2, 1],
  ['a base frame', BaseTitleFrame, 0],
])('%s is as high as its content and closes by its buttons', (_, Frame, left) => {
  GameGlobal.onMiniGame = true;
  const frame = new Frame({ titleSkin: 'common/img_personRank.png', panelView: content(600), windowId: 7 });
  for (const button of [frame.btnClose, frame.btn_close]) {
    LayerManager.subPanel.addChild(frame);
    expect([frame.height, frame.panelView.onStage, frame._param]).toEqual([706, true, 7]);
    click(button);
    expect([frame.onStage, frame.boxUI.numChildren]).toEqual([false, left]);
  }
});

test('the "?" of a frame explains it', () => {
  LanguageManager.langDict[12] = '每日可挑战十次';
  const frame = LayerManager.subPanel.addChild(new BaseTitleFrame());
  frame.showTipImg(12, '说明');
  frame.showTipImg(12, '说明');
  passTime();
  click(frame.children.at(-1)!);
  const [, explanation] = LayerManager.subPanel.uiList;
  expect(explanation).toMatchObject({ txt_title: { text: '说明' }, txt_desc: { text: '每日可挑战十次' } });
});

test('a hub lists its entries with their state and closes when one is chosen', () => {
  const hub = new TabFrame3('lunJian');
  const chosen = choices(hub);
  const [closed, open] = tabs();
  open!.params = ['3'];
  hub.refreshTab([closed!, open!]);
  LayerManager.subPanel.addChild(hub);
  passTime();
  const [first, second] = hub.btnTab.cells;
  expect([first!.lblState.text, second!.lblState.text]).toEqual(['未解锁', '3']);
  expect([first!.numBg.visible, second!.numBg.width]).toEqual([false, second!.lblState.textWidth + 26]);
  expect([hub.height, hub.y + hub.height]).toEqual([2 * 108 + 10 + 2 * hub.btnTab.y, 1160]);
  click(second!);
  expect([chosen, hub.onStage]).toEqual([[2], false]);
});

test('the frame of offers shows open tabs only, chooses the last marked one, and can choose it again', () => {
  const frame = LayerManager.subPanel.addChild(new TabFrame4());
  const chosen = choices(frame);
  frame.imgTitle.skin = 'a.png';
  frame.refreshTab(tabs().map(tab => ({ ...tab, isSelect: true })));
  expect([frame.btnTab.items.map(tab => tab.label), frame.imgTitle.skin]).toEqual([['天赋', '功法'], '']);

  frame.boxUI.addChild(content(100));
  frame.btnTab.selectedIndex = -1;
  expect(frame.boxUI.numChildren).toBe(1);
  frame.btnTab.selectedIndex = 1;
  expect([chosen, frame.boxUI.numChildren]).toEqual([[4, 4], 0]);
  passTime();
  click(frame.btnClose);
  expect([frame.onStage, frame.currDatas]).toEqual([false, []]);
});
