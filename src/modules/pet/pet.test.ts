import { expect, test, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { Picture } from '#engine';
import { until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { heroOf, slotsOf } from '#local/features/pets/roster';
import { personFighter } from '#local/fights/fighters';
import { push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { ItemGridHBox } from '#ui/items/ItemGridHBox';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, plain, regainLink, settle, takeRewards } from '../base/headless';
import { ReportManager } from '../report/ReportManager';
import { enterWithHeroes, press, shownAlert } from './headless';
import { PetClearModule } from './PetClearModule';
import { PetModule } from './PetModule';
import { PetUpgradeModule } from './PetUpgradeModule';
import { PetWindowModule } from './PetWindowModule';
import { PetTogeterSelect } from './view/PetTogeterSelect';
import { PetUpLevelSuccess } from './view/PetUpLevelSuccess';

const PILL = 230203;
const [UP, EAT, CLEAR] = [0, 1, 2];

let player: Player;
let notices: string[];
let sources: number[];

const panel = () => PetModule.getInstance().moduleUI!;
const pages = () => PetUpgradeModule.getInstance();
const page = () => pages().petUpgrade!;
const reroll = () => PetClearModule.getInstance().moduleUI!;
const result = () => PetClearModule.getInstance().result!;
const tab = (index: number) => pages().moduleUI!.btnTab.items[index]!;
const top = () => LayerManager.subPanel.uiList.at(-1)!;
const itemsIn = (row: ItemGridHBox) => row.itemGridVOs.map(({ itemVO }) => itemVO!);
const inSlots = () => panel().slots.map(({ hero }) => hero?.id);

function squad(): string {
  const { id = '', help = [] } = GameData.battlePet ?? {};
  return [id, ...help.map(({ grid, helpPetId }) => `${grid}:${helpPetId}`)].join(' ');
}

function hear(...names: string[]): string[] {
  const heard: string[] = [];
  for (const name of names) DispatchManager.addEventListener(name, () => heard.push(name), heard);
  return heard;
}

async function open(...situations: string[]): Promise<void> {
  ({ player, notices, sources } = await enterWithHeroes(situations));
  openWindow(UI.UI_PET);
  await settle();
}

async function train(id: string, index = UP): Promise<void> {
  pages().close();
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, UI.UI_PET_UP, [
    PetDataManager.getInstance().getPetInfo(id),
  ]);
  await settle();
  if (index !== UP) await press(tab(index));
}

test('the panel shows the squad, the sum and a card for each hero', async () => {
  await open();
  const stars = panel().listPetBag1.cellAt(2)!.hboxStar.children as Picture[];
  expect([inSlots(), plain(panel().htmlShengxiao), plain(panel().htmlWeiSX), panel().listPetBag1.height]).toEqual([
    ['9001', '9002', '9003'],
    '已生效(7)',
    '未生效(3)',
    469,
  ]);
  expect(stars.map(({ skin }) => skin.at(-5)).join('')).toBe('33222');
  expect(panel().lblMainAttr.text).toMatch(/^攻击加成\+[\d.]+% {2}防御/);

  bagOf(player).take(PILL, bagOf(player).balanceOf(PILL));
  await push(player, 'PetUpdate_C');
  const lit = panel().listPetBag1.cells.filter(card => RedPointUtil.hasRedFromUI(card));
  expect([lit.map(card => card.dataSource.id), panel().lblMainAttr.text]).toEqual([['9001', '9003'], '暂无属性加成']);
});

test.each([UI.UI_PET_BIND, UI.UI_PET_TOGETHER, UI.UI_PET_CLEAR, FunctionConst.FUNCTION_PET])(
  'as the first request, %i opens the hero window',
  async id => {
    await enterWithHeroes(['petNone']);
    openWindow(id);
    await settle();
    expect([PetWindowModule.getInstance().isPop, pages().isPop]).toEqual([true, false]);
  },
);

test('a level is paid once and celebrated when the skill grows; a reset returns the pills', async () => {
  await open();
  const [pills, power] = [bagOf(player).balanceOf(PILL), player.role.power];
  const report = vi.spyOn(ReportManager, 'event');
  await press(panel().listPetBag1.cellAt(0)!);
  await press(page().btnUpgrade, page().btnUpgrade);
  expect([page().banner.fontLv.text, bagOf(player).balanceOf(PILL), top()]).toEqual([
    'Lv.20',
    pills - 20,
    pages().moduleUI,
  ]);
  expect([GameData.battlePet!.level, squad(), player.role.power > power]).toEqual([20, '9001 1:9002 2:9003', true]);
  expect(report).toHaveBeenLastCalledWith(
    'xiake_levelup',
    expect.objectContaining({ xiake_level1: 20, xiake_color2: 5, xiake_star3: 7 }),
  );

  await press(page().btnUpgrade);
  expect((top() as PetUpLevelSuccess).lblLv2.text).toBe('Lv.21');
  await press(top());

  await press(page().btnReset);
  expect(plain(shownAlert()!.txtContent)).toContain('培灵丹+250(100%)');
  await press(shownAlert()!.okButton);
  expect([await takeRewards(), top() instanceof PetUpLevelSuccess, page().btnReset.disabled]).toEqual([
    [`${PILL} x250`],
    false,
    true,
  ]);
});

test('without pills their source opens, and the top level offers nothing', async () => {
  await open();
  heroOf(player, '9002').level = 100;
  bagOf(player).take(PILL, bagOf(player).balanceOf(PILL));
  await push(player, 'PetLevelUp_C', { id: '9002', vo: { id: '9002', tid: 107, level: 100, isEffect: true } });
  await train('9001');
  await press(page().btnUpgrade, page().banner.btnNext);
  const { upCost, btnUpgrade, lblMax } = page();
  expect([sources, notices]).toEqual([[PILL], []]);
  expect([upCost, btnUpgrade, lblMax].map(({ visible }) => visible)).toEqual([false, false, true]);
});

test('a locked hero stays; a released assistant leaves the squad, and the next hero is shown', async () => {
  await open();
  await train('9002');
  await press(page().btnLock);
  await press(page().btnFangsheng);
  expect([notices, shownAlert()]).toEqual([['该侠客已上锁，无法放生'], undefined]);

  const heard = hear(ModuleCommand.PET_CHANGE);
  await press(page().btnLock);
  await press(page().btnFangsheng);
  expect(plain(shownAlert()!.txtContent)).toContain('培灵丹+96.4(80%)');
  await press(shownAlert()!.okButton);
  expect(await takeRewards()).toEqual([`${PILL} x96`]);
  expect([squad(), inSlots(), page().dataSource.id, heard.length]).toEqual([
    '9001 2:9003',
    ['9001', undefined, '9003'],
    '9003',
    1,
  ]);

  await press(page().btnShangzhen);
  await press(page().btnSlot1);
  expect([squad(), inSlots()]).toEqual(['9001 1:9003', ['9001', '9003', undefined]]);
});

test.each([
  ['9002', 0, '9002 1:9001 2:9003'],
  ['9001', 2, '9003 1:9002 2:9001'],
  ['9002', 2, '9001 1:9003 2:9002'],
  ['9004', 0, '9004 1:9002 2:9003'],
  ['9004', 1, '9001 1:9004 2:9003'],
])('hero %s takes slot %i', async (id, slot, expected) => {
  await open();
  const popup = PetTogeterSelect.instance;
  const others = PetDataManager.getInstance().allPetList.filter(({ mindex }) => mindex !== slot);
  await press(panel().slots[slot]!.view.btnChange);
  await press(popup.list.cellAt(others.findIndex(hero => hero.id === id))!);
  expect(popup.lblSkillRate.text.endsWith('%概率释放')).toBe(slot > 0);
  await press(popup.btnSubmit);
  const ids = expected.match(/\d{4}/g);
  expect([squad(), inSlots(), slotsOf(player), personFighter(player).plist!.map(hero => hero.id)]).toEqual([
    expected,
    ids,
    ids,
    ids,
  ]);
});

test('when a lost link is back, a hero who is trained is shown as he is, and trained on', async () => {
  await open();
  await train('9002');
  const { fontLv } = page().banner;
  const level = heroOf(player, '9002').level++;
  heroOf(player, '9002').lock = true;
  await regainLink();
  const shown = () => [fontLv.text, page().btnLock.skin];
  expect(shown()).toEqual([`Lv.${level + 1}`, 'pet/btn_lock.png']);
  await press(page().btnLock, page().btnUpgrade);
  expect(shown()).toEqual([`Lv.${level + 2}`, 'pet/btn_unlock.png']);
});

test('heroes whom a reward has turned into others are those in the squad too', async () => {
  await open();
  const heard = hear(ModuleCommand.FIGHT_PET_REFRESH, ModuleCommand.PET_CHANGE);
  const templates = () => [GameData.battlePet!.tid, ...GameData.battlePet!.help.map(({ helpPetTid }) => helpPetTid)];
  const before = templates();
  for (const id of ['9001', '9003']) Object.assign(heroOf(player, id), { tid: 111 });
  await regainLink();
  await regainLink();
  expect([templates(), heard.length]).toEqual([[111, before[1], 111], 2]);
});

test('after another login a link that trains a hero leads to the window that asks for them', async () => {
  await open();
  PetWindowModule.getInstance().close();
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  openWindow(FunctionConst.FUNCTION_PET);
  await settle();
  expect([PetWindowModule.getInstance().isPop, pages().isPop, inSlots()[0]]).toEqual([true, false, '9001']);
});

test('a closed slot starts its guide, and nobody assists an empty battle slot', async () => {
  await open('petOneSlot');
  FuncOpenManager.getInstance().removeFuncOpen(FunctionConst.FUNCTION_PET_TOGETHER2);
  const guides: number[] = [];
  DispatchManager.addEventListener(ModuleCommand.FORCE_START_GUIDE, id => guides.push(id), guides);
  const heard = hear(ModuleCommand.FIGHT_PET_REFRESH, ModuleCommand.PET_CHANGE);
  await push(player, 'PetDevour_C', { targetId: '9001' });
  await press(panel().slots[2]!.view, panel().slots[1]!.view.btnAdd);
  expect([guides, notices.at(-1), heard.length, squad(), PetTogeterSelect.instance.onStage]).toEqual([
    [603],
    '请先上阵主战侠客',
    2,
    '',
    false,
  ]);
});

test('devouring a twin brings his stars, a new attribute and a raised one', async () => {
  await open();
  await train('9001', EAT);
  const { btnEat, imgSelect, banner } = pages().eatPanel!;
  const popup = PetTogeterSelect.instance;
  await press(btnEat, imgSelect);
  await press(popup.list.cellAt(1)!, popup.btnSubmit);
  expect(notices).toEqual(['请先选择要吞噬的侠客', '该侠客已上锁，需要解锁后才能操作']);

  await press(popup.list.cellAt(0)!, popup.btnSubmit);
  await press(btnEat, btnEat);
  const marks = itemsIn(pages().eatSuccess!.itemBox);
  expect([marks.map(({ isNew }) => isNew), marks.some(({ propsStatus }) => propsStatus)]).toEqual([
    [false, false, false, true],
    true,
  ]);
  expect([banner.hboxStar.numChildren, imgSelect.visible, banner.btnPre.visible, notices.length]).toEqual([
    4,
    true,
    false,
    2,
  ]);
  expect(PetDataManager.getInstance().getPetInfo('9008')).toBeUndefined();
});

test('a reroll needs stars, keeps what is locked, and counts only when it is saved', async () => {
  await open();
  await train('9004', CLEAR);
  expect([notices.pop(), page().onStage]).toEqual(['再吞噬1次后解锁', true]);

  await train('9001', CLEAR);
  const keysIn = (row: ItemGridHBox) =>
    itemsIn(row)
      .slice(0, 3)
      .map(({ icon, quality }) => icon + quality);
  const before = keysIn(reroll().itemBox1);
  await press(reroll().lock1, reroll().lock2, reroll().lock3);
  expect([notices.pop(), reroll().lockCost.dataSource!.needNum, reroll().lock4.disabled]).toEqual([
    '至少保留一个可洗炼的属性',
    40,
    true,
  ]);
  await press(reroll().btnClear);
  expect(sources).toEqual([240004]);

  GameData.roleVO.diamond = 100;
  await press(reroll().lock2, reroll().btnClear, reroll().btnClear);
  expect([keysIn(result().itemBox2)[0], player.deeds.total('PetExtReset_S')]).toEqual([before[0], 1]);
  await press(result().btnCancel);
  expect([result().onStage, keysIn(reroll().itemBox1), reroll().lockCost.onStage]).toEqual([false, before, true]);

  await press(reroll().btnClear);
  const drawn = keysIn(result().itemBox2);
  await press(result().btnSave);
  expect([keysIn(reroll().itemBox1), reroll().lockCost.onStage]).toEqual([drawn, false]);
  expect(drawn).not.toEqual(before);
});

test('a pending draw comes back until it is decided, and never traps the player', async () => {
  await open('petDrawPending');
  await train('9002', CLEAR);
  await press(reroll().banner.btnPre);
  await press(result().btnCancel);
  await train('9001', CLEAR);
  expect(result().onStage).toBe(false);

  await push(player, 'PetExtReset_C', { id: '9001', resetAttrs: [{ id: 9, key: 'baoJi', quality: 3, level: 1 }] });
  expect(itemsIn(result().itemBox1).map(({ icon }) => icon)).toEqual(['wenhui']);
  await press(result().btnSave);
  expect([result().onStage, notices]).toEqual([false, ['没有待处理的洗炼结果']]);

  await train('9001', CLEAR);
  expect(result().onStage).toBe(true);
  player.cut();
  await until(() => !Connection.getInstance().connected, 'the loss of the link');
  expect(result().onStage).toBe(false);
});
