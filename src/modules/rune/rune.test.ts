import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { registerClasses, stage } from '#engine';
import { click } from '#engine/headless/headless';
import { runesOf } from '#local/features/rune/rune';
import { enterWorld } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { nodesOf } from '#tools/inspect/nodes';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { Alert } from '#ui/messages/Alert';
import { openWindow, press, settle, startModules } from '../base/headless';
import { RuneModule } from './RuneModule';
import { RuneTips } from './view/RuneTips';

let player: Player;
let notices: string[];

beforeEach(async () => {
  startModules();
  registerClasses({ RuneTips });
  notices = [];
  useNotice(text => notices.push(text));
  ({ player } = await enterWorld(RuneModule));
  openWindow(FunctionUIConst.UI_RUNE);
  await settle();
});

const panel = () => RuneModule.getInstance().runePanel;
const shown = <Kind>(kind: new () => Kind) => nodesOf(stage).find(node => node instanceof kind) as Kind | undefined;
const litSlots = () => panel().items.flatMap(({ view, slot }) => (RedPointUtil.hasRedFromUI(view) ? slot : []));
const inlaid = () => Object.fromEntries(runesOf(player).inlaid);

test('runes are inlaid, replaced, and taken out one by one or all at once', async () => {
  expect([litSlots(), panel().attr1.lblValue.text]).toEqual([[2, 5, 7], '30']);
  for (const button of ['btnAdd2', 'btnAdd1'] as const) {
    await press(panel().itemlist.cellAt(0)!);
    await press(shown(RuneTips)![button]);
  }
  expect([inlaid(), litSlots(), panel().attr1.lblValue.text]).toEqual([{ 1: 115, 2: 105, 3: 202 }, [5, 7], '1.5%']);
  expect(RuneModule.getInstance().bagList.get(103)!.num).toBe(2);

  await press(panel().item3);
  expect([panel().tab.selectedIndex, shown(RuneTips)!.lblContent.text]).toEqual([1, '生命+200']);
  await press(shown(RuneTips)!.btnRemove);
  expect([inlaid(), panel().attr3.lblLock.text]).toEqual([{ 1: 115, 2: 105 }, '未镶嵌']);
  await press(panel().itemlist.cellAt(0)!);
  expect(shown(RuneTips)!.btnAdd2.disabled).toBe(true);
  click(panel().btnRemoveall);
  await press(panel().btnRemoveall);
  expect([inlaid(), panel().fontPower.text, litSlots(), notices]).toEqual([{}, '0', [1, 2, 3, 5, 7], []]);
});

test('the synthesis looks at the open tab only, and its hint goes with the window and can be silenced', async () => {
  click(panel().tab.items[2]!);
  await press(panel().btnHecheng);
  click(shown(Alert)!.noMoreCheck);
  for (const time of ['close', 'open again']) {
    openWindow(FunctionUIConst.UI_RUNE);
    await settle();
    expect([time, shown(Alert)]).toEqual([time, undefined]);
  }
  click(panel().tab.items[2]!);
  await press(panel().btnHecheng);
  expect([notices, runesOf(player).bag.get(101)]).toEqual([['没有可合成的符文'], 7]);

  click(panel().tab.items[0]!);
  await press(panel().btnHecheng);
  const counts = [101, 102, 103].map(id => RuneModule.getInstance().bagList.get(id)?.num);
  expect(counts).toEqual([1, undefined, 2]);
});

test('a slot is unlocked after a yes, and without the diamonds the top-up is offered', async () => {
  const offers: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.OPEN_RECHARGE_TIPS, () => offers.push(1), offers);
  await press(panel().item4);
  expect([offers.length, shown(Alert), panel().attr4.lblLock.text]).toEqual([1, undefined, '未解锁']);

  GameData.roleVO.diamond = 600;
  await press(panel().item4);
  expect(shown(Alert)!.txtContent.text).toBe('是否花费600元宝解锁?');
  await press(shown(Alert)!.okButton);
  expect([player.role.resources.diamond, panel().item4.lock.visible, litSlots()]).toEqual([
    87_400,
    false,
    [2, 4, 5, 7],
  ]);
});
