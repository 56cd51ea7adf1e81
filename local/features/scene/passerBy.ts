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

/** Somebody who wears a title strolls round the start of the role's land, and follows it to the next one. */
export function sendPasserBy(player: Player): void {
  const { userVO, userId: id } = people.find(person => person.title)!;
  let mapId = 0;
  let corners = 0;
  const stroll = () => {
    const { id: land, born } = landOf(player.role.chapter);
    const cornerAt = (count: number) => {
      const [x, y] = ROUND[count % ROUND.length]!;
      return { x: born[0] + x, y: born[1] + y };
    };
    if (land === mapId) {
      player.send('MoveStep_C', { id, mapId, currPoint: cornerAt(corners), nextPoint: cornerAt(++corners) });
      return;
    }
    mapId = land;
    const users = [{ ...userVO, ...cornerAt(corners), direction: 2 }];
    player.send('SceneRefresh_C', { action: SceneActionType.ADD, sceneInfo: { users } });
  };
  stroll();
  player.clock.every(REST_MS, stroll);
}
