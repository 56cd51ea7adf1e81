/*
 * Leads a player through the rows of `task` as main missions, with one stored counter as the only
 * state. The mission, its status and its reward are worked out anew from that counter, so
 * greeting, delivery and refresh agree.
 */
import { MissionStatus, MissionType } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { task } from '../samples/tasks';

const REWARD = 1000;
const AFTER_TASK = 2;

/** How many main missions the role has handed in. */
const progressOf = (player: Player) => player.store.part('mission', () => ({ delivered: 0 }));

/** Everything is done as soon as it is asked, but for the last mission, which leads to its window. */
function mainMission(player: Player) {
  const last = task.length - 1;
  // With 10 tasks, counts 0 to 8 give a completed mission and 9 gives the last, which is merely
  // accepted and cannot be handed in.
  const index = Math.min(progressOf(player).delivered, last);
  const isDone = index < last;
  return {
    missionId: task[index]!.id,
    type: MissionType.MAIN,
    status: isDone ? MissionStatus.COMPLETE : MissionStatus.ACCEPT,
    num: isDone ? 1 : 0,
    maxNum: 1,
    rewards: [{ templateId: ClientConst.COIN, count: REWARD * (index + 1) }],
  };
}

const isDelivered = (player: Player, id: number) =>
  task.slice(0, progressOf(player).delivered).some(one => one.id === id);

export const mission: Feature = {
  openConditions: { [AFTER_TASK]: (player, { parameter }) => isDelivered(player, parameter) },
  greet(player) {
    player.send('MissionList_C', { mvo: [mainMission(player)] });
  },
  answers: {
    MissionDelivery_S(player, { missionId }) {
      // Read before the counter moves, so the rewards are those of the mission handed in. The call
      // after the increment already describes the next one.
      const { missionId: present, status, rewards } = mainMission(player);
      if (missionId !== present || status !== MissionStatus.COMPLETE) player.refuse('任务尚未完成');
      progressOf(player).delivered++;
      player.grant(rewards);
      player.send('MissionRefresh_C', { vo: [mainMission(player)] });
    },
    MissionTypeDelivery_S(player, { missionType }) {
      player.send('MissionTypeDelivery_C', { missionType, list: player.kind('missionTypes', missionType)(player) });
    },
  },
};
