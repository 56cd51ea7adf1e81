/*
 * Shows reward cells, cost lines, countdowns, reward tracks, task rows and pack rows, each in
 * several states. The constructor starts the game data, the frame loop and the tweens; #fill
 * follows when the tables have been read and hands the sample data to the parts by four separate
 * methods. All of them draw on the same short list of items, and the states on the tracks are
 * worked out from points and goals rather than written down.
 */
import { FrameManager } from '#core/schedule/FrameManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { startGameData } from '#data/startGameData';
import { hbox, layout, list, part, preload, vbox } from '#engine';
import { GameParams } from '#launch/GameParams';
import { Price } from '#ui/controls/PriceButton';
import { DaoLvRoleGrid } from '#ui/items/DaoLvRoleGrid';
import { ItemGrid80 } from '#ui/items/ItemGrid80';
import { costLine } from '#ui/items/parts';
import { PackRow } from '#ui/rewards/PackRow';
import { rewardTrack } from '#ui/rewards/parts';
import { RewardCell } from '#ui/rewards/RewardCell';
import { RewardState, stateOfGoal } from '#ui/rewards/RewardState';
import { TaskRow } from '#ui/rewards/TaskRow';
import { countdown } from '#ui/text/parts';
import { readTables } from './readTables';
import { caption, sheet } from './sheet';

const { LOCKED, CLAIMABLE, CLAIMED } = RewardState;
const ITEMS = ['230102,12', '240002,5000', '40011,3', '42003,1', '230103,2'];
/**
 * rewards(2) gives '230102,12|240002,5000'. A count above five gives no more than the five items
 * there are.
 */
const rewards = (count: number) => ITEMS.slice(0, count).join('|');

/** Rewards in all their states: alone, on tracks, and in the rows of tasks and packs. */
export class RewardGallery extends layout(
  { width: 720, height: 1280 },
  preload('mainUI/img_redPoint.png'),
  ...sheet('奖励'),
  hbox('cells', { x: 70, y: 116, space: 12 }),
  part(ItemGrid80)('small', { x: 372, y: 118 }),
  list('owned', { cell: DaoLvRoleGrid, x: 452, y: 104, repeatX: 2, repeatY: 1 }),

  costLine('enough', { x: 66, y: 226, width: 130, align: 'left' }),
  costLine('short', { x: 196, y: 226, width: 170, align: 'left', format: ConvertUtil.tranStone }),
  countdown('running', { x: 372, y: 228, fontSize: 21 }),
  countdown('ended', { x: 556, y: 228, fontSize: 21, endText: HtmlUtil.font('活动已结束', '#e74444', 21) }),

  rewardTrack('track', { x: 78, y: 262 }),
  rewardTrack('longTrack', { x: 78, y: 388 }),
  caption('任务与礼包', 520),
  vbox('tasks', { x: 78, y: 552, space: 2 }),
  vbox('packs', { x: 78, y: 980, space: 4, scaleX: 0.5, scaleY: 0.5 }),
  vbox('morePacks', { x: 368, y: 980, space: 4, scaleX: 0.5, scaleY: 0.5 }),
) {
  readonly ready = readTables().then(() => this.#fill());

  constructor() {
    super();
    startGameData();
    FrameManager.getInstance().startFrameLoop();
    // Done before any row is built, as #fill waits for a promise and cannot run until the
    // constructor has returned.
    TweenMin.init();
  }

  #fill(): void {
    this.#showCells();
    this.#showLines();
    this.#showTracks();
    this.#showRows();
  }

  #showCells(): void {
    for (const state of [LOCKED, CLAIMABLE, CLAIMED]) {
      // The state doubles as the index of the item, so its number has to lie within ITEMS. Only
      // the locked cell asks for a padlock.
      this.cells.addChild(new RewardCell()).show(ITEMS[state], state, { padlock: state === LOCKED });
    }
    this.small.showItem(ITEMS[3]);
    // The array goes in first, so that there is a cell for index 0 to select.
    this.owned.array = [40011, 230102];
    this.owned.selectedIndex = 0;
  }

  #showLines(): void {
    this.enough.showCost(230102, 5, 12);
    this.short.showCost(240002, 20_000);
    // Set before the countdown starts, so that its first text is already in this form.
    this.running.format = seconds => `${TimeUtil.getTime0(seconds)}后结束`;
    // One day, two hours, three minutes and four seconds: 86400 + 7200 + 180 + 4.
    this.running.countDown(93_784);
    // Over from the start, which is the case endText is meant for.
    this.ended.countDown(0);
  }

  #showTracks(): void {
    // Goals lie 20 apart. steps(5, 50, 1) has the goals 20 to 100: 50 points reach 20 and 40, the
    // first is claimed, the second is reached but unclaimed, and the other three are not reached.
    const steps = (count: number, points: number, claimed: number) =>
      Array.from({ length: count }, (_, index) => {
        const goal = 20 * (index + 1);
        // The remainder lets a track be longer than the list: the sixth step shows the first item
        // again.
        return { goal, item: ITEMS[index % ITEMS.length], state: stateOfGoal(points >= goal, index < claimed) };
      });
    this.track.show(steps(5, 50, 1), 50);
    const chests = steps(9, 90, 2).map(step => ({ ...step, chest: 'common/img_chest.png' }));
    this.longTrack.show(chests, 90);
  }

  #showRows(): void {
    // Set before the rows are made, one of which has the price Price.video. GameParams is shared,
    // so the flag stays set afterwards.
    GameParams.h5vars.readAds = true;
    // The first task has 12 of 10 done, more than it needs.
    const tasks = [
      { title: '挑战阁主10次', rewards: rewards(3), done: 12, needed: 10, state: CLAIMABLE },
      { title: '在聚义堂中取胜5场', rewards: rewards(5), done: 2, needed: 5, state: LOCKED },
      { title: '登录游戏', rewards: rewards(1), done: 1, needed: 1, state: CLAIMED },
    ];
    for (const task of tasks) this.tasks.addChild(new TaskRow()).showTask(task);

    const packs = [
      { title: '每日福利', price: Price.free, limit: '每日限购1' },
      { title: '修行礼包', price: Price.cash(30), limit: '每日限购3' },
      { title: '灵石礼包', price: Price.money(680) },
      { title: '观影礼包', price: Price.video, limit: '每日限购5' },
      { title: '至尊礼包', price: Price.cash(648), isSoldOut: true },
    ];
    packs.forEach((pack, index) => {
      // Even indexes go left and odd ones right, so the five packs split into three and two. Their
      // reward counts run 2, 3, 4, 2, 3.
      const column = index % 2 ? this.morePacks : this.packs;
      column.addChild(new PackRow()).showPack({ ...pack, rewards: rewards(2 + (index % 3)) });
    });
  }
}
