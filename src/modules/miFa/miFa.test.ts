import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { bagOf } from '#local/Bag';
import { INSIGHT, mifa, seals, TOKEN, TOKEN_PRICE } from '#local/features/miFa/arts';
import { libraryOf } from '#local/features/miFa/Library';
import { personFighter } from '#local/fights/fighters';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { BagModule } from '../bag/BagModule';
import { alerts, hearSources, openWindow, press, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { ReportManager } from '../report/ReportManager';
import { SpriteFrontWindowModule } from '../spriteFront/SpriteFrontWindowModule';
import { AdModule } from '../video/AdModule';
import { ZdfsModule } from '../zdfs/ZdfsModule';
import { MiFaModule } from './MiFaModule';
import { completeCombinations, openArt } from './miFaRules';
import type { MiFaChangePanel } from './view/MiFaChangePanel';
import type { MiFaEditPanel } from './view/MiFaEditPanel';
import type { MiFaGetPanel } from './view/MiFaGetPanel';

const { UI_MI_FA_BASE, UI_MI_FA_TUI_YAN, UI_MI_FA_TU_JIAN } = FunctionUIConst;

let player: Player;
let notices: string[];
let sources: number[];

beforeEach(() => {
  startModules();
  notices = [];
  sources = hearSources();
  useNotice(text => notices.push(text));
});

const view = () => MiFaModule.getInstance().moduleUI!;
const plain = ({ text }: { text: string }) => HtmlUtil.filterHtml(text).replaceAll('&nbsp;', ' ');
const listed = () => view()._list.array.map(entry => entry!.pzVO!.id);
const worn = () => view().slots.map(slot => slot.dataSource.msgVO?.id ?? 0);
const held = (id: number) => bagOf(player).balanceOf(id);

async function open(id: number, ...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, SpriteFrontWindowModule, AdModule, BagModule));
  GameData.roleVO.diamond = held(ClientConst.DIAMOND_BIND);
  GameData.roleVO.goldCoin = held(ClientConst.COIN);
  GameParams.h5vars.readAds = true;
  openWindow(id);
  await settle();
}

async function detailOf(id: number) {
  openArt({ pzVO: mifa[id - 1] });
  await settle(100);
  return view().detailPanel!.panelView;
}

test.each([
  [[], [1, 0, 0]],
  [[{ id: 2, keyIds: [], status: 1 }], [0, 1, 0]],
  [[{ id: 1, keyIds: [], status: 0 }], [0, 0, 0]],
])('the combinations %j are completed', (known, states) => {
  expect(completeCombinations(known).map(({ status, keyIds }) => [status, keyIds])).toEqual(
    states.map(state => [state, [0, 0, 0, 0]]),
  );
});

test('a new art is opened, worn, levelled to its cap, broken through and reset', async () => {
  await open(UI_MI_FA_BASE);
  expect([worn(), listed()]).toEqual([
    [5, 9, 15, 0],
    [5, 3, 1, 2, 4, 6],
  ]);
  libraryOf(player).arts.get(21)!.num = 3;
  MiFaModule.getInstance().onArcaneMain_S();
  await press(view().slots[3]!);
  expect(view().xin3.visible).toBe(true);
  await press(view()._list.cellAt(0)!.infoBox);
  const detail = view().detailPanel!.panelView;
  expect([view().xin3.visible, libraryOf(player).arts.get(21)!.isNew]).toEqual([false, false]);

  await press(detail.btn_change);
  await press(detail.btn_zb);
  click(detail.btn_levelUp);
  for (let times = 0; times < 5; times++) await press(detail.btn_levelUp);
  expect(notices).toEqual(['无需重置', '已达当前阶等级上限，请先突破']);
  expect([worn()[3], detail.txt_lv.text, RedPointUtil.hasRedFromUI(detail.btn_levelUp)]).toEqual([21, '5级', false]);

  await press(detail.btn_tp);
  await press(detail.btn_tp);
  expect([detail.txt_stage.text, detail.txt_lvMax1.text, sources]).toEqual(['2阶(心法)', '10', [mifa[20]!.upPropCsm]]);
  expect(plain(detail.txt_desc)).toContain('180%');

  await press(detail.btn_change);
  const promised = detail.resetPanel!._list.itemGridVOs.map(({ itemVO }) => `${itemVO!.tempId} x${itemVO!.num}`);
  await press(detail.resetPanel!.btn_get);
  expect((await takeRewards()).sort()).toEqual(promised);
  expect([view().slots[3]!.txt_lv.text, held(INSIGHT)]).toEqual(['2阶1级', 400]);
});

test('a draw screen that is closed as a new day begins stays closed', async () => {
  await open(UI_MI_FA_TUI_YAN);
  const draw = view().tuiYanPanel!;
  expect(draw.onStage).toBe(true);
  DispatchManager.dispatchEvent(ModuleCommand.CONTENTS_OLD);
  draw.removeSelf();
  await settle();
  expect(draw.onStage).toBe(false);
});

test('an art at the top offers no growth, and one that is not owned does nothing', async () => {
  await open(UI_MI_FA_BASE);
  const detail = await detailOf(1);
  const shown = () =>
    [detail.txt_max, detail.maxJi, detail.btn_tp, detail.moneyBox1, detail.btn_zb].map(one => one.visible);
  expect(shown()).toEqual([true, true, false, false, true]);
  await detailOf(6);
  for (const button of [detail.btn_tp, detail.btn_levelUp, detail.btn_change]) await press(button);
  expect([shown(), detail.txt_lvMax2.text, notices, sources]).toEqual([[false, false, true, true, false], '5', [], []]);
});

test('what is switched to, ticked or worn is carried into fights', async () => {
  await open(UI_MI_FA_BASE);
  await press(view().btn_change);
  await press(topWindow<MiFaChangePanel>()._list.cellAt(1)!.btn_xieDai);
  expect([worn(), topWindow<MiFaChangePanel>()._list.cellAt(1)!.txt_now.visible]).toEqual([[1, 7, 13, 20], true]);
  topWindow().removeSelf();

  view().btn_edit.visible = true;
  await press(view().btn_edit);
  for (const index of [1, 0, 1]) click(topWindow<MiFaEditPanel>()._list.cellAt(index)!);
  await press(topWindow<MiFaEditPanel>().btn_yes);
  await press((await detailOf(11)).btn_zb);
  expect([notices, worn(), libraryOf(player).carried]).toEqual([['已达组合上限'], [3, 11, 13, 20], [3, 11, 13, 20]]);
  expect(personFighter(player).skills).toContain(mifa[10]!.skillId);
});

test('another body wears its own arts, also in the window below that of the bodies', async () => {
  await open(UI_MI_FA_BASE, 'zdfsChosen');
  ZdfsModule.getInstance().onZdfsPut_S(2);
  await settle();
  expect(worn()).toEqual([1, 7, 13, 20]);
});

test('seals are taken off, fused and put on', async () => {
  await open(UI_MI_FA_BASE);
  const detail = await detailOf(5);
  detail.onAddClick(2);
  await settle();
  const panel = detail.yinJiPanel!.panelView;
  await press(panel.btn_off);
  expect([panel.btn_off.visible, panel._list.array.map(mark => mark!.num)]).toEqual([false, [5, 1]]);
  await press(panel.btn_oneKey);
  expect(await takeRewards()).toEqual([`${seals[1]!.propsId} x1`]);
  await press(panel._list.cellAt(1)!);
  expect(panel.btn_zb.label).toBe('装 备');
  await press(panel.btn_zb);
  expect([plain(panel.txt_attr1), panel.txt_limit2.text]).toEqual([expect.stringContaining('攻击40'), '暂未\n选中']);
  expect(view().slots[0]!.art.yinJiIcon2.skin).toBe('res/ui/miFa/img_quality4.png');
});

test('the handbook opens over the open window, and its entries grow while their arts allow it', async () => {
  await open(UI_MI_FA_BASE);
  openWindow(UI_MI_FA_TU_JIAN);
  await settle();
  const book = view().tuJianPanel!.panelView;
  const rowOf = (id: number) => book._list.cells.find(row => row.dataSource.id === id)!;
  expect(book._list.array.map(entry => entry!.id)).toEqual([2, 3, 1, 4, 5]);
  await press(rowOf(2).btn_jh);
  for (let times = 0; times < 3; times++) await press(rowOf(1).btn_levelUp);
  expect([rowOf(1).txt_attr, rowOf(1).txt_desc].map(plain)).toEqual(['生命+600', '组合内功法均达到3阶可升级(1/3)']);
  expect([notices, libraryOf(player).handbook.get(2)]).toEqual([['激活条件尚未达成'], 1]);

  await press(rowOf(2)._list.cellAt(0)!);
  expect([plain(book.tip!.txt_name), book.tip!._list2.text.split('<br/>').length]).toEqual(['碎星掌 4级', 3]);
});

test('the free draw goes first, a double click pays once, and all that is drawn is kept', async () => {
  await open(UI_MI_FA_TUI_YAN);
  player.grant(`${TOKEN},10`);
  const draw = view().tuiYanPanel!;
  click(draw.btn_check);
  await press(draw.btn_tuiYan, 100);
  await press(draw.btn_tuiYan, 1200);
  expect([topWindow<MiFaGetPanel>().cell.visible, draw.txt_need.text]).toEqual([true, '35/10']);
  topWindow().removeSelf();

  await press(draw.btn_tuiYan, 1200);
  await press(draw.endPanel.btn_tuiYan, 100);
  await press(draw.endPanel.btn_tuiYan, 300);
  expect(draw.endPanel.cells.at(-1)!.visible).toBe(false);
  await settle(400);
  expect([draw.endPanel.cells.every(cell => cell.visible), draw.endPanel.txt_need.text]).toEqual([true, '15/10']);
  topWindow().removeSelf();

  await press(draw.btn_play, 7000);
  expect([draw.txt_free.text, plain(draw.txt_desc)]).toEqual(['免费次数：2/3', '再推演22次，必定出现地阶功法']);
  const kept = MiFaConfig.getInstance().msg!.arcanes.map(({ id, num }) => [id, num]);
  expect(kept).toEqual([...libraryOf(player).arts].map(([id, { num }]) => [id, num]));
});

test('an art that is drawn is owned in its open detail, too, which comes up over the draw and leads back', async () => {
  await open(UI_MI_FA_BASE);
  const detail = await detailOf(24);
  expect(detail.btn_zb.visible).toBe(false);
  openWindow(UI_MI_FA_TUI_YAN);
  await settle();
  await push(player, 'ArcaneDraw_C', { list: [{ arcanes: { id: 24, type: 4, level: 1, stage: 1 } }] });
  expect(detail.btn_zb.visible).toBe(true);
  await settle(1200);
  click(topWindow<MiFaGetPanel>().cell);
  expect(topWindow()).toBe(view().detailPanel);
  openWindow(UI_MI_FA_TUI_YAN);
  await settle();
  expect(topWindow()).toBe(view().tuiYanPanel);
  await press(view().tuiYanPanel!.btn_tuiYan, 1200);
  expect(topWindow<MiFaGetPanel>().cell.visible).toBe(true);
});

test.each([
  ['okButton', 11 * TOKEN_PRICE, []],
  ['noButton', 0, [TOKEN]],
] as const)('a purchase draws what was priced, and a silenced one repeats its %s', async (answer, price, shown) => {
  await open(UI_MI_FA_TUI_YAN, 'miFaNoTokens');
  const draw = view().tuiYanPanel!;
  const before = held(ClientConst.DIAMOND_BIND);
  await press(draw.btn_tuiYan);
  const [alert] = alerts();
  draw.btn_check.selected = true;
  click(alert!.noMoreCheck);
  await press(alert![answer], 1200);
  if (topWindow() !== draw) topWindow().removeSelf();
  await press(draw.btn_tuiYan);
  expect([before - held(ClientConst.DIAMOND_BIND), sources]).toEqual([price, shown]);
});

test('ten more draws buy nothing that the player was not asked about, and show what he has left', async () => {
  await open(UI_MI_FA_TUI_YAN, 'miFaNoFreeDraw');
  const draw = view().tuiYanPanel!;
  click(draw.btn_check);
  await press(draw.btn_tuiYan, 1700);
  draw.removeSelf();
  const before = held(ClientConst.DIAMOND_BIND);
  bagOf(player).take(TOKEN, 10);
  await press(draw.endPanel.btn_tuiYan);
  expect([before - held(ClientConst.DIAMOND_BIND), held(TOKEN)]).toEqual([0, 5]);
  expect(draw.endPanel.txt_need.text).toBe('5/10');
});

test('wearing, growing and drawing are reported', async () => {
  await open(UI_MI_FA_BASE);
  const events = vi.spyOn(ReportManager, 'event').mockImplementation(() => {});
  vi.stubGlobal('analytics', {});
  onTestFinished(() => void vi.unstubAllGlobals().restoreAllMocks());
  const detail = await detailOf(3);
  await press(detail.btn_zb);
  await press(detail.btn_levelUp);
  const drawn = (num: number) => ({ num, arcanes: { id: 24, type: 4, level: 1, stage: 1, num } });
  await push(player, 'ArcaneDraw_C', { list: [drawn(0), drawn(1)] });
  expect(events.mock.calls).toMatchObject([
    ['wuji_sned_into_battle', { wuji_id: 3, wuji_level: 4, wuji_tupo: 1, wuji_yinji: [] }],
    ['wuji_sned_levelup', { wuji_level1: 5, wuji_jieshu2: 2, wuji_color3: 4, wuji_level4: 0 }],
    ['recruit_wuji', { recruit_wuji_id: [24] }],
  ]);
});

test('replies that find the window closed are kept and show nothing', async () => {
  await open(UI_MI_FA_TUI_YAN);
  LayerManager.subPanel.removeChildren();
  await push(player, 'ArcaneDraw_C', {
    list: [{ num: 2, arcanes: { id: 24, type: 4, level: 1, stage: 1, num: 2 } }, {}],
  });
  await push(player, 'ArcaneDrawMain_C', { floors: 3 });
  await push(player, 'ArcaneReplace_C', { id: 102 });
  await settle(1200);
  const config = MiFaConfig.getInstance();
  expect([LayerManager.subPanel.uiList.length, config.getMsgVO(24)?.num, config.getFightIds()]).toEqual([
    0,
    2,
    [1, 7, 13, 20],
  ]);
});
