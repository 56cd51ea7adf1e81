import { beforeEach, describe, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { click, passTime } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { BagModule } from '../bag/BagModule';
import { openWindow, rewardPopup, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { RedPointModule } from '../funcIcon/RedPointModule';
import { RechargeModule } from '../recharge/RechargeModule';
import { ShopModule } from '../shop/ShopModule';
import type { BuyCountPanel } from '../shop/view/BuyCountPanel';
import { ActType } from './ActType';
import { CycleActModule } from './CycleActModule';
import { GroupBuyModule } from './GroupBuyModule';
import { HolidayPackModule } from './HolidayPackModule';
import { HolidayRaffleModule } from './HolidayRaffleModule';
import { RankActModule } from './RankActModule';
import type { GroupBuyReachItem } from './view/GroupBuyReachItem';

const CYCLE = FunctionConst.FUNCTION_CYCLE_ACTIVE;
const [TICKET, POINTS] = [233201, 233202];

const frame = () => CycleActModule.getInstance().moduleUI!;
const tabs = () => frame().currDatas.map(({ uiId }) => uiId);
const listOf = (...types: number[]) => ({ funtionId: CYCLE, actList: types.map(actType => ({ actType })) });

async function open(id: number, ...situations: string[]): Promise<Player> {
  const { player } = await enterWorldIn(situations, CycleActModule, BagModule, RechargeModule, ShopModule);
  openWindow(id);
  await settle(1000);
  return player;
}

beforeEach(startModules);

describe('the window', () => {
  test('has the tabs that the server lists, and falls back to the first when the chosen one has ended', async () => {
    const player = await open(ActType.RAFFLE);
    expect([tabs(), HolidayRaffleModule.getInstance().isPop]).toEqual([[16, 17, 18, 13], true]);
    expect(RedPointUtil.hasRedFromUI(frame().btnTab.items[0]!)).toBe(true);
    await push(player, 'RegularActivityOpen_C', { funtionId: 1, actList: [] });
    expect(tabs()).toHaveLength(4);

    await push(player, 'RegularActivityOpen_C', listOf(15, 13));
    await settle();
    expect([tabs(), RankActModule.getInstance().isPop]).toEqual([[13], true]);
    expect(RedPointUtil.hasRedFromUI(frame().btnTab.items[0]!)).toBe(false);

    await push(player, 'RegularActivityOpen_C', listOf());
    expect([frame().onStage, frame().boxUI.numChildren]).toEqual([true, 0]);
  });

  test('comes back with its first tab, and has no red point for an activity that is not listed', async () => {
    await open(CYCLE, 'cycleActOne');
    openWindow(CYCLE);
    openWindow(ActType.GROUP_BUY);
    await settle();
    expect([tabs(), HolidayRaffleModule.getInstance().isPop]).toEqual([[17], true]);
    const redPoints = RedPointModule.getInstance();
    expect([3001, 3003, 3005].filter(id => redPoints.checkUIHasRed(id))).toEqual([3005]);
  });

  test('stays closed after a late reply, and for the id of a tab while its function is closed', async () => {
    const player = await open(CYCLE);
    click(frame().btnClose);
    await push(player, 'RegularActivityOpen_C', listOf(16));
    await settle();
    expect(frame().onStage).toBe(false);

    FuncOpenManager.getInstance().removeFuncOpen(CYCLE);
    openWindow(ActType.GROUP_BUY);
    await settle();
    expect(frame().onStage).toBe(false);
  });
});

test('the buyer who completes a goal of the group buy claims its reward; the free item is given once', async () => {
  await open(CYCLE);
  const view = GroupBuyModule.getInstance().moduleUI!;
  const row = view.list.cellAt(0)!;
  const firstGoal = () => row.hbox.children[0] as GroupBuyReachItem;
  click(view.item);
  expect(await takeRewards()).toEqual(['240004 x20']);
  expect(view.item.showGou).toBe(true);

  click(row.btnBuy);
  await settle(500);
  expect([row.lblAddOne.visible, row.lblAddOne.text, row.lblNum.text]).toEqual([true, '+1', '团购人数\n10']);
  expect(await takeRewards()).toContain('240003 x60');
  expect([firstGoal().imgReach.visible, row.lblBuyCount.text]).toEqual([true, '可购买次数：1']);
  click(firstGoal());
  expect(await takeRewards()).toEqual(['230102 x20']);
  expect(firstGoal().imgGot.visible).toBe(true);
});

test('holiday packs stay where they are while their page is open, also one that is used up', async () => {
  await open(ActType.PACKS);
  GameData.roleVO.diamond = 500;
  const list = HolidayPackModule.getInstance().moduleUI!._list3;
  const names = () => list.array.map(pack => pack?.name.slice(0, 2) ?? '-').join();
  expect(names()).toBe('每日,迎春,纳福,团圆,长乐,灯彩,如意,鸿运,-,-');
  click(list.cellAt(0)!.btn_buy);
  expect(await takeRewards()).toContain(`${TICKET} x1`);
  click(list.cellAt(3)!.btn_buy);
  await settle(1000);
  expect(await takeRewards()).toContain(`${TICKET} x12`);
  await settle();
  click(list.cellAt(5)!.btn_buy);
  expect(await takeRewards()).toEqual([`${TICKET} x10`]);
  expect(names()).toBe('每日,迎春,纳福,团圆,长乐,灯彩,如意,鸿运,-,-');
});

describe('the raffle', () => {
  const module = () => HolidayRaffleModule.getInstance();
  const view = () => module().moduleUI!;
  const framed = () => view().cells.find(({ x, y }) => x - view().kuang.x === 8 && y - view().kuang.y === 9)!;
  const prizeOf = ({ itemGrid: { dataSource } } = framed()) => `${dataSource!.tempId} x${dataSource!.num}`;

  test('holds its buttons while the frame runs, and gives the prize on which it stops', async () => {
    const player = await open(ActType.RAFFLE);
    const { desk, txt_point } = view();
    click(desk.btn_one);
    await settle(1000);
    expect([desk.btn_ten.disabled, rewardPopup(), desk.txt_val1.text]).toEqual([true, undefined, '28/1']);
    expect(txt_point.text).toBe('当前积分:360');
    passTime(6000);
    expect(await takeRewards()).toEqual([prizeOf()]);

    click(desk.btn_check);
    click(desk.btn_ten);
    expect(await takeRewards()).toContainEqual(expect.stringContaining(prizeOf().slice(0, 6)));
    expect([desk.txt_val2.text, bagOf(player).balanceOf(TICKET)]).toEqual(['17/10', 17]);
    click(desk.track.boxes[1]!.reward.btn_claim);
    expect(await takeRewards()).toEqual([`${TICKET} x5`]);
    expect(desk.txt_val2.text).toBe('22/10');
  });

  test('counts the tickets of a pack that is paid for meanwhile', async () => {
    await open(ActType.RAFFLE);
    DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.HOLIDAY_GIFT, 320201, 6);
    await settle(1000);
    expect(view().desk.txt_val1.text).toBe('31/1');
  });

  test('frees its buttons after a refusal', async () => {
    await open(ActType.RAFFLE, 'activitiesEnded');
    click(view().desk.btn_one);
    expect(view().desk.btn_one.disabled).toBe(true);
    await settle();
    expect(view().desk.btn_one.disabled).toBe(false);
  });

  test('sells its goods for points, by its own request', async () => {
    const player = await open(ActType.RAFFLE);
    click(view().btn_dh);
    await settle();
    const shop = module().shopFrame.made!.panelView;
    click(shop.list.cellAt(0)!.btn);
    expect(await takeRewards()).toEqual(['240002 x5000']);
    expect(shop.list.cellAt(0)!.imgSellAll.visible).toBe(true);

    click(shop.list.cellAt(2)!.btn);
    await settle();
    const dialog = topWindow<TabFrame2<BuyCountPanel>>().panelView;
    dialog.slider.value = 3;
    click(dialog.btnBuy);
    expect(await takeRewards()).toEqual(['230103 x6']);
    expect([dialog.onStage, player.deeds.total('MallBuy_S'), bagOf(player).balanceOf(POINTS)]).toEqual([false, 0, 230]);
    expect([shop.list.cellAt(2)!.lblXiangou.text, shop.lblNum.text]).toEqual(['今日限购:2', '230']);
    expect(view().txt_point.text).toBe('当前积分:230');

    // A new day begins, and he closes the shop before its answer.
    DispatchManager.dispatchEvent(ModuleCommand.CONTENTS_OLD);
    click(module().shopFrame.made!.btnClose);
    await settle();
    expect(shop.onStage).toBe(false);
  });
});

test('the ranking shows vacant places, counts what is paid meanwhile, and names its measure', async () => {
  const player = await open(ActType.RECHARGE_RANK);
  const { list, myRank, lblNumTitle } = RankActModule.getInstance().moduleUI!;
  expect(list.cellAt(0)!.lblNum.text).toMatch(/^\d+元$/);
  expect([list.cellAt(4)!.lblName.text, myRank.lblRank.text]).toEqual(['虚位以待', '我的排名：未上榜']);
  DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.FILL, 200_001, 6);
  await takeRewards();
  await settle(100);
  expect(myRank.lblNum.text).toBe('6元');

  await push(player, 'RankingActMain_C', { actType: 15, myRanking: { ranking: 7, num: '6480' } });
  expect([lblNumTitle.text, myRank.lblRank.text, myRank.lblNum.text]).toEqual(['战力', '我的排名：7', '6480']);
});
