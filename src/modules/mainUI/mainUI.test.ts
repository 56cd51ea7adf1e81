/*
 * Plays the main screen against a local game and checks what the player would see. The tests
 * change the player's state or push messages, wait until the client has taken them in, and then
 * read the controls of the view. `until` waits for a condition, while `settle` and `passTime` let
 * a stretch of time go by for effects and timers. Several expectations add up numbers from the
 * game's starting state, so a change to that state breaks them.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { raisePointer } from '#engine';
import { click, nodeAt, passTime, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { playGame, push } from '#local/headless';
import { changeExp } from '#local/levels';
import { settle, takeRewards } from '#modules/base/headless';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { MailModule } from '#modules/mail/MailModule';
import { WindowManager } from '#modules/window/WindowManager';
import { ResourceType } from '#tables/Enumerations';
import { FunctionConst as F } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { MainUIModule } from './MainUIModule';
import { mainButtons } from './view/mainButtons';
import { NpcTalkPanel } from './view/NpcTalkPanel';
import type { OffLineGiftPanel } from './view/OffLineGiftPanel';

/**
 * The situations name the starting state that the local game is to prepare. The view is taken as
 * present, so a main screen that has not opened fails at its first use.
 */
async function play(...situations: string[]) {
  const { player } = await playGame({ situations });
  return { player, view: MainUIModule.getInstance().moduleUI! };
}

/**
 * What is granted reaches the client's bag only later, hence the wait before the item is read.
 */
async function inBag(tempId: number) {
  const find = () => BagData.getInstance().getBagItemVOBytemplateId(tempId);
  await until(find, 'the item');
  return find()!;
}

/**
 * An `iconTime` of 0 stands for no countdown; the offer below passes 3 and reads '00:00:03'.
 */
const open = (id: number, iconTime = 0) => FuncIconModule.getInstance().openFunc({ list: [{ id, iconTime }] });

test('every button can be reached and asks for its window, and nothing covers the hero', async () => {
  const { view } = await play();
  const { x, y } = GameData.leadRole!.toStage({ x: 0, y: -40 });
  // Where no node is hit, the top layer stands in for it. It lies outside the fixed layer, so an
  // empty spot passes too.
  expect(LayerManager.fix.contains(nodeAt(x, y) ?? LayerManager.top)).toBe(false);

  // With the dispatch stubbed no window opens, which would otherwise cover the buttons still to be
  // clicked.
  const raise = vi.spyOn(DispatchManager, 'dispatchEventN').mockImplementation(() => {});
  onTestFinished(() => raise.mockRestore());
  for (const { control, opens } of mainButtons(view).filter(({ opens }) => opens)) {
    // A button in the strip may be scrolled out of reach. One at x 600 gets the scroll value 500
    // and so stands 100 pixels from the left edge.
    if (view.boxFun.contains(control)) view.panelFun.hScrollBar.value = control.x - 100;
    click(control);
    expect(raise).toHaveBeenCalledWith(ModuleCommand.OPEN_WINDOW_BY_ID, opens);
  }
});

test('an unclaimed mail lights its button until it is claimed; the strip tells of red points out of sight', async () => {
  const { view } = await play();
  expect(RedPointUtil.hasRedFromUI(view.btn_mail)).toBe(true);
  // Each of the two tabs holds something to claim, and the mail button must stay lit until both
  // are done.
  for (const tab of [7011001, 7011002]) {
    DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, tab);
    await settle();
    click(MailModule.getInstance().moduleUI!.btn_get);
    await takeRewards();
    LayerManager.removeAllWindowLayerHandler();
  }
  RedPointUtil.addRedIcon(46);
  await settle(1600);
  // The order is mail button, left arrow, right arrow.
  const dots = () => [view.btn_mail, view.btnLeftFun, view.btnRightFun].map(RedPointUtil.hasRedFromUI);
  // The mail is claimed, and the new red point lies beyond the right edge, so just the right arrow
  // tells of it.
  expect(dots()).toEqual([false, false, true]);
  click(view.btnRightFun);
  // After the click the strip stands at its other end: there is something to go back to on the
  // left, and nothing hidden on the right.
  expect([view.btnLeftFun.visible, view.btnRightFun.visible, dots()[2]]).toEqual([true, false, false]);
});

test('counters follow the purses; dug gold waits for its flight, and unusable entries are passed over', async () => {
  const { player, view } = await play();
  const { GOLD, DIAMOND, HONOR } = ResourceType;
  // A gold entry carries the new total and the gain as strings, as the messages do.
  const dug = (needNum: string) => ({ type: GOLD, needNum, changeValue: '30', actionType: 15009 });
  const rvo = [
    dug('130'),
    dug('160'),
    { type: DIAMOND, needNum: '-5', changeValue: '-9' },
    { type: HONOR, needNum: '1' },
  ];
  await push(player, 'ResourceRefresh_C', { rvo });
  // The gold counter still shows the old sum, because dug gold is held back until `flyGold`. The
  // negative diamond total shows as 0, and the honor entry without a change does not set honor to
  // 1.
  expect([view.txt_gold.text, view.txt_stone.text, GameData.roleVO.honor]).toEqual(['500万', '0', 20_000]);
  view.flyGold(0);
  // Both dug entries fly together: the counter takes the last total, 160, and the label the sum of
  // the gains, 30 + 30.
  expect([view.txt_gold.text, view.lblFlyGold.text, view.lblFlyGold.visible]).toEqual(['160', '+60', true]);
  passTime(1900);
  // The first flight has used up what was held back, so a second call has nothing to show.
  view.flyGold(0);
  expect(view.lblFlyGold.visible).toBe(false);
});

test('experience flies at once unless it was dug, and a new level is celebrated outside fights', async () => {
  const { player, view } = await play();
  changeExp(player, 50, 5);
  // The role starts with 1200 experience, so the dug 50 make 1250. They are counted at once, but
  // the flight is held back.
  await until(() => GameData.roleVO.exp === 1250, 'the dug experience');
  passTime(100);
  expect([view.lblFlyExp.visible, GameData.roleVO.getDigExp()]).toEqual([false, 50]);
  changeExp(player, 70);
  await until(() => view.lblFlyExp.visible, 'the flight');
  // The label shows just the 70 that came last, while the bar has both gains: 1200 + 50 + 70 =
  // 1320.
  expect([view.lblFlyExp.text, view.xwNum.text, view.mainUpgradeEff.isPlaying]).toEqual(['+70', '1320/9320', false]);

  // 1320 + 8000 is exactly the 9320 that the level needs, so this just reaches level 31.
  changeExp(player, 8000);
  player.refresh();
  await until(() => view.mainUpgradeEff.isPlaying, 'the show');
  expect(view.lblLv.text).toBe('31');
  // The first show has to run out, or the last expectation would see it still playing.
  await settle(2500);
  GlobalFlags.isTurnFight = true;
  // The level is raised on the client alone, and the view is told by hand, so the fight flag is
  // what keeps the show away.
  GameData.roleVO.level++;
  view.updateRoleStage();
  passTime(1300);
  expect(view.mainUpgradeEff.isPlaying).toBe(false);
});

test('the bar shows what is left of the experience when the new level has come ahead of it', async () => {
  const { player, view } = await play();
  await push(player, 'ExpRefresh_C', { value: '9000' });
  // The level comes first and the experience later, with a pause between, so the view has to draw
  // the state in which the two do not match.
  player.tellAttributes({ level: ++player.role.level });
  await settle(100);
  await push(player, 'ExpRefresh_C', { value: '20' });
  await settle(100);
  // What is left must be the 20 of the last message; the need of the new level is left open.
  expect(view.xwNum.text).toMatch(/^20\//);
});

test('a piece that is put on shows in its slot, and only an attribute that changes gets an arrow', async () => {
  const { player, view } = await play();
  const power = view.power.text;
  player.grant('10501,1');
  const ring = await inBag(10501);
  bagOf(player).wear(bagOf(player).find(ring.id)!);
  bagOf(player).tellWorn();
  player.refresh();
  // The power is computed anew after the refresh, so its change tells that the ring has arrived on
  // the client.
  await until(() => view.power.text !== power, 'the new power');
  expect(view.grid5.dataSource?.itemVO?.tempId).toBe(10501);

  // Arrows that the ring itself has raised must be gone before a single attribute is pushed.
  await settle(3000);
  const attributeVOs = [{ key: 'gongJi', value: '9999' }];
  await push(player, 'AttributeRefresh_C', { targetId: player.role.userId, attributeVOs });
  await settle();
  const arrows = view.boxBase.children.filter(line => line.childNamed('imgArrow')!.visible).map(({ name }) => name);
  expect(arrows).toEqual(['gongJi']);
  // A place without a grid gives undefined and does not throw.
  expect(view.getStagePointGrid(13)).toBeUndefined();
});

test('closed buttons are hidden, or grey and say what opens them; the offer ends with its time', async () => {
  const { view } = await play('newRole');
  expect([view.btnRune.gray, view.horseBody.gray, view.btnFeisheng.visible]).toEqual([true, true, false]);
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  for (const control of [view.btnRune, view.horseBox]) raisePointer('click', control);
  // The notices come in the order of the clicks: one names the level needed, the other the number
  // of main tasks still to finish.
  expect(notices).toEqual([expect.stringMatching(/\d+级开启符文/), expect.stringMatching(/再完成\d+个主线任务后开启/)]);

  for (const id of [F.FUNCTION_RUNE, F.FUNCTION_ZDFS]) open(id);
  open(F.FUNCTION_SPECIAL_OFFER_GIFT, 3);
  expect([view.btnRune.gray, view.btnFeisheng.x, view.teHuiTime.text]).toEqual([false, 508, '00:00:03']);
  passTime(4200);
  // Once the 3 seconds are over the offer leaves the row, and the button beside it moves by one
  // place of 100 pixels, from 508 to 608.
  expect([view.btn_teHui.visible, view.teHuiTime.visible, view.btnFeisheng.x]).toEqual([false, false, 608]);
});

test('idle tokens bring up the hint until digging is automatic; a token flies and lands once', async () => {
  const { view } = await play();
  await settle(10_000);
  expect(view.imgTipAutoFight.visible).toBe(true);
  // The hint goes as soon as the setting is on and the check has run. Turning it off again below
  // does not bring the hint back by itself.
  SettingManager.autoDig = true;
  view.checkTipAutoFight();
  // A real dig would send a token of its own, in place of these.
  SettingManager.autoDig = false;
  const onEnd = vi.fn();
  // Both calls share one `onEnd`, so a count of 1 shows that two tokens in quick succession land
  // as one.
  for (const _ of [1, 2]) MoneyUtil.btnDig!.onFlyLingPai(-200, -500, { x: 9, y: 11, onEnd });
  await settle();
  expect([view.imgTipAutoFight.visible, onEnd.mock.calls.length]).toEqual([false, 1]);
});

test('offline earnings show once and until they are read, and a talk runs its handler however it ends, unless another takes over', async () => {
  const { player } = await play('mainUIOffline');
  const gift = LayerManager.subPanel.uiList[0] as OffLineGiftPanel;
  expect(gift._list.itemGridVOs.map(({ itemVO }) => itemVO!.num)).toEqual([4100, 24, 18_000]);
  WindowManager.getInstance().removeOtherWindow();
  click(gift.btn_yes);
  // A reward without offline time must not open the panel again.
  await push(player, 'GuajiReward_C', { addValue: '5', offlineTime: 0 });
  expect(gift.onStage).toBe(false);

  const talk = NpcTalkPanel.getInstance();
  const ended: string[] = [];
  talk.showNpcText('2', () => ended.push('replaced'));
  // This takes over from the talk before, whose handler is therefore dropped. The entry 999 has no
  // text and is skipped.
  talk.showNpcText('1,999,2', () => ended.push('read'));
  // The elements of the array are evaluated from left to right, so the text is read before the
  // click turns the page.
  const pages = [1, 2, 3].map(() => [talk.txt_desc.text.slice(0, 4), click(talk)][0]);
  talk.showNpcText('', () => ended.push('empty'));
  talk.showNpcText(1, () => ended.push('dropped'));
  talk.forceStop(false);
  // An empty talk ends at once and still runs its handler, while `forceStop(false)` ends one
  // without running it.
  expect([pages, ended, talk.onStage]).toEqual([['山门已开', '山门已开', '修行之路'], ['read', 'empty'], false]);
});
