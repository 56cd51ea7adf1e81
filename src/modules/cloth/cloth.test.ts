import { expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { ClothConfig } from '#data/roles/ClothConfig';
import { click, type } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { playGame, push } from '#local/headless';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import { HorseModule } from '#modules/horse/HorseModule';
import { ChatModule } from '#modules/mainUI/chat/ChatModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, press, settle } from '../base/headless';
import { ClothModule } from './ClothModule';
import { ClothWindowModule } from './ClothWindowModule';
import { headUrl, LookKind, LookStatus } from './clothRules';
import type { ClothBody } from './view/ClothBody';
import type { ClothHeadPanel } from './view/ClothHeadPanel';
import { ClothSuccessPanel } from './view/ClothSuccessPanel';
import type { ClothTitlePanel } from './view/ClothTitlePanel';

const { UI_CLOTH_BODY, UI_CLOTH_HEAD, UI_CLOTH_TITLE } = FunctionUIConst;
const BROCADE = 230206;

const popup = () => LayerManager.subPanel.uiList.find(window => window instanceof ClothSuccessPanel);

async function enter<Page>(id: number, ...situations: string[]) {
  const { player } = await playGame({ situations });
  openWindow(id);
  await settle();
  return { player, page: ClothModule.getInstance().moduleUI!.page as Page };
}

/** The role forgets something, and is told about himself as when he enters the scene. */
async function enterAgain(forgotten: object): Promise<void> {
  Object.assign(GameData.roleVO, forgotten);
  Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  await settle();
}

function heard(event: string): unknown[] {
  const firstArguments: unknown[] = [];
  DispatchManager.addEventListener(event, (first: unknown) => firstArguments.push(first), firstArguments);
  return firstArguments;
}

test('a disguise is paid once, celebrated, worn on the scene and counted in the bonus', async () => {
  const { player, page } = await enter<ClothBody>(UI_CLOTH_BODY, 'clothAffordable');
  const cell = page._list.cellAt(1)!;
  const { res, name } = cell.dataSource.pzVO;
  expect(RedPointUtil.hasRedFromUI(cell)).toBe(true);
  click(cell);
  expect([RedPointUtil.hasRedFromUI(cell), page.needBox.txtNum.text]).toEqual([false, '300/60']);

  click(page.btn_jh);
  await press(page.btn_jh);
  expect([GameData.roleVO.diamondFill, popup()?.lblName2.text]).toEqual([240, name]);
  popup()!.close();
  const { horseId } = GameData.roleVO;
  await press(page.btn_hh);
  expect([page.txt_has.text, page.txt_yrz.visible, page.btn_use.visible]).toEqual(['已拥有：1/6', true, false]);
  expect(GameData.roleVO).toMatchObject({ clothId: res, horseId });
  expect(player.role.logo.clothesId).toBe(res);

  await press(page.jcBox);
  expect(MaoXianAttrPanel.getInstance()._list1.text.split('<br/>')[0]).toMatch(/攻击.*>60</);
});

test('bound diamonds buy no disguise', async () => {
  const { page } = await enter<ClothBody>(UI_CLOTH_BODY);
  const offers = heard(ModuleCommand.OPEN_RECHARGE_TIPS);
  await press(page.btn_jh);
  expect([page.needBox.txtNum.color, offers.length, popup()]).toEqual([ClientConst.RED, 1, undefined]);
});

test.each([
  [[], '未结识该侠客', FunctionUIConst.UI_PET],
  [['clothNoDisguises'], '首充礼包可解锁易容', FunctionUIConst.UI_RECHARGE_FIRST],
])('a disguise that is barred %j says "%s" and leads away', async (situations, reason, target) => {
  const { page } = await enter<ClothBody>(UI_CLOTH_BODY, ...situations);
  click(page._list.cellAt(5)!);
  expect([page.txt_wjs.text, page.btn_jh.visible]).toEqual([reason, false]);
  const opened = heard(ModuleCommand.OPEN_WINDOW_BY_ID);
  click(page.btn_go);
  expect([opened, ClothWindowModule.getInstance().isPop]).toEqual([[target], false]);
});

test('an owned disguise can be worn, whatever would open it', async () => {
  const { player, page } = await enter<ClothBody>(UI_CLOTH_BODY, 'clothNoDisguises');
  const { skinId, res } = page._list.cellAt(5)!.dataSource.pzVO;
  await push(player, 'ClothSoulAction_C', { vo: [{ tempId: skinId, status: LookStatus.OWNED }] });
  click(page._list.cellAt(0)!);
  expect([page.btn_hh.visible, page.btn_go.visible, page._list.selectedItem!.pzVO.res]).toEqual([true, false, res]);
});

test('heads, frames and bubbles that are worn reach the role and what others see of him', async () => {
  const { player, page } = await enter<ClothHeadPanel>(UI_CLOTH_HEAD);
  const cells = [
    () => page.groups[1]!._list.cellAt(2),
    () => page.groups[1]!._list.cellAt(0),
    () => page._list.cellAt(1),
  ];
  for (const [tab, cell] of cells.entries()) {
    await press(page.btnTab.items[tab]!);
    await press(cell()!);
    expect([page, ...page.groups].filter(({ _list }) => _list.selectedIndex >= 0)).toHaveLength(1);
    await press(page.btn_jh);
    popup()!.close();
    expect(page.btn_use.visible).toBe(true);
    await press(cell()!);
    await press(page.btn_hh);
    expect(page.btn_use.visible).toBe(true);
  }
  const worn = { head: 5002, frame: 1110002, popId: 1120001 };
  expect([GameData.roleVO, player.role.head]).toMatchObject([worn, worn]);
  expect(MainUIModule.getInstance().moduleUI!.img_head.skin).toBe('res/head/5002.png');

  ClothWindowModule.getInstance().close();
  openWindow(FunctionUIConst.UI_CHAT);
  await settle();
  const chat = ChatModule.getInstance().moduleUI!;
  type(chat.chatInput, '你好');
  await press(chat.btn_send);
  const { headItem, img_bg } = chat.list.lines.at(-1)!;
  expect([headItem.img_head, headItem.kuang, img_bg].map(({ skin }) => skin)).toEqual(Object.values(worn).map(headUrl));

  await enterAgain({ head: 0, frame: 0 });
  expect(GameData.roleVO).toMatchObject(worn);
});

test('the cost follows the bag, and without the items nothing is activated', async () => {
  const { player, page } = await enter<ClothHeadPanel>(UI_CLOTH_HEAD);
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  click(page.groups[1]!._list.cellAt(2)!);
  player.pay({ templateId: BROCADE, count: bagOf(player).balanceOf(BROCADE) });
  await push(player, 'ClothSoulTip_C');
  await settle();
  await press(page.btn_jh);
  expect([page.needBox.txtNum.text, notices]).toEqual(['0/1', ['道具不足']]);
});

test('a title that is worn stands on the main screen', async () => {
  const { page } = await enter<ClothTitlePanel>(UI_CLOTH_TITLE);
  await press(page.btn_jh);
  expect([popup()!.titleMovie.visible, popup()!.compareBox._renders.length]).toEqual([true, 3]);
  popup()!.close();
  await press(page.btn_hh);
  expect(MainUIModule.getInstance().moduleUI!.mctitle.source).toBe('res/animation/title/title3001.json');
  await enterAgain({ title: '' });
  expect(GameData.roleVO.title).toBe('3001');
});

test('only an activation adds a look that the list lacks', async () => {
  const { player } = await enter(UI_CLOTH_BODY);
  const vo = [{ tempId: 999, status: LookStatus.OWNED, lType: LookKind.BODY }];
  await push(player, 'ClothSoulAction_C', { vo });
  expect(ClothConfig.getInstance().getClothMsgVO(999)).toBeUndefined();
  await push(player, 'ClothSoulGet_C', { vo });
  expect([ClothConfig.getInstance().getClothMsgVO(999)?.status, popup()?.box2.visible]).toEqual([2, false]);
});

test('a look of the mount is celebrated though the wardrobe was never opened', async () => {
  await playGame();
  HorseModule.getInstance().onClothSoulGet_S(4002);
  await settle();
  expect(popup()?.mount.getWeaponEquipId(BodyAnimator.HORSE)).toBe(1002);
  expect(ClothWindowModule.getInstance().isPop).toBe(false);
});
