/*
 * Provides the arena hall's pictures, two for each entry, and a stored lock that can close its
 * last contest. The lock starts open; a situation sets it, and `functions` reads it whenever the
 * player's open functions are asked for.
 */
import type { FrameRequest } from '#local/art/request';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { FunctionConst as F } from '#tables/FunctionConst';
import { hubGround } from './hubGround';

/**
 * The order gives the file numbers, from 1. `as const` keeps the literal types that `FrameRequest`
 * needs for places and shapes.
 */
const entries = [
  ['擂台比武', 'battlefield', 'day', 'crossed-swords', 'steel'],
  ['群侠会', 'peaks', 'dawn', 'podium', 'gold'],
  ['同境争霸', 'stars', 'night', 'crown', 'gold'],
  ['猎物争夺', 'forest', 'dusk', 'stag-head', 'amber'],
] as const;

const lockOf = (player: Player) => player.store.part('hallLock', () => ({ isLocked: false }));

/** The arena hall. Its contests bring their own counts. */
export const lunJian: Feature = {
  pictures: entries.flatMap(([text, place, time, shape, material], index): FrameRequest[] => [
    {
      name: `res/ui/lunJian/${index + 1}.png`,
      paint: hubGround,
      place,
      time,
      shape,
      material,
      width: 312,
      height: 108,
    },
    { name: `res/ui/lunJian/name${index + 1}.png`, kind: 'title', text, height: 40 },
  ]),
  // The empty object overrides nothing, so the function is only ever forced shut here.
  functions: player => (lockOf(player).isLocked ? { [F.FUNCTION_REALM_BATTLE]: false } : {}),
  situations: {
    lunJianLocked: {
      about: 'The last contest of the hall is not open',
      arrange: player => void (lockOf(player).isLocked = true),
    },
    lunJianNoCharge: { about: 'The hall of an edition without purchases', launch: { hideCharge: 1 } },
  },
};
