import { SECOND } from '#local/Clock';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { SceneActionType } from '#tables/Enumerations';
import { landOf } from './chapters';

const REST_MS = 3 * SECOND;
/** His round, from where roles begin. */
const ROUND = [
  [-1, 1],
  [2, 1],
  [2, -1],
  [-1, -1],
] as const;

/** Somebody who wears a title strolls round the start of the role's land. */
export function sendPasserBy(player: Player): void {
  const { userVO, userId: id } = people.find(person => person.title)!;
  const { id: mapId, born } = landOf(player.role.chapter);
  const cornerAt = (count: number) => {
    const [x, y] = ROUND[count % ROUND.length]!;
    return { x: born[0] + x, y: born[1] + y };
  };
  let corners = 0;
  const users = [{ ...userVO, ...cornerAt(0), direction: 2 }];
  player.send('SceneRefresh_C', { action: SceneActionType.ADD, sceneInfo: { users } });
  player.clock.every(REST_MS, () => {
    player.send('MoveStep_C', { id, mapId, currPoint: cornerAt(corners), nextPoint: cornerAt(++corners) });
  });
}
