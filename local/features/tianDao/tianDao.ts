/*
 * Runs the laws of each body: comprehending rolls a pending set of attributes, and replacing makes
 * that set the worn one. State sits in the stored part that daoOf returns, one list of laws per
 * body, and requests change those laws in place. Requests about a single law find it through
 * lawOf, which checks the body and that the type is open. The pending set counts for nothing until
 * it is replaced, neither for attributes nor for opening the next type.
 */
import { bagOf } from '#local/Bag';
import { Chance } from '#local/Chance';
import type { Feature } from '#local/Feature';
import { listOf } from '#local/goods';
import { BODIES } from '#local/Person';
import type { Player } from '#local/Player';
import { amountsOf } from '#local/power';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { supplies } from '../shop/supplies';
import { COST, CRYSTAL, keysOf, LOCK, LOCK_COST, laws, ODDS, OPENINGS, RINGS, rangeOf, tables } from './laws';
import { pictures } from './pictures';

interface Slot {
  readonly index: number;
  readonly quality: number;
  readonly attr: { readonly key: string; readonly value: string };
  /**
   * Either 1 or 0. It is changed in place, so the worn and the pending set must not share slot
   * objects.
   */
  lock: number;
}

/** What a body has of one sub-type. */
interface Law {
  readonly type: number;
  readonly subType: number;
  done: number;
  attrs: Slot[];
  pending: Slot[];
}

const REPLACE = 2;
/** How often the grown role's first body has comprehended the first laws. */
const GROWN = [6, 6, 4, 2];

/** New attributes for the open slots, none of them twice. A locked slot keeps what it has. */
function rollSlots({ type, done, attrs }: Law, chance: Chance): Slot[] {
  const locked = attrs.filter(({ lock }) => lock);
  const free = keysOf(type).filter(key => !locked.some(({ attr }) => attr.key === key));
  const keys = chance.some(free, OPENINGS.length);
  return OPENINGS.filter(count => count <= done).map((_, place) => {
    // Locked slots return before a key is drawn, and their keys were left out of the free ones, so
    // the other slots can't repeat them.
    if (attrs[place]?.lock) return attrs[place];
    const [key, quality] = [keys.pop()!, chance.pick(Object.keys(ODDS).map(Number), one => ODDS[one]!)];
    return {
      index: place + 1,
      quality,
      attr: { key, value: `${chance.between(...rangeOf(key, type, quality))}` },
      lock: 0,
    };
  });
}

function madeUp(law: Law, done: number): Law {
  // A law with nothing done gets no slots here, because the opening at 0 would otherwise give it
  // one. The chance is made from the sub-type and is not the player's own.
  return { ...law, done, attrs: done ? rollSlots({ ...law, done }, new Chance(law.subType)) : [] };
}

export const daoOf = ({ store, role }: Player) =>
  store.part('tianDao', () => ({
    bodies: BODIES.map(body =>
      laws.map(({ type, subType }, place) => {
        // GROWN covers four of the five laws of the first type, so even a grown role starts with
        // the second type closed.
        const done = role.isGrown && body === 0 ? (GROWN[place] ?? 0) : 0;
        return madeUp({ type, subType, done, attrs: [], pending: [] }, done);
      }),
    ),
    wasSeen: false,
  }));

const bodyOf = (player: Player, fsId: number) => daoOf(player).bodies[fsId] ?? player.refuse('分身不存在');

/** A type opens when all slots of the one before it are filled. */
const isOpen = (body: readonly Law[], type: number) =>
  body.every(law => law.type >= type || law.attrs.length === OPENINGS.length);

/**
 * An unknown sub-type and a closed type end in the same refusal. Type 3 needs four worn slots on
 * every law of types 1 and 2, not just of type 2.
 */
function lawOf(player: Player, { fsId, subType }: { fsId: number; subType: number }): Law {
  const body = bodyOf(player, fsId);
  return body.find(law => law.subType === subType && isOpen(body, law.type)) ?? player.refuse('该法则尚未解锁');
}

const countsOf = (player: Player, fsId: number) =>
  bodyOf(player, fsId).map(({ subType, done }) => ({ subType, num: done }));

function sendLaw(player: Player, { type, subType, attrs, pending }: Law, fsId: number): void {
  player.send('TiandaoGanwuMain_C', {
    type,
    subType,
    attrs,
    chabgeAttrs: pending,
    fsId,
    subtypeNum: countsOf(player, fsId),
  });
}

function comprehend(player: Player, law: Law): void {
  // Payment comes before any change to the law. With two slots locked it takes 5 of CRYSTAL and 2
  // of LOCK.
  player.pay([...listOf(COST), ...law.attrs.filter(({ lock }) => lock).flatMap(() => listOf(LOCK_COST))]);
  // Counted before the roll, so the second comprehension already fills the second slot.
  law.done++;
  // A locked slot comes back from the roll as the very object in attrs; copying it keeps later
  // lock changes out of the pending set.
  law.pending = rollSlots(law, player.chance).map(slot => ({ ...slot }));
}

/** A lock stays on an attribute that has stayed. */
function replace(player: Player, law: Law): void {
  if (!law.pending.length) player.refuse('没有可替换的属性');
  // A lock survives only if it was set at the roll and still is. One set after the roll belongs to
  // an attribute that is now replaced, so it falls away.
  law.attrs = law.pending.map((slot, place) => ({ ...slot, lock: slot.lock && (law.attrs[place]?.lock ?? 0) }));
  law.pending = [];
}

/** The heavenly dao. */
export const tianDao: Feature = {
  pictures,
  tables: {
    ...tables,
    ...supplies([
      [CRYSTAL, 4],
      [LOCK, 20],
    ]),
  },
  texts: {
    7021301:
      '一、消耗悟道晶感悟法则，可得到新的属性，替换后生效。<br/>二、感悟次数越多，开启的孔位越多；填满一环的孔位即可解锁下一环。<br/>三、锁定的属性在下次感悟时不变，但需消耗定道锁。<br/>四、每个分身各有自己的天道。<br/>五、通关本源试炼可获得悟道晶，每日还可按最高通关层数扫荡一次。',
  },
  firstItems: [
    [CRYSTAL, 300],
    [LOCK, 12],
  ],

  attributes: player =>
    amountsOf(bodyOf(player, player.role.fsId).flatMap(({ attrs }) => attrs.map(({ attr }) => attr))),

  // Tabs of other windows show this red point too, so it waits until the role has been here.
  redPoints: { nodes: [], lit: player => [daoOf(player).wasSeen && player.canPay(COST) && RedID.v26] },

  situations: {
    tianDaoAllOpen: {
      about: 'All three types are open',
      window: FunctionUIConst.UI_TIAN_DAO,
      arrange(player) {
        const dao = daoOf(player);
        // Six comprehensions fill all four slots of the first two types, which opens the last one
        // while its own laws stay empty.
        dao.bodies = dao.bodies.map(body =>
          body.map(law => madeUp(law, law.type < RINGS.length ? OPENINGS.at(-1)! : 0)),
        );
      },
    },
    tianDaoNoLocks: {
      about: 'Nothing to lock an attribute with',
      window: FunctionUIConst.UI_TIAN_DAO,
      arrange: player => void bagOf(player).take(LOCK, bagOf(player).balanceOf(LOCK)),
    },
  },

  answers: {
    TiandaoMain_S(player, { fsId }) {
      const body = bodyOf(player, fsId);
      const volist = RINGS.filter(({ type }) => isOpen(body, type)).map(({ type }) => {
        const begun = body.filter(law => law.type === type && law.attrs.length);
        return { type, unlock: 1, slist: begun.map(({ subType, attrs }) => ({ subType, attrs })) };
      });
      daoOf(player).wasSeen = true;
      player.send('TiandaoMain_C', { volist, fsId, subtypeNum: countsOf(player, fsId) });
    },

    TiandaoGanwuMain_S: (player, request) => sendLaw(player, lawOf(player, request), request.fsId),

    TiandaoGanwu_S(player, request) {
      const law = lawOf(player, request);
      (request.action === REPLACE ? replace : comprehend)(player, law);
      sendLaw(player, law, request.fsId);
    },

    TiandaoLockAttr_S(player, request) {
      const { type, subType, index, fsId, action } = request;
      const slot = lawOf(player, request).attrs[index - 1] ?? player.refuse('该孔位没有属性');
      // Locking itself takes no payment; comprehend charges for the locks that are set when it
      // runs.
      slot.lock = +(action === 1);
      player.send('TiandaoLockAttr_C', { type, subType, index, fsId, action: slot.lock });
    },
  },
};
