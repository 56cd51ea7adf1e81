import { bagOf } from '#local/Bag';
import { DAY } from '#local/Clock';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { entranceOf } from '#local/standing';
import { FunctionConst } from '#tables/FunctionConst';
import { guaJihangPoint, guaJiMonster, sceneEffect } from './chapters';
import { sendPasserBy } from './passerBy';
import { sceneArt } from './sceneArt';

/** Functions whose icon shows only while its countdown runs. */
function countdowns({ today, clock }: Player) {
  const opening = today.part('countdowns', () => ({ until: clock.now + DAY }));
  return { [FunctionConst.FUNCTION_LIMIT_GIFT]: opening };
}

/** The role's entrance into the scene. What happens there is the client's affair. */
export const scene: Feature = {
  functions: countdowns,
  tables: { guaJihangPoint, guaJiMonster, sceneEffect },
  keys: { guaJihangPoint: ['chapter'], guaJiMonster: ['chapter'], sceneEffect: [] },
  ...sceneArt,
  greet: sendPasserBy,
  answers: {
    EnterScene_S(player, { mapId }) {
      player.role.mapId = mapId;
      // At its entrance the client lays what it finds of undecided pieces on the ground.
      bagOf(player).tellItems();
      player.send('EnterScene_C', entranceOf(player));
    },
    /** No activity lies on a map here, so nobody is taken anywhere. */
    Transmit_S: (player, { type, args }) => player.send('Transmit_C', { type, args }),
  },
};
