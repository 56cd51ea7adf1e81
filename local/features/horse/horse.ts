/*
 * Runs the mount: feeding it with saddles, raising its stage, and its looks. Growth is stored per
 * body, and mountOf hands out the entry of the current one, which the answers change in place.
 * Levels fill up with experience until the last of a stage, where a payment opens the next stage
 * instead. After a change of growth or a new look, tellMount sends the whole state with its power.
 */
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import { attributesOf } from '#local/itemRows';
import { BODIES } from '#local/Person';
import type { Player } from '#local/Player';
import { type Attributes, amountsOf, powerOf, sumOf } from '#local/power';
import { clothSoulUp, mountSkin } from '#local/samples/looks';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { LEVELS, MOUNT, pictures, rowAt, SADDLE, STAGES, tables } from './mountRows';

const LOOK_TYPE = 3;
const Status = { locked: 0, active: 2, inUse: 3 };
const USE = 1;
const RIDDEN = 2;

/** How far the mount of each body has grown, and its looks. */
export const mountsOf = ({ store, role }: Player) =>
  store.part('horse', () =>
    BODIES.map(body => {
      // Even in a grown role just the first body starts with a grown mount.
      const isGrown = role.isGrown && body === 0;
      return {
        /** Else a body has it from the first look at the window. */
        isOwned: isGrown,
        stage: 1,
        level: isGrown ? 2 : 1,
        exp: isGrown ? 5 : 0,
        looks: new Set([MOUNT.skinId]),
        inUse: 0,
      };
    }),
  );

export const mountOf = (player: Player) => mountsOf(player)[player.role.fsId]!;

type Mount = ReturnType<typeof mountOf>;

/**
 * The limit is 20 per stage, so 60 at stage 3. At the last level it is 0, which UpgradeUp_S takes
 * as the sign that a stage is due instead of saddles.
 */
const limitOf = ({ stage, level }: Mount) => (level < LEVELS ? 20 * stage : 0);
const isTop = ({ stage, level }: Mount) => stage === STAGES && level === LEVELS;

function growthOf(mount: Mount) {
  return { id: MOUNT.id, stage: mount.stage, level: mount.level, exp: `${mount.exp}`, expLimit: `${limitOf(mount)}` };
}

/**
 * Adds up the row of the present stage and level, its additional attribute, and the first-level
 * attributes of each look owned, whether in use or not.
 */
function addedBy({ stage, level, looks }: Mount): Attributes {
  const { att, additionalAtt } = rowAt(stage, level);
  const texts = [att, ...clothSoulUp.filter(({ id, lev }) => lev === 1 && looks.has(id)).map(({ attr }) => attr)];
  const own = sumOf([...texts.map(text => amountsOf(attributesOf(text))), { [MOUNT.additionalAttKey]: additionalAtt }]);
  // The mount's three names are turned into the percentage names, with 0 where a text does not
  // mention them; the rest passes through.
  const { mountGongJi: gongJiPer = 0, mountFangYu: fangYuPer = 0, mountHpMax: hpMaxPer = 0, ...rest } = own;
  return { ...rest, gongJiPer, fangYuPer, hpMaxPer };
}

function recordsOf(player: Player) {
  const { looks, inUse } = mountOf(player);
  return mountSkin.map(({ skinId }) => {
    // The look in use is tested first because it is also an owned one. While inUse is 0, the owned
    // looks all show as active.
    const status = skinId === inUse ? Status.inUse : looks.has(skinId) ? Status.active : Status.locked;
    return { tempId: skinId, type: LOOK_TYPE, lType: LOOK_TYPE, status, lv: 1, soulNum: looks.has(skinId) ? 12 : 0 };
  });
}

const lookOf = (player: Player, id: number) =>
  mountSkin.find(({ skinId }) => skinId === id) ?? player.refuse('外观不存在');
/**
 * With no look chosen, inUse is 0 and the mount's own skin supplies the body.
 */
const bodyOf = (player: Player) => lookOf(player, mountOf(player).inUse || MOUNT.skinId).res;

/** A quick upgrade fills the level, as far as the saddles go. */
function feed(player: Player, mount: Mount, isQuick: boolean): void {
  // At stage 1 and level 2 with 5 experience, 20 - 5 = 15 are missing. A quick upgrade with 8
  // saddles pays 8 and leaves 13; with 15 or more it pays 15 and reaches level 3 at 0. This needs
  // a limit above 0, which the caller checks.
  const missing = limitOf(mount) - mount.exp;
  const wanted = isQuick ? missing : Math.min(missing, rowAt(mount.stage, mount.level).count);
  // At least one saddle is asked for, so that an empty bag leads to a payment of 1 and not to a
  // free one of 0.
  const count = Math.max(1, Math.min(wanted, bagOf(player).balanceOf(SADDLE)));
  player.pay({ templateId: SADDLE, count });
  Object.assign(mount, count < missing ? { exp: mount.exp + count } : { exp: 0, level: mount.level + 1 });
}

/** Also after each change: no other message tells the mount's power. */
function tellMount(player: Player): void {
  // From here on the mount's attributes count for the role, and the entrance sends its growth.
  const mount = Object.assign(mountOf(player), { isOwned: true });
  const [hlist, power] = [[{ tid: MOUNT.id, state: RIDDEN }], powerOf(addedBy(mount))];
  player.send('HorseMain_C', { hlist, itemVO: growthOf(mount), list: recordsOf(player), power });
}

const standingAt = (about: string, stage: number, level: number) => ({
  about,
  window: FunctionUIConst.UI_HORSE,
  arrange: (player: Player) => void Object.assign(mountOf(player), { stage, level, exp: 0 }),
});

/**
 * There is a single mount, so any other id is refused and the reply changes nothing in store.
 */
function ride(player: Player, reply: 'HorseRide_C' | 'HorseActive_C', tid: number): void {
  if (tid !== MOUNT.id) player.refuse('坐骑不存在');
  player.send(reply, { tid });
}

/** The mount. */
export const horse: Feature = {
  tables,
  pictures,
  texts: { 7010402: '升至{0}级后可进阶，进阶将提升稀有属性' },
  firstItems: [[Number(mountSkin[1]!.conParameter), 1]],

  entrance(player) {
    const mount = mountOf(player);
    const owned = { horse: growthOf(mount), userVO: { logo: { horseId: bodyOf(player) } } };
    // For a mount not yet owned the spread of false adds nothing, and the id goes out alone.
    return { horseTid: MOUNT.id, ...(mount.isOwned && owned) };
  },

  attributes: player => (mountOf(player).isOwned ? addedBy(mountOf(player)) : {}),

  redPoints: {
    nodes: [RedID.v40001, RedID.v40002].map(id => ({ id, parent: RedID.v4 })),
    lit(player) {
      const mount = mountOf(player);
      const locked = mountSkin.filter(({ skinId }) => !mount.looks.has(skinId));
      // The first dot asks whether the present row's price can be paid, the second whether the
      // item for some look not yet owned is there.
      return [
        !isTop(mount) && player.canPay(rowAt(mount.stage, mount.level).prop) && RedID.v40001,
        locked.some(({ conParameter }) => player.canPay(`${conParameter},1`)) && RedID.v40002,
      ];
    },
  },

  situations: {
    horseStageEnd: standingAt('The mount is ready for its next stage', 1, LEVELS),
    horseTop: standingAt('The mount cannot grow any further', STAGES, LEVELS),
  },

  looks: {
    [LOOK_TYPE]: {
      owned: player => ({ list: recordsOf(player) }),

      ClothSoulGet_S(player, { tempId, type }) {
        const { looks } = mountOf(player);
        if (looks.has(tempId)) player.refuse('该外观已经激活');
        // An unknown look is refused while the price is worked out, before anything is paid or
        // added.
        player.pay(`${lookOf(player, tempId).conParameter},1`);
        looks.add(tempId);
        // Read after the look was added, so that the record already shows it as active.
        const vo = recordsOf(player).filter(record => record.tempId === tempId);
        player.send('ClothSoulGet_C', { tempId, type, vo });
        tellMount(player);
      },

      ClothSoulAction_S(player, { tempId, type, action }) {
        const { role } = player;
        if (!mountOf(player).looks.has(tempId)) player.refuse('该外观尚未激活');
        // Any action other than USE takes the look off. This has to come before the logo is
        // rebuilt, because bodyOf reads inUse.
        mountOf(player).inUse = action === USE ? tempId : 0;
        role.logo = { ...role.logo, horseId: bodyOf(player) };
        player.send('ChangeUserLogo_C', { userId: role.userId, logo: role.logo });
        player.send('ClothSoulAction_C', { tempId, type, action, vo: recordsOf(player) });
      },
    },
  },

  answers: {
    HorseMain_S: tellMount,

    HorseRide_S: (player, { tid }) => ride(player, 'HorseRide_C', tid),
    HorseActive_S: (player, { tid }) => ride(player, 'HorseActive_C', tid),

    UpgradeUp_S(player, { functionId, autoBuy }) {
      const mount = mountOf(player);
      if (functionId !== FunctionConst.FUNCTION_HORSE) player.refuse('该功能尚未开放');
      // The top has a limit of 0 as well, so without this check it would fall into the branch
      // below and gain a stage that does not exist.
      if (isTop(mount)) player.refuse('已升至最高级');
      if (limitOf(mount)) feed(player, mount, autoBuy);
      else {
        player.pay(rowAt(mount.stage, mount.level).prop);
        // The experience needs no reset here, since feed left it at 0 on reaching the last level.
        Object.assign(mount, { stage: mount.stage + 1, level: 1 });
      }
      player.send('UpgradeUp_C', { functionId, vo: growthOf(mount), res: true });
      tellMount(player);
    },
  },
};
