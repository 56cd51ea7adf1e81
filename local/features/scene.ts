import { FunctionConst } from '#tables/FunctionConst';
import { DAY } from '../Clock';
import type { Feature } from '../Feature';
import type { Player } from '../Player';
import { entranceOf } from '../standing';

/** Functions whose icon shows only while its countdown runs. */
function countdowns({ today, clock }: Player) {
  const opening = today.part('countdowns', () => ({ until: clock.now + DAY }));
  return { [FunctionConst.FUNCTION_LIMIT_GIFT]: opening, [FunctionConst.FUNCTION_XIA_KE_GIFT]: opening };
}

/** How fast things are on the scenes, and in which directions effects are drawn. */
const effects = `<?xml version="1.0" encoding="utf-8"?>
<Magics>
  <head baseSpeed="1.5" fightSpeed="2" monthCardDigSpeed="2" runSpeed="250"
    angle="-166.7,-103.3,-76.6,-13.3,13.3,76.6,103.3,166.7" resAngle="-90,-30,0,30,90,150,180,-150"/>
</Magics>
`;

/** The role's entrance into the scene. What happens there is the client's affair. */
export const scene: Feature = {
  files: {
    'res/config/magic.xml': () => effects,
  },
  functions: countdowns,
  answers: {
    EnterScene_S(player, { mapId }) {
      player.role.mapId = mapId;
      player.send('EnterScene_C', entranceOf(player));
    },
  },
};
