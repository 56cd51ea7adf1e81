import { beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { EquipVO } from '#data/items/EquipVO';
import { SettingManager } from '#data/SettingManager';
import { click, passTime, point, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { COMPREHENSION_ITEM, FORGE_ITEM } from '#local/features/baoJia/armourRows';
import { armouryOf } from '#local/features/baoJia/armoury';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { BagModule } from '../bag/BagModule';
import { openWindow, regainLink, settle, startModules } from '../base/headless';
import { MainUIModule } from '../mainUI/MainUIModule';
import { PropsGetWayModule } from '../propsGetWay/PropsGetWayModule';
import { RoleWindowModule } from '../roleWindow/RoleWindowModule';
import { BaoJiaConfig } from './BaoJiaConfig';
import { BaoJiaModule } from './BaoJiaModule';
import { changeForgeSetting, ForgeSetting, reachSetCondition } from './forgeSettings';
import type { BaoJiaAutoSetPanel } from './view/BaoJiaAutoSetPanel';
import type { BaoJiaComprehendPanel } from './view/BaoJiaComprehendPanel';

const SEEN_MS = 400;
const LATE_MS = 600_000;

let player: Player;
let notices: string[];

beforeEach(startModules);

const module = () => BaoJiaModule.getInstance();
const view = () => module().moduleUI!.panelView;
const offer = () => module().forge.replacePanel;

/** Waits until the player has seen the piece. */
async function offered(): Promise<void> {
  await until(() => offer().onStage, 'the piece');
  passTime(SEEN_MS);
}

function tapBeside(): void {
  point('pointerdown', 5, 5);
  point('pointerup', 5, 5);
}
const alert = () => LayerManager.top.children.find(child => child instanceof Alert);
const popup = <Panel extends BaoJiaAutoSetPanel | BaoJiaComprehendPanel>() =>
  (LayerManager.subPanel.uiList[1] as TabFrame2<Panel>).panelView;
const forges = () => player.deeds.total('BaojiaGet_S');
const inBag = () => BagData.getInstance().getEquipNumByType(BagData.BAO_JIA_EQUIP);

function hold(item: number, count: number): void {
  bagOf(player).take(item, bagOf(player).balanceOf(item));
  if (count) bagOf(player).add(item, count);
}

/** Puts a helmet into the bag. */
const helmet = (power: number, quality = 3) =>
  bagOf(player).addPiece(19_100 + quality, { power: `${power}`, suitId: 1 });

async function open(arrange: () => unknown = () => {}, situations: string[] = []): Promise<void> {
  const others = [BagModule, RoleWindowModule, MainUIModule, PropsGetWayModule];
  ({ player } = await enterWorldIn(situations, BaoJiaModule, ...others));
  await settle(50);
  notices = [];
  useNotice(text => notices.push(text));
  Alert.parentLayer = LayerManager.top;
  GameData.roleVO.level = player.role.level;
  bagOf(player).tellBalances();
  hold(COMPREHENSION_ITEM, 0);
  arrange();
  openWindow(FunctionUIConst.UI_BAO_JIA);
  await until(() => BaoJiaConfig.getInstance().msg, 'the armours');
  await settle();
}

async function startAuto(settings: Partial<Record<keyof typeof ForgeSetting, number>>): Promise<void> {
  for (const [name, value] of Object.entries(settings)) changeForgeSetting(ForgeSetting[name as 'quality'], value);
  click(view().btn_auto);
  click(popup<BaoJiaAutoSetPanel>().btnStart);
  await settle(50);
}

test('a piece is forged once for a double tap, put aside, taken up again and worn, which a lost link would leave in doubt', async () => {
  await open(() => hold(COMPREHENSION_ITEM, 1));
  click(view().btn_cui);
  click(alert()!.noMoreCheck);
  click(alert()!.okButton);
  click(view().btn_cui);
  await offered();
  const piece = offer().dataSource!;
  expect([forges(), offer().comparison.btnReplace.label]).toEqual([1, '穿 戴']);

  tapBeside();
  click(view().btn_cui);
  expect([forges(), offer().onStage, offer().dataSource!.id]).toEqual([1, true, piece.id]);
  await offered();
  click(offer().comparison.btnReplace);
  click(offer().comparison.btnReplace);
  expect(Connection.getInstance().isRoleInDoubt).toBe(true);
  await settle(1200);
  const cell = view().gridBox.childNamed(`${piece.subType}`) as BaoJiaComprehendPanel['item'];
  expect([cell.dataSource!.id, notices, GlobalFlags.baoJiaActiveing]).toEqual([piece.id, [], false]);
  expect(view().zongAttr.text).toMatch(/^攻击\+[1-9]/);

  click(view().btn_cui);
  await settle(50);
  expect([alert(), forges()]).toEqual([undefined, 2]);
});

test('who puts a piece aside while forging is automatic, and turns to its settings at once, is offered it by the hammer', async () => {
  await open();
  await startAuto({ quality: 1 });
  await offered();
  const piece = offer().dataSource!;
  tapBeside();
  click(view().btn_auto);
  LayerManager.subPanel.uiList[1]!.removeSelf();
  await settle(1000);
  click(view().btn_cui);
  expect([offer().onStage, offer().dataSource!.id, forges()]).toEqual([true, piece.id, 1]);
});

test('a forge that is not answered can be asked for again as soon as it is given up', async () => {
  await open();
  const { link } = player.server;
  link.onRequest = name => void (link.silent = name === 'BaojiaGet_S');
  click(view().btn_cui);
  await until(() => link.silent, 'the request');
  link.onRequest = undefined;
  link.silent = false;
  passTime(REPLY_LIMIT - 2000);
  click(view().btn_cui);
  passTime(2200);
  click(view().btn_cui);
  await offered();
});

test('a piece whose reply is lost is offered when the link is back, and not again once it is put aside', async () => {
  await open();
  const { link } = player.server;
  link.onRequest = name => name === 'BaojiaGet_S' && (link.delay = LATE_MS);
  click(view().btn_cui);
  await until(() => link.delay, 'the request');
  Object.assign(link, { delay: 0, onRequest: undefined });
  passTime(REPLY_LIMIT + 100);
  await regainLink();
  await offered();

  tapBeside();
  await regainLink();
  await settle();
  expect([inBag(), offer().onStage]).toEqual([1, false]);
});

test.each([
  ['the reply', () => Connection.getInstance().dispatchEvent(Cmd.BaojiaGet_C, { equip: [] })],
  ['a box was to be opened', () => DispatchManager.dispatchEventN(ModuleCommand.GET_BAO_JIA_EQUIP)],
])('a piece that reaches the bag long after %s is offered all the same', async (_, happen) => {
  await open();
  happen();
  await settle(1000);
  expect(offer().onStage).toBe(false);
  helmet(500);
  await offered();
});

test('a piece that reaches the bag when another armour is shown waits for the hammer', async () => {
  await open();
  Connection.getInstance().dispatchEvent(Cmd.BaojiaGet_C, { equip: [] });
  await settle(300);
  click(view().btn_right);
  helmet(500);
  await until(inBag, 'the piece');
  await settle(2000);
  expect([view().page, offer().onStage]).toEqual([2, false]);
});

test('a piece is offered beside no other armour, neither as the window opens nor when the last one has been put on', async () => {
  await open(() => [helmet(500), helmet(400)]);
  await offered();
  tapBeside();
  module().close();
  openWindow(FunctionUIConst.UI_BAO_JIA);
  await settle(50);
  click(view().btn_right);
  await settle();
  expect([view().page, offer().onStage]).toEqual([2, false]);

  click(view().btn_left);
  await settle();
  click(view().btn_cui);
  await offered();
  player.server.link.silent = true;
  click(offer().comparison.btnReplace);
  tapBeside();
  click(view().btn_right);
  expect([view().page, offer().onStage]).toEqual([1, false]);

  // The reply stays away, but the piece has been put on.
  player.server.link.silent = false;
  bagOf(player).takeFrom(bagOf(player).find(offer().dataSource!.id)!);
  await settle(REPLY_LIMIT);
  click(view().btn_cui);
  await offered();
});

test('the hammer waits for a piece that is being put on, with which the next one is compared', async () => {
  await open(() => {
    bagOf(player).wear(bagOf(player).find(helmet(300))!);
    for (const power of [350, 500]) helmet(power);
  });
  await offered();
  const { btnReplace, chk, lblPower } = offer().comparison;
  if (!chk.selected) click(chk);
  const { link } = player.server;
  // The bag hears of it at once, the reply comes late.
  link.reword = answer => {
    if ('equipGrid' in answer) link.delay = 2000;
    return answer;
  };
  click(btnReplace);
  tapBeside();
  await until(() => inBag() === 1, 'the news of the bag');
  click(view().btn_cui);
  expect(offer().onStage).toBe(false);
  await offered();
  expect([lblPower.text, inBag(), forges()]).toEqual(['-150', 1, 0]);
});

test('a piece that was to be put on as the session ended is offered again after the next login', async () => {
  await open(() => helmet(500));
  await offered();
  const lost = vi.spyOn(Connection.getInstance(), 'sendMessage').mockImplementation(() => {});
  click(offer().comparison.btnReplace);
  lost.mockRestore();
  DispatchManager.dispatchEvent(ModuleCommand.SESSION_END);
  module().close();
  openWindow(FunctionUIConst.UI_BAO_JIA);
  await settle(1000);
  expect(offer().onStage).toBe(true);
});

test('the page stays on the worn armour until the forged piece is decided on or put aside, and on the other over a lost link', async () => {
  await open();
  click(view().btn_cui);
  click(view().btn_right);
  await offered();
  expect(view().page).toBe(1);

  tapBeside();
  click(view().btn_right);
  await regainLink();
  await settle();
  expect([view().page, offer().onStage]).toEqual([2, false]);
  DispatchManager.dispatchEventN(ModuleCommand.GET_BAO_JIA_EQUIP);
  await settle();
  expect([view().page, offer().onStage]).toEqual([1, true]);
});

test('the worse choice is asked about; a tick only stops the asking; what is decomposed raises the level', async () => {
  await open(() => {
    bagOf(player).wear(bagOf(player).find(helmet(500))!);
    helmet(900, 9);
    helmet(100);
  });
  const { btnReplace, btnBroken, lblPower } = offer().comparison;
  await offered();
  click(btnReplace);
  expect([lblPower.text, alert()!.okButton.label]).toEqual(['-400', '替换']);
  click(alert()!.noButton);
  click(btnBroken);
  await offered();

  click(btnBroken);
  click(alert()!.noMoreCheck);
  click(alert()!.noButton);
  expect([lblPower.text, inBag()]).toEqual(['+400', 1]);
  click(btnBroken);
  await settle(2500);
  expect([inBag(), view().txt_jie.text, view().progresBar.bar.caption.text]).toEqual([0, '·Lv6', '120/300']);
  expect(view().progresBar.lblFlyExp.text).toBe('+135');
});

test.each([
  // quality, power condition, both, suit condition, suit; then: weaker, stronger, weaker of suit 2, stronger of suit 2
  [4, 1, 1, 1, '0', [false, false, false, false]],
  [3, 1, 1, 1, '0', [false, true, false, true]],
  [1, 0, 1, 1, '2', [false, false, false, true]],
  [1, 1, 0, 1, '2', [false, true, true, true]],
  [1, 0, 0, 1, '2', [false, false, true, true]],
  [1, 1, 0, 0, '2', [false, true, false, true]],
  [1, 0, 0, 0, '2', [true, true, true, true]],
])('the filter %i %i %i %i %s', (quality, power, and, asksSuit, suit, kept) => {
  SettingManager.getInst().updateSet('baoJia', 'base', -1, [0, quality, power, and, 1, '', asksSuit, suit]);
  const piece = (power: number, suit: number) => Object.assign(new EquipVO(), { quality: 3, power, suit });
  const pieces = [piece(1, 1), piece(9, 1), piece(1, 2), piece(9, 2)];
  expect(pieces.map(one => reachSetCondition(one, piece(5, 1)))).toEqual(kept);
  expect(reachSetCondition(pieces[0]!, undefined)).toBe(quality <= 3);
});

test('automatic forging goes on when the window closes under the hammer, and ends with the last stone', async () => {
  await open(() => hold(FORGE_ITEM, 5));
  await startAuto({ quality: 9, several: 1, count: 2 });
  module().close();
  await until(() => notices.length, 'the last stone');
  expect([forges(), player.deeds.total('stone.decomposed'), inBag()]).toEqual([3, 5, 0]);
  expect([notices, SettingManager.autoActiveBJ, BaoJiaConfig.getInstance().isAutoState]).toEqual([
    ['锻造材料不足'],
    false,
    false,
  ]);
});

test('a piece that passes while the window is closed waits for the player; then forging goes on', async () => {
  await open();
  const heard: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.BAO_JIA_AUTO_ACTIVE, on => heard.push(on), heard);
  DispatchManager.addEventListener(ModuleCommand.GET_BETTER_BAO_JIA_EQUIP, () => heard.push('better'), heard);
  await startAuto({});
  module().close();
  await settle(2500);
  expect([heard.slice(-3), forges()]).toEqual([[true, false, 'better'], 1]);
  openWindow(FunctionUIConst.UI_BAO_JIA);
  await offered();
  click(offer().comparison.btnReplace);
  await settle(600);
  expect([heard.at(-1), forges()]).toEqual([true, 2]);
});

test('a refusal and a lost reply stop automatic forging and free the hammer; a slow reply repeats nothing', async () => {
  await open();
  const state = () => [SettingManager.autoActiveBJ, GlobalFlags.baoJiaActiveing];
  armouryOf(player).level = 1;
  await startAuto({ quality: 9, several: 1, count: 2 });
  expect([notices, state()]).toEqual([['宝甲等级不足'], [false, false]]);

  helmet(1);
  await until(inBag, 'the helmet');
  const sent = vi.spyOn(Connection.getInstance(), 'sendMessage').mockImplementation(() => {});
  await startAuto({});
  module().forge.onStartAutoActive();
  passTime(REPLY_LIMIT - 1000);
  const commands = sent.mock.calls.map(([, cmd]) => cmd).filter(cmd => cmd !== Cmd.Idle_S);
  expect([commands, state()]).toEqual([
    [Cmd.StoneBreakDown_S, Cmd.BaojiaGet_S],
    [true, true],
  ]);
  passTime(1200);
  expect(state()).toEqual([false, false]);
});

test('the settings keep their conditions together, and refuse what is locked', async () => {
  await open();
  click(view().btn_auto);
  const { chkAttribute1, chkAnd, chkOr, chkDigQuick, comConsumeNum } = popup<BaoJiaAutoSetPanel>();
  const joins = [chkOr, chkAttribute1, chkAnd, chkAttribute1].map(box => {
    click(box);
    return [chkAnd.selected, chkOr.selected, SettingManager.andBJ].map(Number).join('');
  });
  expect(joins).toEqual(['010', '000', '000', '101']);
  click(chkDigQuick);
  comConsumeNum.selectedIndex = 2;
  expect([notices, comConsumeNum.label, SettingManager.consumeNumBJ]).toEqual([
    ['购买龙腾卡后解锁', '宝甲10级解锁'],
    '2',
    2,
  ]);
});

test('comprehension previews what the slider says, and uses as many, also at a double tap', async () => {
  await open(() => hold(COMPREHENSION_ITEM, 7));
  click(view().btn_up);
  const { btnDel, btnUse, listColor, lblUseNum, txt_ts } = popup<BaoJiaComprehendPanel>();
  click(btnDel);
  await settle();
  const [poor, good] = [listColor.cellAt(0)!, listColor.cellAt(6)!];
  expect([player.deeds.total('BaojiaWxOdds_S'), listColor.cellAt(1)!.dataSource.quality]).toEqual([1, 6]);
  expect([poor.imgJiantou.skin, good.imgJiantou.skin]).toEqual(['common/img_jt4.png', 'common/img_jt3.png']);
  const promised = good.fontUpOrDown.text;
  click(btnUse);
  await settle(50);
  click(btnUse);
  await settle(50);
  expect([txt_ts.text, lblUseNum.text, good.fontCurr.text]).toEqual(['已提升:10', '使用次数：1', promised]);
});

test('the second armour is unlocked and worn, and has slots and suits of its own', async () => {
  await open(undefined, ['baoJiaSuit']);
  const tiers = () => view().suitBox.children.filter(row => row.visible).length;
  const { power } = player.role;
  expect(tiers()).toBe(3);
  for (const arrow of [view().btn_left, view().btn_right, view().btn_right]) {
    click(arrow);
    await settle();
  }
  expect([view().page, view().needBox.txtNum.text]).toEqual([2, '88000/2000']);
  click(view().btn_js);
  await settle(50);
  expect([view().txt_tip.visible, tiers()]).toEqual([true, 0]);
  click(view().btn_chuan);
  await settle(50);
  expect(player.role.power).toBeLessThan(power);

  const id = helmet(1);
  await until(inBag, 'the helmet');
  DispatchManager.dispatchEventN(ModuleCommand.GET_BAO_JIA_EQUIP);
  await offered();
  click(offer().comparison.btnReplace);
  await settle(1200);
  expect([view().grid1.dataSource!.id, bagOf(player).findPiece(id)!.grid]).toEqual([id, 11 << 4]);
});
