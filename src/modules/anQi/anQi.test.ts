import { beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { DisplayNode } from '#engine';
import { click, passTime, point, takeFaults, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { arsenalOf } from '#local/features/anQi/Arsenal';
import { VENOM } from '#local/features/anQi/weaponRows';
import { personFighter } from '#local/fights/fighters';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { middleOf } from '#ui/effects/middleOf';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { BagModule } from '../bag/BagModule';
import { openWindow, settle, startModules } from '../base/headless';
import { MainUIModule } from '../mainUI/MainUIModule';
import { AnQiModule } from './AnQiModule';
import { attributeStops, skillStops } from './growthRows';
import type { AnQiResetPanel } from './view/AnQiResetPanel';

let player: Player;
let notices: string[];

beforeEach(startModules);

const view = () => AnQiModule.getInstance().moduleUI!.panelView;
const grid = (number: number) => view()._gridArr[number - 1]!;
const slot = (type: number) => view()._fightGridArr[type - 1]!;
const popup = () => view().levelUpFrame!.panelView;
const diamonds = () => player.role.resources.diamond;

async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, AnQiModule, BagModule, MainUIModule));
  bagOf(player).tellBalances();
  notices = [];
  useNotice(text => notices.push(text));
  Alert.parentLayer = LayerManager.top;
  openWindow(FunctionUIConst.UI_AN_QI);
  await until(() => AnQiConfig.getInstance().msg, 'the weapons');
  await settle(50);
}

/** Drags a weapon, and tells what the grids and the slots said while it was on its way. */
async function move(from: DisplayNode, to: DisplayNode): Promise<string> {
  const [start, end] = [from, to].map(cell => middleOf(cell));
  point('pointerdown', start!.x, start!.y);
  point('pointermove', end!.x, end!.y);
  passTime();
  const marks = view()._gridArr.map(({ imgMask, pinZhi, txt_tip }) => {
    return !imgMask.visible ? '.' : pinZhi.visible ? txt_tip.text[0] : '#';
  });
  const slots = view()._fightGridArr.map(({ noTips }) => (noTips.visible ? '类' : '.'));
  point('pointerup', end!.x, end!.y);
  await settle(50);
  return `${marks.join('')} ${slots.join('')}`;
}

test('weapons are moved, merged and put into the slot by dragging; what cannot take one is marked', async () => {
  await open();
  expect(await move(grid(3), grid(5))).toBe('##..品....... .类');
  expect(await move(grid(6), slot(2))).toBe('##.......... .类');
  await move(grid(1), grid(8));
  await move(grid(3), grid(10));
  expect([player.deeds.total('HiddenWeaponDrag_S'), notices, grid(5).imgMask.visible]).toEqual([0, [], false]);

  await move(grid(3), grid(7));
  await move(grid(7), grid(4));
  expect([3, 7, 4].map(number => grid(number).entry!.quality)).toEqual([0, 0, 3]);
  await move(grid(6), grid(5));
  expect(grid(5).entry!.quality).toBe(4);

  await move(grid(5), slot(1));
  const { id } = grid(5).entry!;
  expect([slot(1).entry!.id, grid(5).ysz.visible, grid(1).ysz.visible]).toEqual([id, true, false]);
  expect(personFighter(player).anqi).toEqual([id]);
  expect(await move(slot(2), grid(8))).toBe('类#类类#类类类类... 类.');
  await move(slot(1), grid(8));
  expect([slot(1).qualityBg.visible, slot(2).qualityBg.visible, view().power.text]).toEqual([false, true, '0']);
});

test('a level shows in slot and bag, and leaves the weapon of the second body alone; a reset gives all back', async () => {
  await open();
  const before = bagOf(player).balanceOf(VENOM);
  click(grid(5));
  click(slot(1));
  await settle(50);
  expect([popup().txt_lv.text, popup().moneyBox.txtNum.text]).toEqual(['8级', `${before}/112`]);
  click(popup().btn_up);
  click(popup().btn_up);
  await settle(50);
  expect([slot(1), grid(1), grid(2), popup()].map(({ txt_lv }) => txt_lv.text)).toEqual(['9', '9', '5', '9级']);

  click(popup().btn_cz);
  await settle(50);
  click((LayerManager.subPanel.uiList[2] as AnQiResetPanel).btn_yes);
  await settle();
  expect([slot(1), grid(1), popup()].map(({ txt_lv }) => txt_lv.text)).toEqual(['1', '1', '1级']);
  expect([view().txt_money2.text, diamonds()]).toEqual([`${before + 392}`, 87_950]);
});

test('boxes: a double click opens one, a priced one is paid, a full bag takes none, and a grid is bought', async () => {
  await open();
  const [plain, priced] = view()._openGridArr;
  click(plain!);
  click(plain!);
  await settle(50);
  expect([plain!.txt_num.text, grid(7).body.visible, grid(8).body.visible]).toEqual(['1', true, false]);
  for (let time = 0; time < 2; time++) {
    await settle();
    click(priced!);
    await settle(50);
    click(priced!);
  }
  expect([diamonds(), notices]).toEqual([87_800, ['格子不足']]);

  click(grid(10));
  const alert = LayerManager.top.children.find(child => child instanceof Alert)!;
  expect(alert.txtContent.text).toBe('是否花费400元宝解锁？');
  click(alert.okButton);
  await settle(50);
  expect([diamonds(), grid(10).box.visible, grid(10).isUsable]).toEqual([87_400, false, true]);
});

test('a box comes when its time has run out, and a sealed off hand keeps its tab shut', async () => {
  await open('anQiBoxSoon', 'anQiSealed');
  vi.spyOn(FuncOpenManager.getInstance(), 'checkFuncOpen').mockImplementation(
    id => id !== FunctionConst.FUNCTION_AN_QI_GRID2,
  );
  click(view()._openGridArr[0]!);
  click(view().tab.items[1]!);
  expect([notices[0], notices.length, view().tab.selectedIndex, slot(2).feng.visible]).toEqual([
    '宝箱数量不足',
    2,
    0,
    true,
  ]);
  passTime(11_000);
  await settle(50);
  expect(view()._openGridArr[0]!.txt_num.text).toBe('1');
});

test('a box that has come while the other hand was shown is there when the player turns back', async () => {
  await open('anQiBoxSoon');
  click(view().tab.items[1]!);
  await settle(50);
  passTime(11_000);
  click(view().tab.items[0]!);
  await settle(50);
  expect(view()._openGridArr[0]!.txt_num.text).toBe('1');
});

test('a weapon that the table lacks is an empty cell, and is reported once', async () => {
  await open();
  const voMain = [{ ...arsenalOf(player).grids[2]!, id: 9999 }];
  await push(player, 'HiddenWeaponDrag_C', { voMain });
  await push(player, 'HiddenWeaponDrag_C', { voMain });
  expect([grid(3).body.visible, takeFaults().length]).toEqual([false, 1]);
});

test('skills rise in turn, each as far as it has levels', async () => {
  await open();
  const config = AnQiConfig.getInstance();
  [4, 4, 2, 1].forEach((length, index) => {
    config.beiDongSkillDic.set(91 + index, Array(length).fill({ desc: '' }));
  });
  const weapon = { ...config.allIdDic.get(2201)!, activeSkills: 91, passiveSkills: '92,93,94,95' };
  const stops = skillStops({ weapon, level: 7, skills: [{ id: 91, lv: 3 }] });
  expect(stops.map(({ level, skill }) => `${level}:${skill.id}.${skill.lv}${skill.isOwned ? '*' : ''}`).join(' ')).toBe(
    '3:91.2* 6:92.2 9:93.2 12:91.3* 15:92.3 18:91.4 21:92.4',
  );
  // 650 and a quarter more: the list rounds, the popup cuts off.
  expect(attributeStops({ weapon, level: 1 })[1]!.text).toContain('8.13%');
  expect(config.getAttrDesc(2, weapon.id, 2)).toContain('8.12%');
});
