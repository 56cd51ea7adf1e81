import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { stage } from '#engine';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { settingsOf } from '#local/features/setting';
import { CRYSTAL, LOCK } from '#local/features/tianDao/laws';
import { daoOf } from '#local/features/tianDao/tianDao';
import { enterWorld, enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { alerts, openWindow, plain, press, regainLink, settle, startModules, topWindow } from '../base/headless';
import { SettingModule } from '../setting/SettingModule';
import { TianDaoData } from './TianDaoData';
import { TianDaoModule } from './TianDaoModule';
import type { TianDaoLanJie } from './view/TianDaoLanJie';
import type { TianDaoUnLockTip } from './view/TianDaoUnLockTip';

/**
 * Set by open, so a test that enters the world by itself must not rely on it.
 */
let player: Player;

beforeEach(startModules);

/**
 * Looked up at each call, because the view exists only once the window has been opened.
 */
const view = () => TianDaoModule.getInstance().moduleUI!;

/**
 * The situations name starting states of the local world. The settle lets the first state arrive
 * before a test goes on.
 */
async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, TianDaoModule, BagModule, SettingModule));
  openWindow(FunctionUIConst.UI_TIAN_DAO);
  await settle();
}

/**
 * Goes from the rings to the cards of type 1, then through the ball of the first card. The
 * sub-type page exists only after its reply, so the panel is read last.
 */
async function openFirstLaw() {
  await press(view().btn_1);
  await press(view().detailPanel!.cards[0]!.gwBox);
  return view().ganWuPanel!;
}

test('slots open with comprehensions, apart for each body, and back leads through all pages', async () => {
  await open();
  // The second tab is another body than the active one. Its first law starts without
  // comprehensions, hence 0/2 on the second slot.
  await press(view().tab.items[1]!);
  const page = await openFirstLaw();
  expect([page.btn_th.disabled, plain(page.infoPanel.cellAt(1)!.txt_attr1)]).toEqual([
    true,
    expect.stringContaining('0/2次后'),
  ]);
  // The click and the press follow each other without a wait, so the second falls while a
  // comprehension is under way and must not count. Two rounds at 5 crystals take 300 down to 290.
  for (let times = 0; times < 2; times++) {
    click(page.btn_gw);
    await press(page.btn_gw);
    await press(page.btn_th);
  }
  // The first body keeps its 4 attributes and the third its 0. Just the second has gained, one
  // slot per round.
  expect([daoOf(player).bodies.map(([law]) => law!.attrs.length), bagOf(player).balanceOf(CRYSTAL)]).toEqual([
    [4, 2, 0],
    290,
  ]);

  // Back is hit twice in a row here too, yet it must lead up one page, to the cards, and not on to
  // the rings.
  click(page.btn_back);
  await press(page.btn_back);
  expect([view().detailPanel!.onStage, view().detailPanel!.cards[0]!._list.array.length]).toEqual([true, 2]);
  await press(view().detailPanel!.btn_back);
  await press(view().btn_back);
  expect(view().onStage).toBe(false);
});

test('its pages too keep clear of a notch that comes when the phone is turned', async () => {
  await open();
  const { btn_back } = await openFirstLaw();
  // Measured on the stage, so the shift counts wherever in the tree it is applied.
  const before = btn_back.toStage({ x: 0, y: 0 }).y;
  LayerManager.cutTop = 60;
  stage.raise('resize');
  expect(btn_back.toStage({ x: 0, y: 0 }).y).toBe(before + 60);
});

test('each opening starts on the rings of the active body, where a locked type tells its condition', async () => {
  await open();
  // Type 2 is locked at first, so its button brings up the tip with the condition instead of a
  // page.
  await press(view().btn_2);
  expect(plain(topWindow<TianDaoUnLockTip>().txt_desc)).toMatch(/水之法则\(3\/4\).*【击晕】,【吸血】/s);
  topWindow<TianDaoUnLockTip>().close();
  await openFirstLaw();
  // Opening the window while it is already open must leave it on the stage.
  openWindow(FunctionUIConst.UI_TIAN_DAO);
  expect(view().onStage).toBe(true);

  view().close();
  // The active body changes while the window is closed. The next opening must drop the page left
  // behind, ask for body 2 and put the label at 486, the third of the places.
  GameData.roleVO.fsId = 2;
  openWindow(FunctionUIConst.UI_TIAN_DAO);
  await settle();
  expect([view().pBox.visible, view().txt_tip.x, TianDaoData.getInstance().msg!.fsId]).toEqual([false, 486, 2]);
});

test('a page that is opened before the state has come stays', async () => {
  await open();
  view().close();
  // No settle follows, so the button is pressed before the new state is there. When that state
  // arrives it must refresh the page of the type and not bring back the rings.
  openWindow(FunctionUIConst.UI_TIAN_DAO);
  await press(view().btn_1);
  expect(view().detailPanel!.onStage).toBe(true);
  await press(view().detailPanel!.btn_back);
  expect([view().detailPanel!.onStage, view().onStage]).toEqual([false, true]);
});

test('a locked attribute stays, and costs a lock at each comprehension', async () => {
  await open('tianDaoAllOpen');
  expect([view().lock1.visible, view().lock2.visible]).toEqual([false, false]);
  const page = await openFirstLaw();
  const row = (index: number) => page.infoPanel.cellAt(index)!;
  await press(row(0).lockBox);
  const [question] = alerts();
  // The tick silences the question although the answer is no. Row 0 stays unlocked, and rows 1 and
  // 2 are then locked without being asked about.
  click(question!.noMoreCheck);
  await press(question!.noButton);
  expect(page.boxNeed2.visible).toBe(false);
  await press(row(1).lockBox);
  await press(row(2).lockBox);
  await press(page.btn_gw);
  // The locked place is offered what it holds already. Two locked rows at one lock each make the 2
  // of 10/2.
  expect([row(1).txt_attr2.text, page.boxNeed2.txtNum.text]).toEqual([row(1).txt_attr1.text, '10/2']);
});

test('a lock that cannot be paid shows its source', async () => {
  await open('tianDaoNoLocks');
  // Collects the parameters of each window that is asked for, and serves as the listener's owner
  // as well.
  const asked: unknown[] = [];
  DispatchManager.addEventListener(
    ModuleCommand.OPEN_WINDOW_BY_ID,
    (_: number, params?: unknown) => asked.push(params),
    asked,
  );
  const page = await openFirstLaw();
  await press(page.infoPanel.cellAt(0)!.lockBox);
  await press(alerts()[0]!.okButton);
  // Saying yes without a lock in the bag leads to the source of the item, and the row stays
  // unlocked.
  expect([asked, page.boxNeed2.visible]).toEqual([[[LOCK, 1]], false]);
});

// The columns are the quality and key of the new attribute, the amount of the same key that the
// locked place holds, if any, and whether a warning is due. The new amount is 9 throughout, so a
// locked 9 loses nothing while a locked 8 does.
test.each([
  ['of the threshold', 5, 'fangYu', '', true],
  ['below it', 4, 'fangYu', '', false],
  ['that a ticked row has chosen', 1, 'gongJi', '', true],
  ['that an unticked row has chosen', 1, 'minJie', '', false],
  ['that its locked place has already', 5, 'fangYu', '9', false],
  ['of which its locked place has another amount', 5, 'fangYu', '8', true],
])('the intercept and a new attribute %s', async (_, quality, key, locked, warns) => {
  await open();
  const page = await openFirstLaw();
  await press(page.btn_lj);
  const popup = topWindow<TianDaoLanJie>();
  const [first, second] = popup.infoPanel.cells;
  // Index 4 stands for quality 5 and above, as the indices count from 0 and the qualities from 1.
  popup.combox.selectedIndex = 4;
  first!.combox.selectedIndex = 3;
  await press(second!.combox);
  // The first row has taken entry 3, so the second may not choose it, although the first is not
  // ticked.
  expect(second!.combox.list.cells.map(entry => entry.mouseEnabled).slice(0, 4)).toEqual([true, true, true, false]);
  await press(second!.combox.list.cellAt(1)!);
  click(second!.btn_check);
  await press(popup.btn_close);

  const chabgeAttrs = [{ index: 1, quality, attr: { key, value: '9' } }];
  const attrs = locked ? [{ index: 1, quality, attr: { key, value: locked }, lock: 1 }] : [];
  await push(player, 'TiandaoGanwuMain_C', { type: 1, subType: 101, attrs, chabgeAttrs });
  await press(page.btn_gw);
  // A warning holds the comprehension back and the 300 crystals stay. Without one it is sent at
  // once and costs 5.
  expect([alerts().length, bagOf(player).balanceOf(CRYSTAL)]).toEqual(warns ? [1, 300] : [0, 295]);
  // The fields of a row are its number, tick, choice and quality. Row 1 carries the threshold 5
  // and the unticked choice 3, row 2 the ticked choice 1.
  expect(SettingManager.getInst().getData('TianDao')).toMatch(/^1aa101aa1_0_3_5bb2_1_1_4bb3_0_0_4/);
});

test('the intercept that was set holds after the next login, for its body alone', async () => {
  await open();
  await press((await openFirstLaw()).btn_lj);
  topWindow<TianDaoLanJie>().combox.selectedIndex = 5;
  topWindow<TianDaoLanJie>().infoPanel.cellAt(2)!.combox.selectedIndex = 2;
  await press(topWindow<TianDaoLanJie>().btn_close);
  const setting = settingsOf(player).text;

  // Starting the modules again drops what they held, so the choices can come back only from the
  // pushed setting.
  startModules();
  await open();
  await push(player, 'HangSendSetting_C', { setting });
  await press((await openFirstLaw()).btn_lj);
  const { combox, infoPanel } = topWindow<TianDaoLanJie>();
  // The first number is the threshold, index 5 for quality 6, and the other four are the choices
  // of the rows.
  expect([combox, ...infoPanel.cells.map(row => row.combox)].map(one => one.selectedIndex)).toEqual([5, 0, 0, 2, 0]);
  // Body 1 was not edited and keeps the threshold 4.
  expect(TianDaoData.getInstance().setDataDic[1]![0]!.rows[0]!.quality).toBe(4);
});

test('new attributes whose reply was lost with the link show when it is back', async () => {
  await open();
  const page = await openFirstLaw();
  const law = daoOf(player).bodies[0]![0]!;
  // Puts a result on the server side that the client has not been told of. Regaining the link must
  // fetch it and enable the button that takes it.
  law.pending = law.attrs;
  await regainLink();
  expect([page.onStage, page.btn_th.disabled]).toEqual([true, false]);
});

test('settings that arrive late count until the player has edited', async () => {
  await enterWorld(TianDaoModule);
  const dao = TianDaoData.getInstance();
  const sub = dao.getSubTypeVO(1, 101)!;
  const thresholdWith = (text: string) => {
    // Replaces the stored text directly, as settings from the server would, and reads the
    // threshold again.
    SettingManager.getInst().settingData.TianDao = text;
    return dao.thresholdOf(sub);
  };
  expect([thresholdWith(''), thresholdWith('1aa101aa1_0_0_6')]).toEqual([4, 6]);
  dao.changeSet(sub, 1, { quality: 2 });
  // The edit to 2 wins over the 5 that the later text asks for.
  expect(thresholdWith('1aa101aa1_0_0_5')).toBe(2);
});
