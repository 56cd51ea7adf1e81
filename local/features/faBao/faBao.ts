/*
 * Runs the treasures: composing and levelling them from shards, carrying them in combinations,
 * activating group resonances and summoning shards. Lasting state sits in one stored part of the
 * player, while the summons by advertisement are counted in a part of today. Attributes, red
 * points and replies are computed from that state when needed, so a handler only has to check, pay
 * and change it before it sends. All summons go through the same draw, whether paid or free, and
 * therefore share one guarantee counter.
 */
import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import type { Given } from '#local/goods';
import type { Player } from '#local/Player';
import { type Attributes, attributeList, sumOf } from '#local/power';
import { upTo } from '#local/samples/upTo';
import { isOpen } from '#local/standing';
import { ClientConst } from '#tables/ClientConst';
import { ADType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { supplies } from '../shop/supplies';
import { artwork } from './artwork';
import {
  costAt,
  FREE_SUMMONS,
  gainOf,
  groupLevels,
  groups,
  keyAt,
  ODDS,
  TOKEN,
  TOKEN_PRICE,
  TOP_LEVEL,
  type Treasure,
  tables,
  treasures,
} from './treasures';

/**
 * The number of draws from one guaranteed good treasure to the next, and the qualities that count
 * as good.
 */
const GUARANTEE = { every: 20, qualities: [5, 6] };
const { FUNCTION_FABAO_POS2, FUNCTION_FABAO_POS3 } = FunctionConst;

/**
 * The state of a grown role. A 0 in a combination is an empty place. The shards also name
 * treasures without a level, such as 106, which are still to be composed.
 */
const GROWN = {
  levels: { 101: TOP_LEVEL, 102: 7, 103: 4, 104: 5, 105: 2, 107: 1 },
  resonances: { 1: 1, 2: 1 },
  combinations: [
    [101, 102, 0],
    [103, 104, 105],
    [0, 0, 0],
  ],
  shards: { 102: 2, 103: 30, 105: 9, 106: 10, 109: 14, 112: 4 },
};

/**
 * Object keys are strings, so they are turned into numbers. Otherwise a lookup of 101 would miss
 * the key '101'.
 */
const numberMap = (record: object) => new Map<number, number>(Object.entries(record).map(([id, n]) => [Number(id), n]));

/** The role's treasures and resonances by their levels, and its combinations. */
export const treasuryOf = ({ store, role }: Player) =>
  store.part('faBao', () => ({
    levels: numberMap(role.isGrown ? GROWN.levels : {}),
    resonances: numberMap(role.isGrown ? GROWN.resonances : {}),
    combinations: GROWN.combinations.map(ids => ids.map(id => (role.isGrown ? id : 0))),
    /** The combination that each body carries. */
    active: [1, 3, 2],
    untilGuarantee: role.isGrown ? 6 : GUARANTEE.every,
    hasOnePlace: false,
  }));

const adsOf = (player: Player) => player.today.part('faBaoAds', () => ({ taken: 0 }));
const treasureOf = (id: number) => treasures.find(one => one.id === id);
/**
 * The first place is open from the start, and each of the two functions adds one, so the result
 * runs from 1 to 3.
 */
const placesOf = (player: Player) => 1 + +isOpen(player, FUNCTION_FABAO_POS2) + +isOpen(player, FUNCTION_FABAO_POS3);

/**
 * The list is indexed by the body's fsId from 0, but holds combination numbers that count from 1.
 * Users of the result subtract 1 to index the combinations.
 */
const activeOf = (player: Player) => treasuryOf(player).active[player.role.fsId]!;

function carriedBy(player: Player) {
  const { combinations, levels } = treasuryOf(player);
  // Empty places are dropped. A carried treasure that the role doesn't hold counts as level 1,
  // which happens in the situation with one place, as it sets combinations without touching the
  // levels.
  return combinations[activeOf(player) - 1]!.filter(Boolean).map(id => ({ id, level: levels.get(id) ?? 1 }));
}

/**
 * A level adds to the ones before it. Levels without a key give nothing, and the gain at a level
 * depends on its key, the quality and the level.
 */
function attributesAt({ quality }: Treasure, level: number): Attributes {
  const levels = upTo(level).filter(keyAt);
  // One small object for each level, because several levels may share a key. In a single object
  // the later gain would overwrite the earlier one instead of being added.
  return sumOf(levels.map(lv => ({ [keyAt(lv)!]: gainOf(keyAt(lv)!, quality, lv) })));
}

function recordOf(player: Player, id: number) {
  const level = treasuryOf(player).levels.get(id) ?? 0;
  return { id, level, attrs: attributeList(attributesAt(treasureOf(id)!, level)) };
}

/**
 * Counts the treasures held, whether they are carried or not.
 */
const collectionOf = (player: Player) =>
  sumOf([...treasuryOf(player).levels].map(([id, level]) => attributesAt(treasureOf(id)!, level)));

function callOf(player: Player) {
  return { num: treasuryOf(player).untilGuarantee, quality: GUARANTEE.qualities, adNum: adsOf(player).taken };
}

/** What the next level of a treasure costs, unless it has none. */
function nextCost(player: Player, { id, upProp, consume }: Treasure): Given | undefined {
  // A treasure that isn't held has level 0, and its first level costs the shards needed to compose
  // it. From level 1 on the price comes from costAt.
  const level = treasuryOf(player).levels.get(id) ?? 0;
  return level < TOP_LEVEL ? { templateId: upProp, count: level ? costAt(level) : consume } : undefined;
}

function canGrow(player: Player, treasure: Treasure): boolean {
  const cost = nextCost(player, treasure);
  return !!cost && player.canPay(cost);
}

function canResonate(player: Player, { id, fabaoId }: (typeof groups)[number]): boolean {
  const { levels, resonances } = treasuryOf(player);
  // The current level is also the index of the next row: with no resonance yet, row 0 holds the
  // condition for level 1. Past the last row there is nothing, and the answer is no.
  const next = groupLevels[resonances.get(id) ?? 0];
  return !!next && fabaoId.split(',').every(member => (levels.get(Number(member)) ?? 0) >= next.fabaoLv);
}

/** A few shards; when the guarantee is due, enough to compose a good treasure. */
function draw(player: Player): Given {
  const treasury = treasuryOf(player);
  // The counter is lowered first and then compared. Starting from 20, the twentieth draw brings it
  // to 0 and is the guaranteed one. A good treasure drawn by luck earlier does not reset it.
  const isDue = --treasury.untilGuarantee === 0;
  if (isDue) treasury.untilGuarantee = GUARANTEE.every;
  const among = treasures.filter(({ quality }) => !isDue || GUARANTEE.qualities.includes(quality));
  const { upProp, consume } = player.chance.pick(among, ({ quality }) => ODDS[quality]!);
  return { templateId: upProp, count: isDue ? consume : player.chance.between(1, 5) };
}

/**
 * Takes no payment, which is up to the caller. The counter is read for the reply after all the
 * draws, so a guarantee that falls within a run of five is already accounted for.
 */
function summon(player: Player, type: number, times: number): void {
  const item2 = Array.from({ length: times }, () => draw(player));
  player.grant(item2);
  player.send('FabaoCall_C', { type, item2, call: callOf(player) });
}

const sold = supplies([
  [TOKEN, TOKEN_PRICE],
  ...treasures.map(({ upProp, quality }) => [upProp, 20 * quality] as const),
]);

/** Magic treasures. */
export const faBao: Feature = {
  ...artwork,
  tables: { ...tables, ...sold },
  texts: {
    7020503:
      '一、集齐碎片即可合成神兵，多余的碎片可用来升级。<br/>二、神兵每升五级，技能提升一级。<br/>三、所有神兵的属性同时生效；只有上阵的神兵才会在战斗中出手。<br/>四、集齐一组神兵可激活共鸣，获得额外加成。',
    7020504: '该神兵位尚未解锁',
  },
  firstItems: [
    [TOKEN, 12],
    ...[...numberMap(GROWN.shards)].map(([id, count]) => [treasureOf(id)!.upProp, count] as const),
  ],

  functions(player) {
    // Closes the second and third place together, and only in the situation that sets the flag.
    const mayOpen = !treasuryOf(player).hasOnePlace;
    return { [FUNCTION_FABAO_POS2]: mayOpen, [FUNCTION_FABAO_POS3]: mayOpen };
  },

  attributes(player) {
    const bonuses = groups.map(({ id, att, upAtt }): Attributes => {
      // The text holds a key and the value at level 1, and further levels add upAtt. Level 3 thus
      // gives the first value plus twice upAtt, and a resonance that isn't activated gives
      // nothing.
      const [key = '', first] = att.split(',');
      const level = treasuryOf(player).resonances.get(id);
      return level ? { [key]: Number(first) + upAtt * (level - 1) } : {};
    });
    return sumOf([collectionOf(player), ...bonuses]);
  },

  redPoints: {
    nodes: [],
    // Three reasons share one red point: a token in the bag, a treasure whose next level can be
    // paid, or a group ready for its next resonance.
    lit: player => [
      (player.canPay(`${TOKEN},1`) ||
        treasures.some(treasure => canGrow(player, treasure)) ||
        groups.some(group => canResonate(player, group))) &&
        RedID.v11,
    ],
  },

  outfit: player => ({ fabao: carriedBy(player) }),

  fightGear(player, person) {
    if (person === player.role) return { fabao: carriedBy(player) };
    // Other fighters carry nothing below level 30 and one treasure at level 5 from then on. The
    // remainder of their power picks it, so the same power always meets the same treasure.
    return person.level < 30 ? {} : { fabao: [{ id: treasures[person.power % treasures.length]!.id, level: 5 }] };
  },

  ads: {
    [ADType.FABAO_CALL]: {
      mayWatch: player => adsOf(player).taken < FREE_SUMMONS,
      grant(player) {
        // Counted before the summon, because its reply reports the number taken.
        adsOf(player).taken++;
        summon(player, 1, 1);
      },
    },
  },

  situations: {
    faBaoOnePlace: {
      about: 'The second and third place of a combination are closed',
      window: FunctionUIConst.UI_FABAO,
      arrange(player) {
        // One treasure in the first place of two combinations and none in the third, which fits a
        // role with a single open place.
        const combinations = [101, 103, 0].map(id => [id, 0, 0]);
        Object.assign(treasuryOf(player), { hasOnePlace: true, combinations });
      },
    },
    faBaoNoTokens: {
      about: 'A summon has to be bought',
      window: FunctionUIConst.UI_FABAO_CALL,
      arrange: player => void bagOf(player).take(TOKEN, bagOf(player).balanceOf(TOKEN)),
    },
  },

  answers: {
    FabaoMain_S(player) {
      const { levels, resonances, combinations } = treasuryOf(player);
      player.send('FabaoMain_C', {
        list: [...levels.keys()].map(id => recordOf(player, id)),
        zuhe: combinations.map((ids, index) => ({ zid: index + 1, ids, status: +(index + 1 === activeOf(player)) })),
        gm: [...resonances].map(([gid, level]) => ({ gid, level })),
        attrs: attributeList(collectionOf(player)),
        call: callOf(player),
        gridNum: placesOf(player),
      });
    },

    FabaoFight_S(player, { zid }) {
      if (!treasuryOf(player).combinations[zid - 1]) player.refuse('组合不存在');
      treasuryOf(player).active[player.role.fsId] = zid;
      player.send('FabaoFight_C', { zid });
    },

    FabaoEdit_S(player, { id: ids }) {
      const { levels, combinations } = treasuryOf(player);
      // An empty place always fits. A treasure must be held, lie in an open place and not be
      // repeated: in 101, 0, 101 the last one is found at index 0 instead of 2 and is refused.
      const fits = (id: number, place: number) =>
        !id || (levels.has(id) && place < placesOf(player) && ids.indexOf(id) === place);
      if (ids.length !== 3 || !ids.every(fits)) player.refuse('无法这样携带神兵');
      // Stores a copy, so that the state doesn't share its array with the request.
      combinations[activeOf(player) - 1] = [...ids];
      player.send('FabaoEdit_C', { id: ids });
    },

    // Composes a treasure as well as raising it, since one that isn't held starts at 0. The cost
    // must be worked out before the level is set, and the replies after it, so that they carry the
    // new attributes.
    FabaoLevelUp_S(player, { id }) {
      const { levels } = treasuryOf(player);
      const treasure = treasureOf(id) ?? player.refuse('神兵不存在');
      player.pay(nextCost(player, treasure) ?? player.refuse('已升至最高级'));
      levels.set(id, (levels.get(id) ?? 0) + 1);
      player.send('FabaoLevelUp_C', { vo: recordOf(player, id) });
      player.send('FabaoAttribute_C', { attrs: attributeList(collectionOf(player)) });
    },

    // The client names only the group. The level is derived here, so a request raises a resonance
    // by one step.
    FabaoGongMing_S(player, { gid }) {
      const { resonances } = treasuryOf(player);
      if (!groups.some(group => group.id === gid && canResonate(player, group))) player.refuse('条件尚未达成');
      const level = (resonances.get(gid) ?? 0) + 1;
      resonances.set(gid, level);
      player.send('FabaoGongMing_C', { gvo: { gid, level } });
    },

    /** Tokens that are missing are paid in diamonds. */
    FabaoCall_S(player, { type }) {
      const times = { 1: 1, 2: 5 }[type] ?? player.refuse('没有这种召唤');
      // With 3 tokens left, a summon of five takes those 3 and the price of 2 in diamonds. With
      // enough tokens the diamond count is 0.
      const tokens = Math.min(times, bagOf(player).balanceOf(TOKEN));
      player.pay([
        { templateId: TOKEN, count: tokens },
        { templateId: ClientConst.DIAMOND_BIND, count: TOKEN_PRICE * (times - tokens) },
      ]);
      summon(player, type, times);
    },
  },
};
