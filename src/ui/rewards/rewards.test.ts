/*
 * Drives the reward controls on a headless stage: a test opens one, shows it data, passes time
 * where the result depends on it, and reads the outcome from the control's parts. Core and game
 * data are started before each test. Several tests show one control repeatedly, because they look
 * for what an earlier showing leaves behind.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { LanguageManager } from '#core/text/LanguageManager';
import { readItems } from '#data/bag/headless';
import { startGameData } from '#data/startGameData';
import { data, layout, layoutOf, list } from '#engine';
import { click, open, passTime } from '#engine/headless/headless';
import { items } from '#local/features/items/items';
import { MissionStatus } from '#tables/Enumerations';
import { Price, PriceButton } from '#ui/controls/PriceButton';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { PackRow } from './PackRow';
import { RewardCell } from './RewardCell';
import { inClaimOrder, RewardState, stateOfGoal, stateOfTask } from './RewardState';
import { RewardTrack } from './RewardTrack';
import { TaskRow } from './TaskRow';

const { CLAIMABLE, CLAIMED } = RewardState;
const TOKENS = '230102,3';

beforeEach(() => {
  startCore();
  startGameData();
  readItems(items.tables!);
});

test('a reward sways only while it can be claimed and is seen, and is ticked off afterwards', () => {
  const cell = open(RewardCell);
  cell.show({ templateId: 230102, count: 4 }, CLAIMABLE);
  passTime(200);
  expect([cell.itemGrid.rbLab.text, cell.holder.rotation > 0]).toEqual(['4', true]);
  cell.removeSelf();
  passTime(200);
  expect(cell.holder.rotation).toBe(0);

  open(cell).show(TOKENS, CLAIMED);
  passTime(200);
  expect([cell.holder.rotation, cell.itemGrid.showGou, cell.btn_claim.visible]).toEqual([0, true, false]);
});

const steps = (goals: number[], points: number, claimed = 0) =>
  goals.map((goal, index) => ({ goal, item: TOKENS, state: stateOfGoal(points >= goal, index < claimed) }));

// The bar fills in sections between neighbouring stops, not in proportion to the points. 55 points
// are halfway from 10 to 100, and 225 is halfway from 150 to 300; 550 are halfway from 100 to
// 1000, and 354 is halfway from 300 to 408. Points beyond the last goal add nothing.
test.each([
  [0, 0],
  [10, 150],
  [55, 225],
  [550, 354],
  [9999, 408],
])('%s points fill a track up to %s', (points, width) => {
  const track = open(new RewardTrack().size(498, 124));
  track.show(steps([10, 100, 1000], points), points);
  passTime();
  expect(track.bar.filling.clip?.width).toBe(width);
});

test('a long track brings the first reward to claim into sight, and only such rewards are claimed', () => {
  const track = open(RewardTrack);
  const claimed: number[] = [];
  track.claimHandler = index => claimed.push(index);
  const goals = Array.from({ length: 20 }, (_, index) => 10 * (index + 1));
  track.show(steps(goals, 115, 10), 115);
  passTime();
  // With 115 points and ten rewards claimed, index 10 (goal 110) can be claimed, while 11 (goal
  // 120) and 19 (goal 200) are not reached, so three clicks leave one entry.
  for (const index of [10, 11, 19]) click(track.stops[index]!.reward);
  track.show(steps([5], 5), 5);
  passTime();
  click(track.stops[0]!.reward);
  expect([claimed, track.stops.length]).toEqual([[10, 0], 1]);
});

test('a long track stays where the player has scrolled it, until another reward waits', () => {
  const track = open(RewardTrack);
  const goals = Array.from({ length: 20 }, (_, index) => 10 * (index + 1));
  const shown = (points: number, claimed: number) => {
    track.show(steps(goals, points, claimed), points);
    return track.road.hScrollBar.value > 0;
  };
  const places = [shown(115, 10)];
  track.road.scrollTo(0, 0);
  // 118 points reach no goal that 115 did not, so the track stays at its start. Once eleven
  // rewards are claimed, index 11 is next and the track moves, although its goal of 120 is not
  // reached. The two calls must run in this order.
  places.push(shown(118, 10), shown(118, 11));
  track.road.scrollTo(0, 0);
  // Leaving the stage ends the hold: the values shown last move the track again after it is
  // reopened.
  track.removeSelf();
  open(track);
  expect([...places, shown(118, 11)]).toEqual([true, false, true, true]);
});

test('tasks stand in the order of their states, each with the one button that fits', () => {
  class Row extends layoutOf(TaskRow)({}, data<{ id: number; status: number }>()) {
    protected override onData(): void {
      const { id, status } = this.dataSource;
      this.showTask({ title: `${id}`, rewards: TOKENS, done: id, needed: 3, state: stateOfTask(status) });
    }
  }
  const { tasks } = open(layout({}, list('tasks', { cell: Row })));
  const { DELIVERY, ACCEPT, COMPLETE, ACTIVATE } = MissionStatus;
  const records = [DELIVERY, ACCEPT, ACTIVATE, COMPLETE].map((status, index) => ({ id: index + 1, status }));
  tasks.array = inClaimOrder(records, task => stateOfTask(task.status));
  const shown = (row: Row) => [row.btn_get, row.btn_go, row.imgClaimed].filter(one => one.visible).map(one => one.name);
  // Rows 2 and 3 keep the order of their records. Row 3 has its full count but no claim button,
  // since its state decides that, and row 4 has its count capped at 3.
  expect(tasks.cells.map(row => `${row.txt_title.text} ${row.bar.caption.text} ${shown(row)}`)).toEqual([
    '4 3/3 btn_get',
    '2 2/3 btn_go',
    '3 3/3 btn_go',
    '1 1/3 imgClaimed',
  ]);
});

test('a long price moves its icon out of the way, and takes units where it could not be read', () => {
  LanguageManager.langParseJson([{ id: 2907, msg: '{0}亿' }]);
  const button = open(PriceButton);
  const lookAt = (amount: number) => {
    button.showPrice(Price.money(amount));
    const { caption, imgMoney, label } = button;
    const [, right, , left] = caption.padding.split(',').map(Number);
    // The caption is centred between its paddings, so this is where its text begins. A text wider
    // than that room would give a start left of the padding, hence the `Math.max`.
    const start = (left! + button.width - right! - caption.textWidth) / 2;
    return [label, Math.max(start, left!) >= imgMoney.x + imgMoney.width];
  };
  expect([60, 88_888, 12_888_000, 12_888_000_000].map(lookAt)).toEqual([
    ['60', true],
    ['88888', true],
    ['12888000', true],
    ['128.88亿', true],
  ]);
});

test('a pack row keeps nothing of the pack that it showed before', () => {
  const row = open(PackRow);
  const { btn_buy } = row;
  const lookAt = (price: Price, isSoldOut = false) => {
    row.showPack({ title: '', rewards: TOKENS, price, isSoldOut });
    return [btn_buy.visible && btn_buy.label, !!btn_buy.imgMoney.skin, RedPointUtil.hasRedFromUI(btn_buy)];
  };
  expect(lookAt(Price.free)).toEqual(['免费', false, true]);
  // The free pack's red point must go here, and the next showing must bring the button back
  // without the money icon.
  expect(lookAt(Price.money(60), true)).toEqual([false, true, false]);
  expect(lookAt(Price.cash(6))).toEqual(['¥6', false, false]);
});
