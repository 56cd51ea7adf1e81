import { expect, test } from 'vitest';
import { click } from '#engine/headless/headless';
import { push } from '#local/headless';
import { plain, pressEach, regainLink } from '#modules/base/headless';
import { MissionStatus } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { enterOffer, take } from '../offer/headless';
import { LimitTargetModule } from './LimitTargetModule';
import { rungsOf } from './targetRules';

const targets = () => LimitTargetModule.getInstance();

test('an event pays its missions, thresholds and gifts', async () => {
  const { player } = await enterOffer(LimitTargetModule, FunctionUIConst.UI_LIMIT_TARGET);
  const { eventList, moduleUI: frame } = targets();
  const panel = targets().panel!;
  const { subTab, _taskList: missions, _daBiaoList: ladder, _liBaoList: gifts } = panel;
  click(eventList!.list.cellAt(0)!.imgEnter);
  await pressEach(eventList!.list.cellAt(0)!.imgEnter, subTab.items[2]!);
  expect(player.deeds.total('LimitReachTypeData_S')).toBe(1);
  expect([frame!.visible, panel.rankView.myGkId.text]).toEqual([false, '60']);
  expect(await take(missions.cellAt(0)!.btn_get)).toEqual(['232580 x4']);
  expect(missions.cellAt(0)!.btn_go.visible).toBe(true);

  await pressEach(subTab.items[3]!);
  expect(await take(ladder.cellAt(4)!.rewards.children[0]!)).toEqual(['232580 x15', '240004 x250']);
  expect(ladder.array.map(rung => rung!.state)).toEqual([0, 0, 0, 0, 2, 2, 2]);

  await pressEach(subTab.items[4]!);
  await regainLink();
  expect(await take(gifts.cellAt(0)!.btn_buy)).toContain('232580 x6');
  expect(await take(gifts.cellAt(3)!.btn_buy)).toContain('232580 x1');
  expect(missions.array.find(mission => mission!.maxNum === 30)!.num).toBe(6);
  expect(gifts.cells.map(row => plain(row.txt_limit))).toEqual([1, 3, 4, 0].map(left => `每日限购:${left}`));
  await pressEach(panel.btn_close);
  expect(frame!.visible).toBe(true);
});

test('missions and prizes stay where the player sees them while others move up, and begin at their start when the event opens', async () => {
  const { player } = await enterOffer(LimitTargetModule, FunctionUIConst.UI_LIMIT_TARGET);
  const places = Array.from({ length: 12 }, (_, place) => place + 1);
  const tell = async (...done: number[]) => {
    const mlist = places.map(missionId => {
      return { missionId, maxNum: 1, status: done.includes(missionId) ? MissionStatus.COMPLETE : MissionStatus.ACCEPT };
    });
    const rankRewards = places.map(rank => ({ rank: `${rank}` }));
    await push(player, 'LimitReachTypeData_C', { type: 1, mlist, rankRewards });
  };
  await tell();
  const { _taskList: missions, _rankRewardList: prizes, subTab, btn_close } = targets().panel!;
  const first = () => [missions.cells[0]!.dataSource.missionId, prizes.cells[0]!.dataSource.rank];
  await pressEach(subTab.items[2]!);
  missions.scrollTo(4);
  prizes.scrollTo(4);
  await tell(11, 12);
  expect(first()).toEqual([5, '5']);

  await pressEach(btn_close);
  await tell(12);
  expect(first()).toEqual([12, '1']);
});

test('the list tells events that run from those to come and those that are over', async () => {
  await enterOffer(LimitTargetModule, FunctionUIConst.UI_LIMIT_TARGET);
  const { list } = targets().eventList!;
  const timeOf = (place: number) => {
    list.scrollTo(place);
    return plain(list.cellAt(place)!.txt_time);
  };
  expect([0, 1, 4, 5].map(timeOf)).toEqual([
    expect.stringMatching(/^剩余时间：[23]天/),
    expect.stringMatching(/^剩余时间：(1天0|\d+):\d\d:\d\d$/),
    '开服第30/32天开启',
    '已结束',
  ]);
});

test.each([
  [25, '1 1|1 0.5|0 0'],
  [5, '0.5 0|0 0|0 0'],
  [35, '1 1|1 1|0.5 0'],
])('a progress of %i fills the bars below and above 10, 20 and 40 to %s', (tnum, shares) => {
  const list = [10, 20, 40].map(num => ({ id: num, num, rewards: [], state: 0 }));
  const rungs = rungsOf({ type: 1, list, tnum });
  expect(rungs.map(({ lower, upper }) => `${lower} ${upper}`).join('|')).toBe(shares);
});
