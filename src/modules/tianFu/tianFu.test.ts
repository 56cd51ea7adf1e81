import { beforeEach, expect, test, vi } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { click, passTime, point } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { TALENT_MATERIAL } from '#local/features/tianFu/talents';
import { talentsOf } from '#local/features/tianFu/tianFu';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { isOpen } from '#local/standing';
import { BagModule } from '#modules/bag/BagModule';
import { RealmModule } from '#modules/realm/RealmModule';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { settle, startModules } from '../base/headless';
import { type TalentRow, TianFuConfig } from './TianFuConfig';
import { TianFuModule } from './TianFuModule';
import { fillAt, pathRows, rowInFocus } from './talentPath';
import type { TianFuJdItem } from './view/TianFuJdItem';

let player: Player;

beforeEach(startModules);

const config = () => TianFuConfig.getInstance();
const talent = (uid: number): TalentRow => config().allDic.get(uid)!;
const panel = () => TianFuModule.getInstance().moduleUI!;
const tip = () => panel().tipBox!;
const row = (index: number) => panel()._list.cellAt(7 - index) as TianFuJdItem;

async function open(situations: string[] = [], params?: unknown): Promise<void> {
  ({ player } = await enterWorldIn(situations, RealmModule, BagModule));
  await settle();
  const { stage, qx } = player.role;
  Object.assign(GameData.roleVO, { stage, qx, goldCoin: bagOf(player).balanceOf(ClientConst.COIN) });
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, FunctionUIConst.UI_TALENT, params);
  await settle();
}

test('a talent that fails is paid and stays, and the second try activates it', async () => {
  await open();
  const held = bagOf(player).balanceOf(TALENT_MATERIAL);
  for (const isActive of [false, true]) {
    click(row(3).r_quan2);
    expect(tip().txt_cgl.text).toBe('成功率:80%');
    await settle();
    click(tip().btn_jh);
    expect(panel().subBox.visible).toBe(false);
    await settle(700);
    expect([config().isActive(talent(204)), row(3).r_quan2.face.gray]).toEqual([isActive, !isActive]);
  }
  expect([config().getAttrVal('xiXue'), bagOf(player).balanceOf(TALENT_MATERIAL)]).toEqual(['100', held - 40]);
  expect(panel().txt_num2.text).toBe(`${held - 40}`);
});

test('the second of two taps on a talent neither closes its tip nor hits the button that has come up there', async () => {
  await open();
  panel()._list.scrollBar.value = 700;
  passTime();
  const { x, y } = row(3).quan2.toStage({ x: 70, y: 42 });
  const tap = async (pauseMs: number) => {
    for (const type of ['pointerdown', 'pointerup'] as const) point(type, x, y);
    await settle(pauseMs);
    return [panel().subBox.visible, player.deeds.total('UserTalentActivate_S')];
  };
  expect([await tap(450), await tap(100), await tap(100)]).toEqual([
    [true, 0],
    [true, 0],
    [false, 1],
  ]);
});

test('an odd row runs backwards, and the tip tells the state of each talent', async () => {
  await open();
  expect([row(3).quan3, row(3).quan2, row(3).quan1].map(circle => circle.talent?.uid)).toEqual([110, 111, 112]);
  const stateOf = (uid: number) => {
    panel().showTip(talent(uid));
    const { yjh, txt_tip, btn_jh } = tip();
    return [yjh, txt_tip, btn_jh].filter(({ visible }) => visible).map(one => one.name + (one.disabled ? ' off' : ''));
  };
  expect([110, 111, 112, 116].map(stateOf)).toEqual([['yjh'], ['btn_jh'], ['btn_jh off'], ['txt_tip']]);

  GameData.roleVO.monthPrivilege = 1;
  await settle();
  panel().showTip(talent(111));
  expect(tip().txt_cgl.text.replace(/<.*?>/g, '')).toBe('成功率:100%+5%');
  expect([panel().btn_go.visible, panel().yjh.visible]).toEqual([false, true]);
});

test.each([
  [111, ClientConst.QI_BLOOD],
  [204, TALENT_MATERIAL],
])('talent %i sends a poor player to the source of its cost', async (uid, tempId) => {
  await open(['talentPoor']);
  const opened = vi.fn();
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, opened, opened);
  panel().showTip(talent(uid));
  await settle();
  click(tip().btn_jh);
  await settle();
  expect(opened).toHaveBeenCalledWith(FunctionUIConst.UI_PROPS_GET_WAY, [tempId, 1]);
  expect(config().isActive(talent(uid))).toBe(false);
});

test('the list opens at the wanted talent, else at one that is ready, else where the active ones end', async () => {
  await open([], [207]);
  expect(panel()._list.scrollBar.value).toBe(253);
  const focus = () => rowInFocus(config(), pathRows(config()), TianFuModule.getInstance()._key);
  expect(focus()).toBe(3);
  GameData.roleVO.stage = 3;
  expect(focus()).toBe(2);
});

test('the list opens again where it belongs, and stays there for who taps it before the answer comes', async () => {
  await open();
  const reopen = (params?: unknown) => {
    RealmModule.getInstance().close();
    DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, FunctionUIConst.UI_TALENT, params);
  };
  const { scrollBar } = panel()._list;
  reopen([207]);
  await settle();
  expect(scrollBar.value).toBe(253);
  reopen();
  click(panel()._list);
  await settle();
  expect(scrollBar.value).toBe(1012);
  reopen([207]);
  click(panel()._list);
  scrollBar.value = 500;
  await settle();
  expect(scrollBar.value).toBe(500);
});

test('the path fills by halves between two stages', async () => {
  await open();
  // The left line has talents at the stages 6, 10 and 13.
  const fills = [7, 8, 9, 10, 11, 12].map(stage => fillAt(config(), talent(118), stage));
  expect(fills.map(({ entry }) => entry)).toEqual([0, 0, 0.25, 1, 1, 1]);
  expect(fills.map(({ between }) => between)).toEqual([0, 0, 0, 1, 1, 1]);
  expect(fills.map(({ exit }) => exit)).toEqual([0, 0, 0, 0, 1 / 1.5, 1]);
});

test('a line that the server has not told of is open, and gets its entry with the first success', async () => {
  await open();
  config()._msg = { vos: [{ type: 1, mid: 0 }], attrs: [] };
  expect([config().checkKey(1, 1), config().checkKey(1, 2), config().checkKey(2, 5)]).toEqual([true, false, true]);
  config().activate(talent(205));
  expect([204, 205, 206].map(uid => config().isActive(talent(uid)))).toEqual([true, true, false]);
});

test('a talent opens the second place for a treasure', async () => {
  await open(['newRole']);
  expect(isOpen(player, FunctionConst.FUNCTION_FABAO_POS2)).toBe(false);
  talentsOf(player).reached.set(2, 2);
  expect(isOpen(player, FunctionConst.FUNCTION_FABAO_POS2)).toBe(true);
});
