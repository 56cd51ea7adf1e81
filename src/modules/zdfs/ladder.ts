import { MissionStatus, type MissionVO } from '#proto';

/** What a platform of the ladder shows. */
export interface LadderEntry {
  readonly mission: MissionVO;
  /** The mission of the platform below, when it is done and the role may fly up from there; else 0. */
  readonly flyId: number;
}

/** The role stands at the foot of the ladder, on its way, or has taken every step. */
export type Phase = 'start' | 'climb' | 'end';

const SHOWN = 3;

const isTaken = ({ status }: MissionVO) => status === MissionStatus.DELIVERY;

export const isDone = (mission: MissionVO) => isTaken(mission) || mission.status === MissionStatus.COMPLETE;

/** Only the last step is left, which leads to the choice of a path. */
export const isAtTop = (missions: readonly MissionVO[]) => missions.slice(0, -1).every(isTaken);

/** The part of the ladder round the role, the lowest platform first. */
export function ladderOf(missions: readonly MissionVO[]): { phase: Phase; entries: LadderEntry[] } {
  const present = missions.findIndex(mission => !isTaken(mission));
  const all = missions.map((mission, index) => {
    const below = index === present + 1 ? missions[present] : undefined;
    return { mission, flyId: below && isDone(below) ? below.missionId : 0 };
  });
  if (present < 0) return { phase: 'end', entries: all.slice(-2) };
  const lowest = Math.max(0, present - 1);
  return { phase: present ? 'climb' : 'start', entries: all.slice(lowest, lowest + SHOWN) };
}
