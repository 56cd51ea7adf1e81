import { expect, test } from 'vitest';
import { GuideID } from '#data/progress/GuideID';
import { click } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { DAY } from '#local/Clock';
import { playGame } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { openWindow, press, regainLink, settle, takeRewards } from '../base/headless';
import { GuideManager } from '../guide/GuideManager';
import { GuideView } from '../guide/view/GuideView';
import { checkRank, GiftType, Page } from './assembleRules';
import { YingHaoJjFuLi } from './view/YingHaoJjFuLi';
import { YingHaoJjModule } from './YingHaoJjModule';

const event = () => YingHaoJjModule.getInstance();
const view = () => event().moduleUI!;

async function open(page: number, ...situations: string[]): Promise<void> {
  await playGame({ situations });
  GameParams.h5vars.readAds = true;
  openWindow(FunctionUIConst.UI_YHJJ);
  await settle();
  click(view().tab.items[page]!);
}

test('hasty clicks use one item; the level that it reaches pays, and more once a tier is bought', async () => {
  await open(Page.LEVELS);
  const { box1 } = view();
  click(box1.itemBox);
  click(box1.itemBox);
  await settle(700);
  expect([box1.txt_needPoint.text, `${box1.txt_has.text}`]).toEqual(['下级所需积分:400/500', '44']);
  click(box1._list1.cellAt(0)!.cellBasic.btn_claim);
  expect(await takeRewards()).toHaveLength(4);

  click(box1.jinJieBox);
  await settle();
  const offer = LayerManager.subPanel.uiList.find(node => node instanceof YingHaoJjFuLi)!;
  click(offer.btn_buy);
  await settle(2000);
  expect(await takeRewards()).toEqual(['240003 x300']);
  expect([offer.imgBought.visible, box1.lock1.visible, box1.lock2.visible]).toEqual([true, false, true]);
  expect(
    event()
      .state!.lv!.lvRewards.slice(3, 5)
      .map(level => [level.advanced, level.super]),
  ).toEqual([
    [1, 0],
    [0, 0],
  ]);
});

test('beyond the top level the points fill boxes', async () => {
  await open(Page.LEVELS, 'assembleTop');
  const { box1 } = view();
  expect([box1.txt_needPoint.text, box1.txt_next.text]).toEqual(['已满级', '下一个宝箱:50/200']);
  click(box1.bxBox);
  expect(await takeRewards()).toHaveLength(1);
  expect(box1.txt_canGet.text).toBe('可领取:0');
});

test('a claim counts for its own day, whichever is shown by then, and opens a threshold', async () => {
  await open(Page.TASKS);
  const { rcList, rcBtnList, track, txt_hyd } = view().box2;
  const chosenDay = () => rcBtnList.array.find(day => day!.isChosen)!.vo.day;
  await settle();
  click(rcBtnList.cellAt(3)!);
  expect(chosenDay()).toBe(2);
  click(rcList.cellAt(0)!.btn_get);
  click(rcBtnList.cellAt(2)!);
  expect(await takeRewards()).toContain('230118 x1');
  expect([chosenDay(), txt_hyd.text]).toEqual([3, '15']);

  click(rcBtnList.cellAt(1)!);
  await settle();
  click(rcList.cellAt(0)!.btn_get);
  await takeRewards();
  click(track.stops[0]!.reward.btn_claim);
  expect(await takeRewards()).toEqual(['230118 x2']);
});

test.each([
  [0, GuideID.ID1],
  [1, GuideID.ID11],
  [2, GuideID.ID75],
])('an open task of group %i closes the window and points at its own place', async (group, control) => {
  await open(Page.TASKS);
  const { rcBtnList, rcTab, rcList } = view().box2;
  await settle();
  await press(rcBtnList.cellAt(2)!);
  await press(rcTab.items[group]!);
  await press(rcList.cellAt(0)!.btn_go, 1500);
  expect([event().isPop, GuideView.getInstance().displayed]).toEqual([false, true]);
  expect(GuideManager.getInstance().currStepVO?.control).toBe(control);
});

test('of two thresholds the larger still stands at the end, and can be claimed', async () => {
  await open(Page.TASKS);
  const daily = event().state!.dailyTask!;
  daily.alist = daily.alist.slice(0, 2).map(step => ({ ...step, status: RewardState.CLAIMABLE }));
  view().refresh();
  expect(view().box2.track.stops.map(stop => stop.reward.btn_claim.visible)).toEqual([true]);
});

test('each kind of gift is had in its own way, and one that is sold out keeps its place', async () => {
  await open(Page.GIFTS);
  for (const [row, item] of [
    [0, '230118 x1'],
    [1, '230102 x10'],
    [2, '240002 x20000'],
    [3, '240003 x300'],
  ] as const) {
    await settle();
    click(view()._list4.cellAt(row)!.btn_buy);
    await settle(8000);
    expect(await takeRewards()).toContain(item);
  }
  expect(
    view()
      ._list4.array.map(gift => `${gift!.type}:${gift!.num}`)
      .join(),
  ).toBe('1:1,4:1,3:1,2:1,2:0,2:0,2:0');
});

test('gifts for a video have a button and a red point only where the host allows videos', async () => {
  await open(Page.GIFTS);
  const { gift } = event().state!;
  gift!.glist = gift!.glist.filter(({ type }) => type === GiftType.VIDEO);
  const looks = [true, false].map(allowed => {
    GameParams.h5vars.readAds = allowed;
    view().refresh();
    return [view()._list4.cellAt(0)!.btn_buy.visible, RedPointUtil.hasRedFromUI(view().tab.items[Page.GIFTS]!)];
  });
  expect(looks).toEqual([
    [true, true],
    [false, false],
  ]);
});

test('an event that has ended has one tab, and pays the rank once', async () => {
  await open(Page.LEVELS, 'assembleOver');
  expect(view().tab.items).toHaveLength(1);
  click(view().btn_gift);
  await settle();
  const { page } = view()._rankGiftPanel!;
  click(page.btn_get);
  expect(await takeRewards()).toContain('240004 x100');
  expect([page.btn_get.visible, page.imgClaimed.visible]).toEqual([false, true]);

  expect(view().tab.visible).toBe(false);
  await press(view()._rankGiftPanel!.btnClose);
  expect(view().tab.visible).toBe(true);
});

test('the next day has its own tasks and gifts, also for a window that has lost its link over night', async () => {
  const { player } = await playGame();
  openWindow(FunctionUIConst.UI_YHJJ);
  await settle();
  await press(view().tab.items[Page.GIFTS]!);
  click(view()._list4.cellAt(0)!.btn_buy);
  await takeRewards();

  player.clock.advance(DAY);
  await regainLink();
  expect(view()._list4.array.map(gift => gift!.num)).toEqual([0, 0, 0, 0, 0, 0, 0]);
  await press(view().tab.items[Page.TASKS]!);
  expect(view().box2.rcBtnList.array.filter(day => day!.isOpen)).toHaveLength(4);
});

test.each([
  ['7', 7, true],
  ['4,10', 10, true],
  ['4,10', 0, false],
  ['4,10,20', 7, false],
])('the ranks %s and the rank %i', (text, rank, covers) => expect(checkRank(text, rank)).toBe(covers));
