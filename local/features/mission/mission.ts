import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { tellFunctions } from '#local/standing';
import { missionVO, TaskList } from '#local/TaskList';
import { MissionStatus, MissionType } from '#proto';
import { chain } from './chain';
import { tables } from './tables';

const AFTER_TASK = 2;

/** A grown role finds all of them done, but for the last. */
const missions = new TaskList(
  'mainMissions',
  chain.map(row => (row === chain.at(-1) ? row : { ...row, atFirst: 'done' as const })),
);

/** When all have been handed in, the last one stays. */
function mainMission(player: Player) {
  const all = missions.of(player);
  return missionVO(all.find(({ state }) => state !== 'claimed') ?? all.at(-1)!, MissionType.MAIN);
}

/** The main mission, if the client does not know it as it stands. */
const newsOf = (player: Player) => player.news('main mission', { main: mainMission(player) }).map(([, vo]) => vo);

/** The chain of main missions, which is the tutorial too. */
export const mission: Feature = {
  tables,
  openConditions: { [AFTER_TASK]: (player, { parameter }) => missions.isClaimed(player, parameter) },
  greet: player => player.send('MissionList_C', { mvo: newsOf(player) }),

  refresh(player) {
    const vo = newsOf(player);
    if (vo.length) player.send('MissionRefresh_C', { vo });
  },

  answers: {
    MissionDelivery_S(player, { missionId }) {
      const present = mainMission(player);
      if (missionId !== present.missionId) player.refuse('任务尚未完成');
      missions.claim(player, missionId);
      // The client shows things as they come: the rewards, what has opened, and only then the next mission's talk.
      player.send('MissionRefresh_C', { vo: [{ ...present, status: MissionStatus.DELIVERY }] });
      tellFunctions(player);
    },
    MissionTypeDelivery_S(player, { missionType }) {
      player.send('MissionTypeDelivery_C', { missionType, list: player.kind('missionTypes', missionType)(player) });
    },
  },
};
