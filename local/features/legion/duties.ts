/*
 * Handles the daily duties of a guild member: tasks, activity boxes, a watched video and help for
 * mates. Claiming a task raises the member's contribution; activityOf sums the contributions of
 * all members, and that sum is what opens the boxes. Three task lists hold the claim states, and
 * tellTasks gathers them into one message. Help is kept apart, as a set of user ids for the day,
 * from which requestsOf works out what each mate still needs.
 */
import type { Deed } from '#local/Deeds';
import type { Answers } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { taskRow } from '#local/samples/goals';
import { missionVO, TaskList, type TaskState } from '#local/TaskList';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { matesOf, membership, ownGuild } from './guilds';

/** What a claimed task adds to the activity, the member's contribution and the guild's experience. */
const WORTH = 30;
/**
 * Values of num in GuildTaskGet_S. Another value selects the video list.
 */
const Claim = { BOX: 0, TASK: 1 };
const MOST_HELP = 10;

/**
 * The numbers by which clients know a task's state; cooperation.ts sends the same ones.
 */
export const STATES: Readonly<Record<TaskState, number>> = { open: 0, done: 1, claimed: 2 };

/**
 * Feeds both the table taskKu and the list tasks, so the ids shown and the ids claimed cannot
 * drift apart.
 */
const TASKS: readonly { id: number; name: string; counts: Deed; need: number; window?: number }[] = [
  { id: 280001, name: '每日登录', counts: 'playedDay', need: 1, window: UI.UI_LEGION_MAIN },
  { id: 280002, name: '砸开神石50次', counts: 'dug', need: 50 },
  { id: 280003, name: '协助同门2次', counts: 'GuildAssist_S', need: 2, window: UI.UI_LEGION_MAIN },
  { id: 280004, name: '购买商品2次', counts: 'bought', need: 2, window: UI.UI_LEGION_SHOP },
  { id: 280005, name: '赢得3场战斗', counts: 'won', need: 3, window: UI.UI_MAO_XIAN },
];

export const taskKu = TASKS.map(taskRow);

const tasks = new TaskList(
  'guildTasks',
  TASKS.map(task => ({ ...task, reward: '240008,100|230102,5' })),
  { daily: true },
);

/**
 * Without a guild the sum is 0, so no box can open.
 */
const activityOf = (player: Player) =>
  ownGuild(player)?.members.reduce((sum, { contribute }) => sum + contribute, 0) ?? 0;

/**
 * Needs rise by 200 from 200 to 1000. A claimed task adds 30, so a guild at 180 reaches 210 and
 * opens the first box.
 */
const boxes = new TaskList(
  'guildBoxes',
  [
    '240008,50',
    '240008,80|230201,5',
    '240008,120|230102,10',
    '240008,160|230103,2',
    '240008,200|230202,2|240004,50',
  ].map((reward, index) => ({ id: index + 1, counts: activityOf, need: 200 * (index + 1), reward })),
  { daily: true },
);

const video = new TaskList(
  'guildVideo',
  [{ id: 0, counts: 'guild.watched', need: 1, reward: '240008,100|240004,20' }],
  { daily: true },
);

export const hasTaskReward = (player: Player) => [tasks, boxes, video].some(list => list.canClaim(player));

/**
 * A role without a guild is refused by membership before anything is sent. Members who have
 * contributed nothing are left out of the list.
 */
function tellTasks(player: Player): void {
  const { members } = membership(player).guild;
  const [ad] = video.of(player);
  player.send('GuildTaskMain_C', {
    activation: activityOf(player),
    mvos: tasks.of(player).map(task => missionVO(task)),
    aList: boxes
      .of(player)
      .map(({ need, state, reward }) => ({ activation: need, state: STATES[state], reward: listOf(reward) })),
    ad: { state: STATES[ad!.state], reward: listOf(ad!.reward) },
    members: members
      .filter(({ contribute }) => contribute)
      .map(({ person, contribute }) => ({ userName: person.nickName, activation: contribute })),
  });
}

/**
 * Watching only records the deed that the video list counts; the reward still has to be claimed
 * through GuildTaskGet_S. The page is sent again so that the client sees the new state.
 */
export const taskAd = {
  mayWatch: (player: Player) => !!ownGuild(player) && !player.deeds.today('guild.watched'),
  grant(player: Player): void {
    player.deeds.add('guild.watched');
    tellTasks(player);
  },
};

/**
 * Kept under today, so that help given counts for the current day only.
 */
const helpedOf = (player: Player) => player.today.part('guildHelped', () => new Set<string>());

/** Some of the members are upgrading; the last of them has had all the help that he can get. */
export function requestsOf(player: Player) {
  return matesOf(player)
    .slice(0, 5)
    .map(({ person, job }, index) => {
      const hasHelped = helpedOf(player).has(person.userId);
      // Mates start at 1, 4, 7, 10 and 10, the fifth being capped from 13. The role's own help
      // adds one: the third goes from 7 to 8.
      const extent = Math.min(1 + 3 * index, MOST_HELP) + Number(hasHelped);
      // State 0 can be helped, 1 has been helped by the role, 2 is full. Having helped is tested
      // first, so it wins over a full count.
      const state = hasHelped ? 1 : extent < MOST_HELP ? 0 : 2;
      return {
        userId: person.userId,
        name: person.nickName,
        head: person.head,
        job,
        level: 12 - index,
        time: index,
        extent,
        state,
      };
    });
}

export const dutyAnswers: Answers = {
  GuildTaskMain_S: tellTasks,

  GuildTaskGet_S(player, { id, num }) {
    const { guild, own } = membership(player);
    // Membership is checked before this, so a role outside a guild claims nothing. The claim
    // precedes the gains below, so one that throws adds no contribution.
    const reward = (num === Claim.BOX ? boxes : num === Claim.TASK ? tasks : video).claim(player, id);
    if (num === Claim.TASK) {
      own.contribute += WORTH;
      own.contributeTotal += WORTH;
      guild.gain(WORTH, player.clock.seconds);
    }
    player.send('GuildTaskGet_C', { reward });
  },

  GuildAssistMain_S: player => player.send('GuildAssistMain_C', { tList: requestsOf(player) }),

  GuildAssist_S(player, { userId }) {
    // Only state 0 passes, which rules out a second helping of the same mate, a full one and an
    // unknown user id.
    if (!requestsOf(player).some(one => one.userId === userId && !one.state)) player.refuse('无法协助该成员');
    helpedOf(player).add(userId);
    player.send('GuildAssist_C', { userId });
  },
};
