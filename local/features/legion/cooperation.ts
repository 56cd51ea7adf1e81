/*
 * Runs a guild event in which members who have topped up are counted towards shared goals. The
 * stored end time and the role's guild decide whether it runs; helpersOf supplies both the names
 * shown and the number that the goals are measured by. The main answer reports goals and remaining
 * time, while the claiming answer checks that the event still runs before it pays out.
 */
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { STATES } from './duties';
import { matesOf, ownGuild } from './guilds';

/**
 * The end is set when the record is first made and then stays in the store, so later reads do not
 * push it back.
 */
const eventOf = (player: Player) => player.store.part('guildCooperation', () => ({ until: player.clock.endOfDay(1) }));

/** A guild that the role founds comes too late for it, and so can be dissolved. */
const isRunning = (player: Player) => ownGuild(player)?.isNew === false && player.clock.now < eventOf(player).until;

/** Those who have paid: some of the mates, and the role once it has. */
function helpersOf(player: Player): string[] {
  // With four mates at most, the count reaches 5 once the role has topped up, and 4 before that.
  const mates = matesOf(player)
    .slice(0, 4)
    .map(({ person }) => person.nickName);
  return player.deeds.total('recharged') ? [...mates, player.role.nickName] : mates;
}

/**
 * The need doubles as the id, so the askNum that a client sends back finds its goal directly. Need
 * 5 at index 2 gives 240004,100, 230102,50 and 230103,3. The goal at index 0 starts as claimed.
 */
const goals = new TaskList(
  'guildCooperationGoals',
  [1, 3, 5, 8, 12].map((need, index) => ({
    id: need,
    need,
    counts: (player: Player) => helpersOf(player).length,
    reward: `240004,${20 * need}|230102,${10 * need}|230103,${index + 1}`,
    atFirst: index ? undefined : ('claimed' as const),
  })),
);

/** For two days the members of a guild earn rewards for all by topping up. */
export const legionXieLi: Feature = {
  pictures: [
    { name: 'legionXieLi/img_title.png', kind: 'title', text: '帮派协力' },
    {
      name: 'res/bg/img_legionXieLi.png',
      kind: 'headline',
      place: 'blossoms',
      time: 'dawn',
      text: '同心协力\n一人充值，全帮有礼',
      shape: 'three-friends',
      material: 'gold',
      width: 574,
      height: 190,
    },
  ],
  texts: {
    7040801:
      '1.活动期间，帮派成员充值任意金额即计为互助。<br/>2.互助人数达到目标后，全体成员均可领取奖励。<br/>3.活动期间无法解散帮派。',
  },
  // Without a guild, isNew is undefined rather than false, so the function stays closed.
  functions: player => ({ [FunctionConst.FUNCTION_LEGION_XIE_LI]: isRunning(player) }),
  redPoints: { nodes: [], lit: player => [isRunning(player) && goals.canClaim(player) && RedID.v130004] },

  situations: {
    legionXieLiOff: {
      about: 'No cooperation: the guild can be dissolved',
      window: UI.UI_LEGION_MAIN,
      // An end of 0 lies before the present, so isRunning turns false while the guild itself is
      // left as it was.
      arrange: player => void (eventOf(player).until = 0),
    },
  },

  answers: {
    GuildCooperationMain_S(player) {
      const ids = helpersOf(player);
      // Each goal gets the same num, the full head count, even where it exceeds askNum.
      const tasks = goals.of(player).map(({ need, state, reward }) => ({
        askNum: need,
        num: ids.length,
        state: STATES[state],
        reward: listOf(reward),
      }));
      player.send('GuildCooperationMain_C', { ids, tasks, time: player.clock.secondsUntil(eventOf(player).until) });
    },

    GuildCooperation_S(player, { askNum }) {
      if (!isRunning(player)) player.refuse('活动已结束');
      goals.claim(player, askNum);
      player.send('GuildCooperation_C', { askNum });
    },
  },
};
