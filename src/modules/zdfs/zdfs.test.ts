import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { bodyOf } from '#local/features/zdfs/bodies';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { entranceOf } from '#local/standing';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { RoleWindowModule } from '#modules/roleWindow/RoleWindowModule';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { openWindow, regainLink, settle, startModules } from '../base/headless';
import { ZdfsModule } from './ZdfsModule';
import { ZdfsShenModule } from './ZdfsShenModule';

let player: Player;
let notices: string[];

beforeEach(() => {
  startModules();
  Alert.parentLayer = LayerManager.top;
  notices = [];
  useNotice(text => notices.push(text));
});

const root = () => ZdfsModule.getInstance().moduleUI!;
const ladder = () => root().taskPanel!;
const page = () => ZdfsShenModule.getInstance().shenPanel!;
const windows = () => LayerManager.subPanel.uiList;
const standing = () => ladder().platforms.findIndex(({ bodyBox }) => bodyBox === ladder().figure.parent);
const turnTo = (type: number) => click(ZdfsShenModule.getInstance().moduleUI!.btnTab.items[type]!);

async function open(...situations: string[]): Promise<void> {
  ({ player } = await enterWorldIn(situations, ZdfsModule, RoleWindowModule));
  openWindow(FunctionUIConst.UI_ZDFS);
  await settle();
}

async function fly(): Promise<void> {
  const { djfsBox } = ladder().platforms[standing() + 1]!;
  click(djfsBox);
  click(djfsBox);
  await settle(1100);
}

async function askForRebirth(): Promise<void> {
  click(page().btn_lh);
  expect(windows()).toEqual([root().choosePanel]);
  click(root().choosePanel!.btn_xm);
  await settle();
  click((LayerManager.top.children.at(-1) as Alert).okButton);
  await settle();
}

test('the role flies up the ladder, chooses a path, and has its bodies from then on', async () => {
  await open('zdfsAllDone');
  expect([standing(), ladder().platforms[3]!.infoBg.visible]).toEqual([0, false]);
  for (let step = 0; step < 4; step++) {
    expect(ladder().zdBox.visible).toBe(false);
    await fly();
    expect(standing()).toBe(1);
  }
  expect([notices, ladder().platforms.filter(({ visible }) => visible).length]).toEqual([[], 2]);

  click(ladder().zdBox);
  await settle(1100);
  expect(windows()).toEqual([root().choosePanel]);
  click(root().choosePanel!.btn_xm);
  await settle();
  expect([windows(), GameData.roleVO.zdType]).toEqual([[root().sucessPanel], 2]);
  click(root().sucessPanel!);
  expect(windows()).toEqual([]);

  openWindow(FunctionUIConst.UI_ZDFS);
  await settle();
  expect([page().onStage, page().ysz.visible]).toEqual([true, true]);
  expect(page().btn_xxtx.tooltip).toContain('吸血');
});

test('an unfinished last mission keeps the role on the ladder, and leaving it closes all', async () => {
  await open();
  for (let step = 0; step < 4; step++) await fly();
  click(ladder().zdBox);
  expect([notices, ladder().onStage]).toEqual([['请先完成任务'], true]);
  click(ladder().btn_back);
  expect(windows()).toEqual([]);
});

test('each body shows its own things, and the active one lends them to the role', async () => {
  await open('zdfsChosen');
  const worn = () => page().grid1.dataSource?.itemVO?.id;
  const first = worn();
  turnTo(1);
  expect([first, worn(), page().itemPet.visible]).toEqual([expect.any(Number), undefined, false]);

  turnTo(2);
  expect([first, undefined]).not.toContain(worn());
  click(page().btn_sz);
  turnTo(0);
  await settle();
  expect([worn(), page().btn_sz.visible, GameData.roleVO.fsId]).toEqual([first, true, 2]);
  expect(GameData.battlePet?.id).toBe(entranceOf(player).fightPet?.id);

  turnTo(1);
  click(page().btn_sz);
  await settle();
  expect([GameData.battlePet, GameData.myHorseID, page().ysz.visible]).toEqual([undefined, 0, true]);
  expect([entranceOf(player).fightPet, player.role.simpleVO.fsId]).toEqual([undefined, 1]);
});

test('bodies that are told anew show it, below what the player has opened over them', async () => {
  await open('zdfsChosen');
  click(page().btnAttr);
  await settle();
  click(page().lblMoreAttr);
  player.role.fsId = 1;
  await regainLink();
  expect([windows().at(-1), page().ysz.visible]).toEqual([MaoXianAttrPanel.getInstance(), false]);
});

test('what another body would be worth leaves the power of the role alone', async () => {
  await open('zdfsChosen');
  const { power } = player.role;
  expect([Number(bodyOf(player, 1).power) < power, player.role.power]).toEqual([true, power]);
});

test('the bodies that a link opens first ask for their state, after each login', async () => {
  ({ player } = await enterWorldIn(['zdfsChosen'], ZdfsModule, ZdfsShenModule));
  openWindow(FunctionUIConst.UI_ZDFS_YUAN);
  await settle();
  expect([page().btn_xxtx.tooltip, page().ysz.visible]).toEqual([expect.stringContaining('被动技能'), true]);

  ZdfsShenModule.getInstance().close();
  player.role.fsId = 1;
  GlobalFlags.ipAddress = '广东';
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  openWindow(FunctionUIConst.UI_ZDFS_YUAN);
  await settle();
  expect([page().ysz.visible, page().txt_ip.text]).toEqual([false, 'IP属地:广东']);
});

test('after another login no rebirth is offered until it is known which path the role is on', async () => {
  await open('zdfsChosen');
  ZdfsModule.getInstance().close();
  DispatchManager.dispatchEvent(ModuleCommand.LOGIN_SUCCESS);
  openWindow(FunctionUIConst.UI_ZDFS_YUAN);
  await until(() => page().onStage, 'the page');
  click(page().btn_lh);
  expect(root().choosePanel).toBeUndefined();
  await settle();
  click(page().btn_lh);
  expect(root().choosePanel!.btn_xx.disabled).toBe(true);
});

test('replies that find no window change the role alone', async () => {
  ({ player } = await enterWorldIn([], ZdfsModule));
  GameData.myHorseID = 7;
  await push(player, 'ZdfsPut_C', { type: 2 });
  await push(player, 'ZdfsChoose_C', { zdType: 1 });
  await push(player, 'ZdfsFly_C', { missionId: 1 });
  expect([GameData.roleVO.fsId, GameData.roleVO.zdType, GameData.myHorseID, windows()]).toEqual([2, 1, 7, []]);
});

test.each([
  { situation: 'zdfsChosen', diamonds: 200, paid: 200, path: 2, shown: 'sucessPanel' },
  { situation: 'zdfsChosen', diamonds: 199, paid: 0, path: 1, shown: 'choosePanel' },
  { situation: 'zdfsNoRebirth', diamonds: 200, paid: 0, path: 1, shown: undefined },
] as const)('a rebirth in $situation with $diamonds diamonds', async ({ situation, diamonds, paid, path, shown }) => {
  await open(situation);
  const balance = () => bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  const before = balance();
  GameData.roleVO.diamond = diamonds;
  await askForRebirth();
  expect([before - balance(), player.role.zdType, windows()[0]]).toEqual([paid, path, shown && root()[shown]]);
});

test('the way back from a rebirth leads to the bodies', async () => {
  await open('zdfsChosen');
  click(page().btn_lh);
  expect([root().choosePanel!.btn_xx.disabled, root().choosePanel!.btn_xm.disabled]).toEqual([true, false]);
  click(root().choosePanel!.btn_back);
  await settle();
  click(page().btnAttr);
  await settle();
  expect(page().boxAttr.visible).toBe(true);
  click(page().grid12);
  expect(page().boxAttr.visible).toBe(false);
  click(page().btn_lh);
  expect([page().onStage, root().choosePanel!.onStage]).toEqual([false, true]);
});
