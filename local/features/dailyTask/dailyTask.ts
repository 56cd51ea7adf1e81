import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { MISSION_STATUS, TaskList } from '#local/TaskList';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { chests as chestRows, dailyTasks, POINTS, taskKu, virtualItem } from './rows';

const TASK_CLAIM = 1;
/** Below the red point of the main screen's button. */
const RED = 4401;
const CHEST_STATE = { open: 0, done: 1, claimed: 2 };

const tasks = new TaskList('dailyTasks', dailyTasks, { daily: true });

/** Points are not kept: they are those of the tasks that have been claimed today. */
const pointsOf = (player: Player) =>
  tasks.of(player).reduce((sum, { state, points }) => sum + (state === 'claimed' ? points : 0), 0);

const chests = new TaskList(
  'dailyChests',
  chestRows.map((row, id) => ({ ...row, id, counts: pointsOf })),
  { daily: true },
);

function claimTasks(player: Player) {
  const before = pointsOf(player);
  const goods = tasks.claimAll(player);
  return [{ templateId: POINTS, count: pointsOf(player) - before }, ...goods];
}

/** The day's tasks and their chests. One claim pays all tasks that are done, or all chests that are open. */
export const dailyTask: Feature = {
  tables: { dailyTaskBase: [{ prop: POINTS }], taskKu, virtualItem },
  keys: { dailyTaskBase: [] },
  pictures: [
    { name: 'dailyTask/img_title.png', kind: 'title', text: '日常任务' },
    {
      name: 'dailyTask/img_banner.png',
      place: 'temple',
      time: 'dawn',
      text: '日日精进\n积攒活跃度，开启宝箱',
      shape: 'scroll-quill',
      material: 'gold',
    },
  ],
  redPoints: {
    nodes: [{ id: RED, parent: RedID.v44 }],
    lit: player => [(tasks.canClaim(player) || chests.canClaim(player)) && RED],
  },

  situations: {
    dailyTaskDone: {
      about: 'All tasks of the day are done',
      window: FunctionUIConst.UI_DAILY_TASK,
      arrange: player => tasks.setAll(player, 'done'),
    },
  },

  answers: {
    DailyTasksMain_S(player) {
      player.send('DailyTasksMain_C', {
        activation: pointsOf(player),
        mvos: tasks.of(player).map(({ id, state, progress, need, points, reward }) => ({
          missionId: id,
          status: MISSION_STATUS[state],
          num: progress,
          maxNum: need,
          rewards: [{ templateId: POINTS, count: points }, ...listOf(reward)],
        })),
        aList: chests
          .of(player)
          .map(({ need, state, reward }) => ({ activation: need, state: CHEST_STATE[state], reward: listOf(reward) })),
      });
    },

    DailyTasksGet_S(player, { id, type }) {
      const reward = type === TASK_CLAIM ? claimTasks(player) : chests.claimAll(player);
      player.send('DailyTasksGet_C', { id, type, reward, activation: pointsOf(player) });
    },
  },
};
