import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { GameData } from '#data/GameData';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { DisplayNode } from '#engine';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { treasuryOf } from '#local/features/faBao/faBao';
import { TOKEN, TOKEN_PRICE } from '#local/features/faBao/treasures';
import { personFighter } from '#local/fights/fighters';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import {
  alerts,
  hearSources,
  openWindow,
  plain,
  press,
  regainLink,
  settle,
  startModules,
  topWindow,
} from '../base/headless';
import { AdModule } from '../video/AdModule';
import { FaBaoModule } from './FaBaoModule';
import { makeTempData } from './faBaoRules';
import type { FaBaoCallPanel } from './view/FaBaoCallPanel';
import type { FaBaoChangePanel } from './view/FaBaoChangePanel';
import type { FaBaoDetailPanel } from './view/FaBaoDetailPanel';
import type { FaBaoEditPanel } from './view/FaBaoEditPanel';
import type { FaBaoGongMingPanel } from './view/FaBaoGongMingPanel';
import type { FaBaoGXPanel } from './view/FaBaoGXPanel';

let player: Player;
let notices: string[];
let sources: number[];

beforeEach(() => {
  startModules();
  notices = [];
  sources = hearSources();
  useNotice(text => notices.push(text));
});

const view = () => FaBaoModule.getInstance().moduleUI!.panelView;
const panel = <Panel extends DisplayNode>() => topWindow<BaseTitleFrame<Panel>>().panelView;
const cellOf = (id: number) => view()._list.cells.find(cell => cell.dataSource.pzVO.id === id)!;
const carried = () => personFighter(player).fabao!.map(({ id }) => id);

async function open(id: number, ...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, FaBaoModule, AdModule, BagModule));
  GameData.roleVO.diamond = bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  GameParams.h5vars.readAds = true;
  openWindow(id);
  await settle();
}

test.each([
  [[], [1, 0, 0]],
  [[{ zid: 2, ids: [], status: 1 }], [0, 1, 0]],
  [[3, 1, 2].map(zid => ({ zid, ids: [], status: 0 })), [0, 0, 0]],
])('the combinations %j are completed', (known, states) => {
  expect(makeTempData(known).map(({ status, ids }) => [status, ids])).toEqual(states.map(state => [state, [0, 0, 0]]));
});

test('a treasure is composed, and another raised across a skill level until its shards are gone', async () => {
  await open(FunctionUIConst.UI_FABAO);
  expect([view().txt_count.text, cellOf(109).txt_jd.text]).toEqual(['神兵(6/12)', '14/10']);
  await press(cellOf(106));
  const detail = panel<FaBaoDetailPanel>();
  expect([detail.txt_name, detail.txt_down].map(plain)).toEqual(['玄龟盾 未获得', '解锁后：攻击+18']);
  await press(detail.btn_up);
  expect([topWindow<FaBaoGXPanel>().titleSkin, view().txt_count.text]).toEqual(['res/bg/img_gxhd.png', '神兵(7/12)']);
  topWindow<FaBaoGXPanel>().close();
  await press(detail.btn_up);
  expect(sources).toEqual([TOKEN + 6]);

  await press(detail.btn_right);
  expect(detail.dataSource.pzVO.id).toBe(109);
  await press(detail.btn_left);
  expect(detail.dataSource.pzVO.id).toBe(108);

  view().showDetailInfo(FaBaoConfig.getInstance().faBaoDic.get(103));
  expect([detail.jd.width, plain(detail.txt_down)]).toEqual([336, '神兵5级：摄魂清音2级']);
  click(detail.btn_up);
  await press(detail.btn_up);
  expect([topWindow<FaBaoGXPanel>().txt_lv1.text, topWindow<FaBaoGXPanel>().txt_lv2.text]).toEqual(['4级', '5级']);
  expect([detail.txt_lv1.text, detail.jd.width, treasuryOf(player).levels.get(103)]).toEqual(['6', 0, 5]);
});

test('what is taken in, ticked or switched to is carried into fights', async () => {
  await open(FunctionUIConst.UI_FABAO);
  await press(view().figures[0]!);
  const detail = panel<FaBaoDetailPanel>();
  expect([detail.txt_max.visible, detail.btn_up.visible]).toEqual([true, false]);
  await press(detail.btn_xia);
  expect([carried(), view().figures[0]!.box.visible]).toEqual([[102], false]);
  await press(detail.btn_shang);
  topWindow<DisplayNode>().removeSelf();

  await press(view().figures[2]!);
  const editor = topWindow<FaBaoEditPanel>();
  for (const index of [2, 3, 0, 3]) click(editor._list.cellAt(index)!);
  expect([notices, carried()]).toEqual([['已达组合上限'], [101, 102]]);
  await press(editor.btn_yes);
  expect(carried()).toEqual([104, 102, 103]);

  await press(view().btn_change);
  const rows = topWindow<FaBaoChangePanel>()._list;
  await press(rows.cellAt(1)!.btn_xieDai);
  expect([carried(), rows.cells.map(row => row.txt_now.visible)]).toEqual([
    [103, 104, 105],
    [false, true, false],
  ]);
});

test('what is ticked stays when the server tells the combinations anew or switches them', async () => {
  await open(FunctionUIConst.UI_FABAO);
  await press(view().btn_edit);
  const editor = topWindow<FaBaoEditPanel>();
  const ticked = () => editor._list.cells.flatMap((cell, index) => (cell.img_gou.visible ? index : []));
  click(editor._list.cellAt(0)!);
  await push(player, 'FabaoFight_C', { zid: 2 });
  expect(ticked()).toEqual([2, 3, 4]);
  await regainLink();
  expect(ticked()).toEqual([1]);
  await press(editor.btn_yes);
  expect(carried()).toEqual([102]);
});

test('closed places take nothing, and an editor without a combination sends nothing', async () => {
  await open(FunctionUIConst.UI_FABAO, 'faBaoOnePlace');
  FuncOpenManager.getInstance().removeFuncOpen(FunctionConst.FUNCTION_FABAO_POS2);
  view().showInfo();
  await press(view().figures[1]!);
  expect([LayerManager.subPanel.uiList.length, view().figures[1]!.txt_tip.text]).toEqual([1, '角色80级解锁']);
  await press(cellOf(102));
  await press(panel<FaBaoDetailPanel>().btn_shang);
  expect(notices).toEqual(['该神兵位尚未解锁']);
  topWindow<DisplayNode>().removeSelf();

  await push(player, 'FabaoFight_C', { zid: 9 });
  await press(view().btn_edit);
  click(topWindow<FaBaoEditPanel>()._list.cellAt(1)!);
  await press(topWindow<FaBaoEditPanel>().btn_yes);
  expect(notices.slice(1)).toEqual(['已达组合上限']);
});

test('a resonance is activated once all its members are there', async () => {
  await open(FunctionUIConst.UI_FABAO);
  openWindow(FunctionUIConst.UI_FABAO_GONG_MING);
  await settle();
  const rows = panel<FaBaoGongMingPanel>()._list;
  await press(rows.cellAt(3)!.btn_jh);
  expect(notices).toEqual(['激活条件尚未达成']);
  await press(rows.cellAt(0)!.btn_jh);
  await press(rows.cellAt(0)!.btn_jh);
  expect([...treasuryOf(player).resonances].slice(1).flat()).toEqual([2, 2, 3, 1]);
  const row = rows.cells.find(({ dataSource }) => dataSource.pzVO.id === 2)!;
  expect([row.txt_attr, row.txt_need].map(plain)).toEqual(['攻击60', '组合内神兵均达到等级10可升级(1/3)']);
  expect(RedPointUtil.hasRedFromUI(view().btn_gm)).toBe(false);
});

test('summons pay once for a double click, show their cards, and count the guarantee down', async () => {
  await open(FunctionUIConst.UI_FABAO_CALL);
  const call = topWindow<FaBaoCallPanel>();
  click(call.btn_qljs);
  await press(call.btn_qljs);
  await press(call.btn_js, 1000);
  expect(call.cardBox.numChildren).toBe(0);
  await settle(600);
  expect(call.cardBox.children.map(({ x, y }) => `${x},${y}`).join(' ')).toBe('0,0 134,-134 268,0 402,-134 536,0');
  expect([call.txt_need2.text, plain(call.txt_desc)]).toEqual(['7/5', '再祭祀1次，必定出现(仙器)(神器)神兵']);

  await press(call.img_mask);
  click(call.btn_check);
  await press(call.btn_play, 7000);
  expect([call.cardBox.numChildren, call.txt_free.text, call.txt_money1.text]).toEqual([1, '免费次数：2/3', '7']);

  await press(call.img_mask);
  // The second half of a double tap hits the cards, which come up at once.
  await press(call.btn_js, 400);
  await press(call.img_mask);
  expect(call.cardBox.numChildren).toBe(1);
});

test.each([
  ['okButton', 10 * TOKEN_PRICE, []],
  ['noButton', 0, [TOKEN]],
] as const)('a silenced purchase repeats the answer of its %s', async (answer, price, shown) => {
  await open(FunctionUIConst.UI_FABAO_CALL, 'faBaoNoTokens');
  const call = topWindow<FaBaoCallPanel>();
  const before = GameData.roleVO.diamonds;
  click(call.btn_check);
  await press(call.btn_qljs);
  const [alert] = alerts();
  expect(alert!.txtContent.text).toBe('是否消耗600元宝购买引灵香?');
  click(alert!.noMoreCheck);
  await press(alert![answer]);
  if (call.img_mask.visible) click(call.img_mask);
  await press(call.btn_qljs);
  expect([before - bagOf(player).balanceOf(ClientConst.DIAMOND_BIND), sources]).toEqual([price, shown]);
});

test('a result that the closed screen was about to show is not shown at its next opening', async () => {
  await open(FunctionUIConst.UI_FABAO_CALL);
  const call = topWindow<FaBaoCallPanel>();
  await press(call.btn_js);
  await press(call.btn_close);
  await press(view().btn_call, 2000);
  expect([call.img_mask.visible, call.cardBox.numChildren, call.txt_money1.text]).toEqual([false, 0, '11']);
});
