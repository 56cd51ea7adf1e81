import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { entranceOf } from '#local/standing';
import { guaJihangPoint, guaJiMonster, sceneEffect } from './chapters';
import { sendPasserBy } from './passerBy';
import { sceneArt } from './sceneArt';

/** The role's entrance into the scene. What happens there is the client's affair. */
export const scene: Feature = {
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
