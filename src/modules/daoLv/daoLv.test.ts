import { expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { bondOf, STAMINA_EVERY } from '#local/features/daoLv/bonds';
import { KNOT } from '#local/features/daoLv/rows';
import { enterWorldIn } from '#local/headless';
import { BagModule } from '#modules/bag/BagModule';
import { ShopModule } from '#modules/shop/ShopModule';
import type { BuyCountPanel } from '#modules/shop/view/BuyCountPanel';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, press, regainLink, settle, startModules, topWindow } from '../base/headless';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { DaoLvWindowModule } from './DaoLvWindowModule';
import { getDesc } from './daoLvRules';
import { TaoistCoupleModule } from './TaoistCoupleModule';
import { TaoistCoupleTravelModule } from './TaoistCoupleTravelModule';
import type { DaoLvTiaoZhanItem } from './view/DaoLvTiaoZhanItem';

const FLIGHT_MS = 1200;

const list = () => TaoistCoupleModule.getInstance().moduleUI!;
const tabs = () => DaoLvWindowModule.getInstance().moduleUI!.btnTab;
const plain = ({ text }: { text: unknown }) => HtmlUtil.filterHtml(`${text}`);

async function enter(...situations: string[]) {
  startModules();
  const { player } = await enterWorldIn(situations, DaoLvWindowModule, BagModule, ShopModule, ...fightModules);
  Object.assign(GameData.roleVO, { level: player.role.level, stage: player.role.stage });
  openWindow(FunctionUIConst.UI_DAO_LV);
  await settle();
  return player;
}

async function openCard(index: number) {
  await press(list()._list.cellAt(index)!);
  return list().page!;
}

async function openTravels() {
  await press(tabs().items[1]!);
  return TaoistCoupleTravelModule.getInstance().moduleUI!;
}

test('companions are unlocked by progress or by items, when the server says that it is enough', async () => {
  const player = await enter();
  const page = await openCard(1);
  await press(page.btn_unLock);
  expect([page.hgdNum.text, page.zlBox.visible, list()._list.cellAt(1)!.imgMask.visible]).toEqual(['1', true, false]);

  await press(page.btn_right);
  expect([plain(page.txt_unLockNeed), page.jd.caption.text]).toEqual(['同心结(4/3)', '0/60']);
  click(page.btn_unLock);
  await press(page.btn_unLock);
  expect([bagOf(player).balanceOf(KNOT), page.btn_fight.visible]).toEqual([1, true]);

  await press(page.btn_right);
  expect([plain(page.txt_unLockNeed), page.btn_unLock.disabled]).toEqual(['累计游历10次(0/10)', true]);
});

test('gifts raise the favour across a talent, and one that runs out gives up the selection', async () => {
  await enter();
  const page = await openCard(0);
  await press(page.btn_zl);
  expect([page.btn_left.visible, page.jd.caption.text, list().levelUp.made]).toEqual([false, '10/120', undefined]);

  click(page._list.cellAt(2)!);
  click(page.btn_check);
  await regainLink();
  await press(page.btn_zl);
  expect([page.hgdNum.text, page.jd.caption.text, page._list.selectedIndex]).toEqual(['5', '90/140', 0]);
  expect(plain(list().levelUp.shown!.txt_attr)).toBe('攻击加成0.5%');
  list().levelUp.close();
  click(page._list.cellAt(2)!);
  await regainLink();
  expect(page._list.selectedIndex).toBe(2);

  await press(page.btn_xiang);
  const dialog = page.bonuses.shown!;
  const [reached, next] = dialog._list.cells;
  expect([reached!.yjh.visible, next!.txt_lv.text]).toEqual([true, '2']);
  expect([next!.jd1.skin, next!.jd2.skin]).toEqual(['daoLv/img_jd1.png', 'daoLv/img_jd2.png']);
  for (const tab of [1, 0, 1]) await press(dialog.btn_tab.items[tab]!);
  expect(dialog.boxes.map(({ _list }) => _list.array[0]!.lv)).toEqual([1, 6, 11, 16]);
});

test('a gift raises the total, and its late answer leaves the page at whom the player has turned to', async () => {
  await enter();
  const page = await openCard(0);
  click(page._list.cellAt(2)!);
  click(page.btn_check);
  click(page.btn_zl);
  click(page.btn_right);
  await settle();
  expect([page.companionId, plain(list().txt_attr1)]).toEqual([2, expect.stringContaining('0.5%')]);
});

test('at the top level she takes no more gifts', async () => {
  await enter('daoLvDevoted');
  const { txt_max, zlBox, unLockBox, jd, txt_need } = await openCard(0);
  expect([txt_max.visible, zlBox.visible, unLockBox.visible]).toEqual([true, false, false]);
  expect([jd.caption.text, txt_need.text]).toEqual(['', '好感度等级达到20级']);
});

test('a victory moves the ladder, and the next companion never shows it', async () => {
  const player = await enter('fightsWon');
  const page = await openCard(0);
  await press(page.btn_fight);
  const { _list } = page.challenges.shown!.panelView;
  const marks = ['ytz', 'btn_fight', 'txt_tip2', 'lock'] as const;
  const states = () => _list.cells.map(row => marks.filter(mark => (row as DaoLvTiaoZhanItem)[mark].visible).join());
  expect(states()).toEqual(['btn_fight', 'txt_tip2', 'lock', 'lock']);

  click(_list.cellAt(0)!.btn_fight);
  await finishFight();
  await closeResult();
  expect([bondOf(player, 1).won, ...states()]).toEqual([1, 'ytz', 'btn_fight', 'lock', 'lock']);

  page.challenges.close();
  page.showInfo(list()._list.array[4]!);
  click(page.btn_fight);
  expect(_list.array).toEqual([]);
  await settle();
  expect(states()).toEqual(['btn_fight', 'lock', 'lock', 'lock']);
});

test('the link of the workers opens the fifth companion, the id of the travels the list', async () => {
  await enter();
  await openTravels();
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, FunctionUIConst.UI_DAO_LV, [1]);
  await settle();
  expect(list().page!.plate.txt_name.text).toBe('桃\n夭\n夭');

  LayerManager.subPanel.removeChildren();
  openWindow(FunctionUIConst.UI_DAO_LV_YOU_LI);
  await settle();
  expect([list().onStage, list().page!.onStage]).toEqual([true, false]);
});

test('a travel is paid once and shown also when the page is left; ten take what stamina there is', async () => {
  const player = await enter();
  const map = await openTravels();
  expect(plain(map.txt_time)).toMatch(/^00:(29:5\d|30:00)后恢复1点体力$/);
  click(map.btn_yl);
  click(map.btn_yl);
  await press(tabs().items[0]!, FLIGHT_MS);
  expect(map.result.shown!._list.array.length).toBeGreaterThan(0);
  map.result.close();

  player.clock.advance(STAMINA_EVERY);
  await openTravels();
  expect(map.txt_num.text).toBe('体力：17/30');
  click(map.btn_check);
  for (const left of [7, 0]) {
    await press(map.btn_yl, FLIGHT_MS);
    expect([map.txt_num.text, map.traveller.onStage]).toEqual([`体力：${left}/30`, false]);
    map.result.close();
  }
});

test('without stamina the button offers the pills; a low realm allows single travels only', async () => {
  await enter('daoLvTired');
  const map = await openTravels();
  await press(map.btn_yl);
  const dialog = topWindow<TabFrame2<BuyCountPanel>>();
  await press(dialog.panelView.btnBuy);
  expect([map.txt_num.text, dialog.onStage]).toEqual(['体力：8/30', false]);

  const notices: string[] = [];
  useNotice(text => notices.push(text));
  GameData.roleVO.stage = 1;
  click(map.btn_check);
  expect([map.btn_check.selected, notices]).toEqual([false, ['境界达到炼气后期解锁十连游历']]);
});

test('the text of a talent is filled by its kind', async () => {
  await enter();
  const cases = [
    [1, 155, '1.55 {1}'],
    [2, '255,230300', '2.5 青竹酒'],
    [3, '230300', '青竹酒 1'],
    [3, '999,2', '{0} {1}'],
    [4, '200,7', '2 {1}'],
    [5, 15, '15 {1}'],
    [6, '120,999', '{0} {1}'],
    [7, 'gongJi,5', '攻击+5'],
    [8, 1, '{0} {1}'],
  ] as const;
  const talent = { friendId: 1, lv: 5, opinionText: '', effectsText: '{0} {1}' };
  for (const [specialEffectsType, effectsFactor, text] of cases) {
    expect(HtmlUtil.filterHtml(getDesc({ ...talent, specialEffectsType, effectsFactor }))).toBe(text);
  }
});
