/*
 * Plays the function icons from the outside: a test enters a world, creates the bar, then clicks
 * icons, sends messages or lets time pass. It checks which icons are shown, which events were
 * dispatched and which functions count as open. Time moves by explicit steps, so folding,
 * countdowns and flights are checked just before and after they are due. The modules are started
 * anew before each test, while the bar exists only once a test has created it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { click, passTime, until } from '#engine/headless/headless';
import { enterWorld, enterWorldIn } from '#local/headless';
import { isOpen } from '#local/standing';
import { settle, startModules } from '#modules/base/headless';
import type { FuncOpenTip } from '#modules/funcNotice/view/FuncOpenTip';
import { Cmd } from '#tables/Cmd';
import { FunctionConst as F } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointEvent } from '#ui/controls/RedPointEvent';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { FuncIconModule } from './FuncIconModule';
import { FuncIcon } from './view/FuncIcon';
import type { FuncIconTimer } from './view/FuncIconTimer';

const FOLD_MS = 15_000;

beforeEach(startModules);
// Takes the stubbed global page opener away again, so that it does not reach into the next test.
afterEach(() => void vi.unstubAllGlobals());

const module = () => FuncIconModule.getInstance();
const icon = (id: number) => module().getIconBySysId(id)!;
/**
 * Children that are not function icons are dropped: flatMap flattens their empty array to nothing.
 * The view must exist.
 */
const shownIds = () =>
  module().funcIconView!.topIcons.children.flatMap(child => (child instanceof FuncIcon ? child.functionId : []));

/**
 * The returned array keeps filling after the call, one entry per event, with the event's first
 * argument. An event that carries a list of ids therefore gives a list within the list.
 */
function listenTo(event: string): unknown[] {
  const heard: unknown[] = [];
  DispatchManager.addEventListener(event, (value: unknown) => heard.push(value), heard);
  return heard;
}

async function showBar() {
  const { player } = await enterWorld(FuncIconModule);
  await settle();
  return { player, bar: module().createView() };
}

test('an icon opens its window; one that holds others shows them until the next click', async () => {
  await showBar();
  const opened = listenTo(ModuleCommand.OPEN_WINDOW_BY_ID);
  RedPointUtil.addRedIcon(34);
  passTime(600);
  expect(RedPointUtil.hasRedFromUI(icon(F.FUNCTION_ACTIVITY))).toBe(true);
  click(icon(F.FUNCTION_SHOP));
  expect(icon(F.FUNCTION_HELP).onStage).toBe(false);
  click(icon(F.FUNCTION_ACTIVITY));
  click(icon(F.FUNCTION_HELP));
  // Three clicks, two windows: the icon that holds others adds no entry of its own. The click on a
  // held icon also puts the held ones away.
  expect([opened, icon(F.FUNCTION_HELP).onStage]).toEqual([[7011101, 7015101], false]);
});

test('an icon that holds others is there as long as one of them is open', async () => {
  await showBar();
  const held = FuncOpenManager.getInstance().getSecConfigByIconId(F.FUNCTION_ACTIVITY);
  for (const { id } of held) module().removeFunc(id);
  // More than one must be held, or reopening a single one would not show that one is enough.
  expect([held.length > 1, shownIds().includes(F.FUNCTION_ACTIVITY)]).toEqual([true, false]);
  module().openFunc({ list: [{ id: held[0]!.id }] });
  expect(shownIds()).toContain(F.FUNCTION_ACTIVITY);
});

test('left alone the bar folds, and its switch tells of the red points that it hides', async () => {
  const { player, bar } = await showBar();
  const all = shownIds();
  // The features may have lit red points of their own at the entrance. They are switched off here,
  // so that the dots checked below come from keys 41 and 15 alone; a text key has to travel as
  // idTwo, with id 0.
  const litByFeatures = player.server.features.flatMap(({ redPoints }) => redPoints?.lit?.(player) ?? []);
  const list = litByFeatures
    .filter(key => key !== false)
    .map(key => (typeof key === 'number' ? { id: key, status: 0 } : { id: 0, idTwo: key, status: 0 }));
  DispatchManager.dispatchEventN(RedPointEvent.add, { list }, false);
  RedPointUtil.addRedIcon(41);
  passTime(FOLD_MS - 100);
  // The click starts the wait again: at the next check 29,800 ms have passed in all, but only
  // 14,900 since the click, so nothing has folded. The 200 ms after that bring it to 15,100, past
  // the limit.
  click(icon(F.FUNCTION_SHOP));
  passTime(FOLD_MS - 100);
  expect(shownIds()).toEqual(all);
  passTime(200);
  expect(shownIds()).toEqual(all.slice(0, 4));
  // The shop stays in sight after folding, so its own dot suffices and the switch has none.
  expect([icon(F.FUNCTION_SHOP), bar.btnExpand].map(RedPointUtil.hasRedFromUI)).toEqual([true, false]);

  RedPointUtil.addRedIcon(15);
  passTime(600);
  expect(RedPointUtil.hasRedFromUI(bar.btnExpand)).toBe(true);
  const hidden = FuncOpenManager.getInstance().icons.hideIconDic.get(F.FUNCTION_XIAN_TU)!;
  hidden.line = 1;
  bar.updateRedPoint();
  expect(RedPointUtil.hasRedFromUI(bar.btnExpand)).toBe(false);
  hidden.line = 0;
  click(bar.btnExpand);
  expect([shownIds(), RedPointUtil.hasRedFromUI(icon(F.FUNCTION_XIAN_TU))]).toEqual([all, true]);
});

test('a new role gets functions by level and by task, with a tip that waits to be seen, and whose icon flies off', async () => {
  const { player } = await enterWorldIn(['newRole'], FuncIconModule);
  await settle();
  const opened = listenTo(ModuleCommand.FUNCTION_OPEN);
  expect([isOpen(player, F.FUNCTION_XIAN_TU), isOpen(player, F.FUNCTION_EMAIL)]).toEqual([false, true]);
  player.role.level = 7;
  player.refresh();
  await until(() => opened.length, 'the functions');
  const tip = LayerManager.singlePanel.uiList[0] as FuncOpenTip;
  expect([opened, tip.icon.skin]).toEqual([
    [expect.arrayContaining([F.FUNCTION_XIAN_TU, F.FUNCTION_WELFARE_ACT])],
    'res/icon/funcIcon/70710.png',
  ]);
  // Neither the 5000 ms out of sight nor the 2200 ms without a loaded picture use up the tip's
  // time: it still reads 3 s afterwards. Once the picture is there, the same 2200 ms bring it down
  // to 1 or 2 s, depending on where the tick falls.
  tip.visible = false;
  passTime(5000);
  tip.visible = true;
  const hasIcon = vi.spyOn(tip.icon, 'loaded', 'get').mockReturnValue(false);
  passTime(2200);
  expect([tip.onStage, tip.txt_time.text]).toEqual([true, '(3s)']);
  hasIcon.mockReturnValue(true);
  passTime(2200);
  expect(tip.txt_time.text).toMatch(/\([12]s\)/);
  while (tip.onStage) passTime();
  // The tip is gone, but its icon is still in flight on the top layer; 800 ms later that has been
  // removed too.
  expect(LayerManager.top.numChildren).toBe(1);
  passTime(800);
  expect(LayerManager.top.numChildren).toBe(0);
});

test('parents and followers are told with what opens; only what is open closes', async () => {
  await showBar();
  const ids = [F.FUNCTION_ACTIVITY, F.FUNCTION_HELP, F.FUNCTION_MONTH_CARD, F.FUNCTION_LIFE_CARD];
  const [opened, closed] = [listenTo(ModuleCommand.FUNCTION_OPEN), listenTo(ModuleCommand.FUNCTION_CLOSE)];
  // Each id is closed twice, yet heard once, since the second call finds it closed already.
  for (const id of [...ids, ...ids]) module().removeFunc(id);
  expect([closed, shownIds().includes(F.FUNCTION_ACTIVITY)]).toEqual([ids, false]);

  // An empty list sends no event, so the call after it accounts for the single entry. In that
  // entry the holding icon stands before the one it holds, and the privilege card comes along
  // without being in the list.
  module().openFunc({ list: [] });
  module().openFunc({ list: [{ id: F.FUNCTION_HELP }, { id: F.FUNCTION_MONTH_CARD }] });
  expect(opened).toEqual([[F.FUNCTION_ACTIVITY, F.FUNCTION_HELP, F.FUNCTION_MONTH_CARD, F.FUNCTION_PRIVILEGE_CARD]]);
});

test.each([
  ['it is closed', Cmd.FunctionRemove_C, { id: F.FUNCTION_DYNAMIC_ICON }],
  ['a new list leaves it out', Cmd.PlatformActivityInfo_C, { list: [] }],
])('an activity of the platform outlasts a new entrance, until %s', async (_, cmd, message) => {
  await showBar();
  const functions = FuncOpenManager.getInstance();
  const id = F.FUNCTION_DYNAMIC_ICON;
  const tell = (told: number, what: object) => Connection.getInstance().dispatchEvent(told, what);
  tell(Cmd.PlatformActivityInfo_C, { list: [{ funcId: id, time: TimeUtil.getServerTime() + 3600 }] });
  // Stands for a new entrance at which the server lists nothing as open.
  functions.initFuncOpen([]);
  expect(functions.checkFuncOpen(id)).toBe(true);
  tell(cmd, message);
  expect(functions.checkFuncOpen(id)).toBe(false);
  // Entering once more shows that the activity itself was forgotten: had only its icon been
  // closed, it would open again here.
  functions.initFuncOpen([]);
  expect(functions.checkFuncOpen(id)).toBe(false);
});

test('what the server tells of icons before the bar is there shows on it, until its time is over', async () => {
  const wqcallUrl = vi.fn();
  vi.stubGlobal('wqcallUrl', wqcallUrl);
  await enterWorldIn(['funcIconNews'], FuncIconModule);
  await until(() => FuncOpenManager.getInstance().activeIconDic.size, 'the new picture');
  module().createView();
  await settle(100);
  const dynamic = icon(F.FUNCTION_DYNAMIC_ICON);
  // A countdown from two hours, read within its first ten seconds.
  expect((icon(F.FUNCTION_SLZ) as FuncIconTimer).txt_time.text).toMatch(/^1:59:5\d$/);
  expect(icon(F.FUNCTION_KFSD).image.skin).toBe('res/icon/funcIcon/icon_180001.png');
  expect([RedPointUtil.hasRedFromUI(dynamic), dynamic.isHighlighted]).toEqual([true, true]);
  click(dynamic);
  expect([wqcallUrl.mock.calls, dynamic.isHighlighted]).toEqual([[['https://example.com/']], false]);

  const plain = { red: 0, redStatus: 0, roundEffect: 0, roundEffStatus: 0 };
  // This list names the same activity, so taking it does not close the icon in between. Its time
  // is over in 3 s, and its address has a script scheme in place of a web page.
  const list = [
    { ...plain, funcId: F.FUNCTION_DYNAMIC_ICON, url: 'javascript:steal()', time: TimeUtil.getServerTime() + 3 },
  ];
  Connection.getInstance().dispatchEvent(Cmd.PlatformActivityInfo_C, { list });
  click(dynamic);
  passTime(4500);
  // The one call is the earlier click's; the second address was not opened. The 4500 ms outlast
  // the 3 s, after which the function closes and its icon leaves the stage.
  expect(wqcallUrl).toHaveBeenCalledOnce();
  expect([FuncOpenManager.getInstance().checkFuncOpen(F.FUNCTION_DYNAMIC_ICON), dynamic.onStage]).toEqual([
    false,
    false,
  ]);
});
