import { FunctionConst } from '#tables/FunctionConst';
import { mapBundle } from '../content/mapBundle';
import type { Feature } from '../Feature';
import type { Role } from '../Role';

const DAY_SECONDS = 24 * 60 * 60;
/** Functions whose icon shows only while its countdown runs, with the seconds left. */
const countdowns: Readonly<Record<number, number>> = {
  [FunctionConst.FUNCTION_LIMIT_GIFT]: DAY_SECONDS,
  [FunctionConst.FUNCTION_XIA_KE_GIFT]: DAY_SECONDS,
};

/** Everything is open. */
const openIds = [...new Set(Object.values(FunctionConst))].map(id => ({ id, time: countdowns[id] ?? 0 }));

function userOf(role: Role) {
  const { userId, serverId, nickName, level, vipLevel, logo, head } = role;
  const hp = { value: `${role.hp}`, valueLimit: `${role.hp}` };
  return { userId, serverId, nickName, level, vipLevel, logo, head, hp: { hp }, stage: 1 };
}

/** An open field. */
const field = { columns: 60, rows: 60, runs: [[1, 60 * 60]] } as const;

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
    'res/map/mapo/map.biz': () => mapBundle({ 120001: field }),
    'res/config/magic.xml': () => effects,
  },
  answers: {
    EnterScene_S(player, { mapId }) {
      const { role } = player;
      role.mapId = mapId;
      player.send('EnterScene_C', {
        userId: role.userId,
        userVO: userOf(role),
        userLoginVO: { power: `${role.power}`, pkType: 1, exp: '1200', expLimit: '10000', reincarnationLev: 1 },
        resources: role.resources,
        openIds,
        attrs: { volist: [{ key: 'power', value: `${role.power}` }] },
        rechargeRatio: 10,
        stoneLv: 1,
        chapter: role.chapter,
      });
    },
  },
};
