import { expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { PetDataManager } from '#data/roles/PetDataManager';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { tableOf } from '#local/features/pets/recruiting';
import { push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openWindow, plain, regainLink, rewardPopup, settle, takeRewards } from '../base/headless';
import { QianLongGiftModule } from '../qianLongGift/QianLongGiftModule';
import { enterWithHeroes, press, shownAlert } from './headless';
import { PetCallModule } from './PetCallModule';
import { PetWindowModule } from './PetWindowModule';

const LETTER = 230103;

let player: Player;
let sources: number[];

const page = () => PetCallModule.getInstance().moduleUI!;
const targets = () => page().selectPanel!;
const dealt = () => page().list.array.map(card => card!.petId);
const letters = () => bagOf(player).balanceOf(LETTER);

async function open(...situations: string[]): Promise<void> {
  ({ player, sources } = await enterWithHeroes(situations));
  openWindow(UI.UI_PET_CALL);
  await settle(1000);
}

async function refresh(button = page().btnRefresh): Promise<void> {
  await press(button);
  if (shownAlert()) await press(shownAlert()!.okButton);
}

test('a card is recruited once, and its hero joins the others', async () => {
  await open();
  const before = letters();
  const card = page().list.cellAt(1)!;
  await press(card, page().btnCall, page().btnCall);
  const { success } = PetCallModule.getInstance();
  expect([success!.lblName.text, success!.itemBox.cells.length, letters()]).toEqual(['洛清徽', 1, before - 9]);
  expect([page().btnCall.visible, card.imgHasGet.visible, card.imgHasNot.visible]).toEqual([false, true, false]);

  await press(success!);
  await press(page().btnRefresh);
  expect([shownAlert(), letters()]).toEqual([undefined, before - 10]);
  await press(PetWindowModule.getInstance().moduleUI!.btnTab.items[0]!);
  expect(PetDataManager.getInstance().dataProvider1.map(({ tid }) => tid)).toContain(109);
});

test('a hero who joins when the player has turned to another card is not offered again', async () => {
  await open();
  const [first, second] = [0, 1].map(place => page().list.cellAt(place)!);
  await press(second!, page().btnCall, first!);
  expect([first, second].map(card => card!.imgHasGet.visible)).toEqual([false, true]);
});

test('neither a lost link nor the life card turns from the chosen hero, but new cards do', async () => {
  await open();
  const [, chosen] = dealt();
  await press(page().list.cellAt(1)!);
  await regainLink();
  DispatchManager.dispatchEvent(ModuleCommand.PRIVILEGE_LEVEL_CHANGE);
  expect(page().list.selectedItem!.petId).toBe(chosen);
  await refresh();
  expect(page().list.selectedIndex).toBe(0);
});

test('a rare card is dealt away only after a yes, and nothing is sent without letters', async () => {
  await open();
  const [cards, before] = [dealt(), letters()];
  await press(page().btnRefresh);
  await press(shownAlert()!.noButton);
  expect([dealt(), letters()]).toEqual([cards, before]);

  await refresh(page().btnMianfei);
  await settle(6000);
  expect([plain(page().htmlFree), letters()]).toEqual(['免费次数(2/3)', before]);
  expect(dealt()).not.toEqual(cards);

  bagOf(player).take(LETTER, before);
  await push(player, 'PetCallRefresh_C');
  await press(page().btnRefresh, page().btnCall);
  expect(sources).toEqual([LETTER, LETTER]);
});

test('new cards are not dealt away before the player has seen them', async () => {
  await open();
  const { link } = player.server;
  link.onRequest = name => void (link.silent = name === 'PetCallMain_S');
  await refresh();
  const [cards, before] = [tableOf(player).petList, letters()];
  await settle(2100);
  await refresh();
  await refresh(page().btnMianfei);
  expect([tableOf(player).petList, letters()]).toEqual([cards, before]);
});

test('while a free refresh is under way, no other one begins', async () => {
  await open('petLifeCard');
  click(page().btnMianfei);
  click(shownAlert()!.okButton);
  click(page().btnRefresh);
  expect(shownAlert()).toBeUndefined();
});

test('a lost link leaves the chosen target, the life card brings it when both counts run out, and none empties the cell', async () => {
  await open('petLifeCard');
  await press(page().itemGodPet);
  await press(targets().list.cellAt(1)!);
  await regainLink();
  await press(targets().btnSubmit);
  expect([plain(page().htmlGodPet), page().itemGodPet.rbLab.text]).toEqual([
    expect.stringContaining('必出花弄影'),
    '0/3',
  ]);

  Object.assign(tableOf(player), { ptFloors: 1, zxkFloors: 1 });
  await refresh();
  expect([dealt()[0], plain(page().lblBottom)]).toEqual([111, expect.stringContaining('刷新20次后必出绝世侠客')]);

  await push(player, 'PetCallSelect_C', { id: 0 });
  const { rbLab, iconSkin, bgSkin } = page().itemGodPet;
  expect([rbLab.visible, iconSkin, bgSkin]).toEqual([false, 'pet/img_clickSelect.png', 'itemRes/img_itemBg0.png']);
});

test('the dragon gift frees its hero as a target, also from afar, and shows one offer after the other', async () => {
  await open();
  await press(page().itemGodPet);
  await press(targets().list.cellAt(2)!);
  expect(targets().list.selectedIndex).toBe(0);

  await press(targets().list2.cellAt(0)!.btn_go);
  const gift = QianLongGiftModule.getInstance().moduleUI!;
  expect(gift.rmb.text).toBe('¥68');
  click(gift.buyBox);
  click(gift.btn_close);
  await until(() => !targets().list2.cellAt(0)!.btn_go.visible, 'the purchase');
  expect(rewardPopup()).toBeUndefined();

  openWindow(UI.UI_QIAN_LONG_GIFT);
  await settle();
  const shown: unknown[] = [];
  while (gift.buyBox.visible) {
    shown.push([gift.rmb.text, !!gift.thing.source]);
    await press(gift.buyBox);
    expect(await takeRewards()).toContainEqual(expect.stringContaining(`${LETTER} x`));
  }
  expect([...shown, gift.ygm.visible]).toEqual([['¥128', false], ['¥198', true], true]);

  await press(gift.btn_close);
  await press(targets().list.cellAt(2)!, targets().btnSubmit);
  expect(tableOf(player).godPetId).toBe(112);
});
