/*
 * Answers the requests that level, reset, lock, release, merge, place and reroll heroes. A handler
 * looks the hero up, refuses what is not allowed, pays, changes the roster and then sends its
 * reply; the code after a refusal relies on refuse not returning. Changes that can affect the
 * bonus are followed by tellAll, which sends the whole list anew. Rerolled attributes wait in
 * hero.drawn until they are saved or discarded.
 */
import type { Answers } from '#local/Feature';
import type { Given } from '#local/goods';
import type { Player } from '#local/Player';
import { WHOLE } from '#local/power';
import { isOpen } from '#local/standing';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { petBase, petLv } from './heroes';
import {
  addStars,
  checkSpare,
  extraRecords,
  type Hero,
  heroOf,
  overviewOf,
  qualityRowOf,
  recordOf,
  removeHero,
  rolled,
  slotsOf,
} from './roster';

const RULES = petBase[0]!;
/**
 * Indexed by slot: the main place first, then the two assist places.
 */
const SLOT_FUNCTIONS = [
  FunctionConst.FUNCTION_PET,
  FunctionConst.FUNCTION_PET_TOGETHER,
  FunctionConst.FUNCTION_PET_TOGETHER2,
];
/**
 * Type of a PetLevelUp_S request; any other value raises the level.
 */
const RESET = 1;
const SAVE = 1;

/**
 * An empty string yields NaN. The last row of petLv has one, so callers must not ask for the cost
 * of the top level.
 */
const countIn = (stack: string) => Number(stack.split(',')[1]);
const material = (count: number): Given[] => (count > 0 ? [{ templateId: ClientConst.upLevePetProp, count }] : []);

/** What the step from a level to the next costs a hero. It need not be a whole number. */
function costAt(hero: Hero, level: number): number {
  return (countIn(petLv[level - 1]?.propstring ?? '') * (WHOLE + qualityRowOf(hero).upConsumeRise)) / WHOLE;
}

/**
 * Sums the rows below the current level, which leaves out the empty last one. A quality 3 hero at
 * level 7 has used 5 × 4 + 8 = 28. The sum is derived from the level alone, not from recorded
 * payments.
 */
const spentOn = (hero: Hero) => petLv.slice(0, hero.level - 1).reduce((sum, { star }) => sum + costAt(hero, star), 0);

/**
 * Rounds up what is paid, while refunds round down, so a round trip cannot gain material.
 * Undefined means the top level is reached.
 */
export const nextCost = (hero: Hero) =>
  hero.level < petLv.length ? material(Math.ceil(costAt(hero, hero.level))) : undefined;

/** Which heroes count, and what they add, may change with anything. */
const tellAll = (player: Player) => player.send('PetUpdate_C', overviewOf(player));

function reset(player: Player, hero: Hero): Given[] {
  if (hero.level <= 1) player.refuse('已是最低等级');
  player.pay(`${ClientConst.DIAMOND_BIND},${qualityRowOf(hero).resettingConsume}`);
  // Must be computed before the level is set back, because spentOn reads it.
  const returned = material(Math.floor(spentOn(hero)));
  hero.level = 1;
  return player.grant(returned);
}

function levelUp(player: Player, hero: Hero): Given[] {
  player.pay(nextCost(hero) ?? player.refuse('已升至最高级'));
  hero.level++;
  return [];
}

/**
 * Locked extras go in first, as copies, so that the new rolls avoid their keys as well as each
 * other's. A reroll keeps id and level and changes key and quality. With extras 1, 2, 3 and 2
 * locked, the order is 2, 1, 3 until the sort restores it.
 */
export function drawExtras(player: Player, hero: Hero, lockedIds: readonly number[]): void {
  const drawn = hero.extras.filter(({ id }) => lockedIds.includes(id)).map(extra => ({ ...extra }));
  for (const { id, level } of hero.extras)
    if (!lockedIds.includes(id)) drawn.push(rolled(player.chance, id, drawn, level));
  hero.drawn = drawn.sort((one, other) => one.id - other.id);
}

export const training: Answers = {
  PetMain_S: player => player.send('PetMain_C', overviewOf(player)),

  PetLevelUp_S(player, { id, type }) {
    const hero = heroOf(player, id);
    const list = type === RESET ? reset(player, hero) : levelUp(player, hero);
    player.send('PetLevelUp_C', { id, vo: recordOf(player, hero), list });
    tellAll(player);
  },

  PetLock_S(player, { id, isLock }) {
    heroOf(player, id).lock = isLock;
    player.send('PetLock_C', { id, isLock });
  },

  PetRelease_S(player, { id }) {
    const hero = heroOf(player, id);
    checkSpare(player, hero);
    removeHero(player, hero);
    // Only the returnPer share of the material comes back, plus a fixed amount by quality, such as
    // 6 for quality 3. The hero object stays readable after its removal from the roster.
    const count = Math.floor((spentOn(hero) * RULES.returnPer) / WHOLE) + countIn(qualityRowOf(hero).releaseReturn);
    player.send('PetRelease_C', { id, list: player.grant(material(count)) });
    tellAll(player);
  },

  PetDevour_S(player, { id, targetId }) {
    const hero = heroOf(player, id);
    const target = heroOf(player, targetId);
    if (target === hero || target.tid !== hero.tid) player.refuse('只能吞噬同名侠客');
    checkSpare(player, target);
    removeHero(player, target);
    // A pending reroll predates the new stars. Saving it later would overwrite the extras that
    // addStars is about to add or raise.
    hero.drawn = [];
    // The devoured hero counts as one star plus his own, so one with 2 stars gives 3. His level
    // material is returned without the cut that a release takes.
    addStars(player.chance, hero, 1 + target.star);
    const list = player.grant(material(Math.floor(spentOn(target))));
    player.send('PetDevour_C', { vo: recordOf(player, hero), targetId, list });
    tellAll(player);
  },

  /** Two heroes of the squad change places; any other drives the one in the slot out. */
  PetHelp_S(player, { id, grid }) {
    const slots = slotsOf(player);
    const from = slots.indexOf(heroOf(player, id).id);
    // Read before the slot is overwritten. With A in 0 and B in 1, moving B to 0 puts A into 1. A
    // hero from outside has from = -1, and the one he replaces leaves the squad.
    const downId = slots[grid];
    if (!isOpen(player, SLOT_FUNCTIONS[grid] ?? 0)) player.refuse('该位置尚未解锁');
    if (from === grid) player.refuse('侠客已在该位置');
    if (grid && !slots[0]) player.refuse('请先上阵主战侠客');
    if (from === 0 && !downId) player.refuse('主战位不能空缺');
    slots[grid] = id;
    if (from >= 0) slots[from] = downId;
    player.send('PetHelp_C', { id, grid, downId, downGrid: downId ? from : -1 });
    tellAll(player);
  },

  PetExtReset_S(player, { id, extIds }) {
    const hero = heroOf(player, id);
    // Counts only ids that this hero has, so unknown ones cost nothing.
    const locks = hero.extras.filter(extra => extIds.includes(extra.id)).length;
    if (hero.star < RULES.resetExtAttrStar) player.refuse('侠客星级不足');
    if (locks >= hero.extras.length) player.refuse('至少保留一个可洗炼的属性');
    // Each lock adds its price once more: two locks make "230205,1|240004,20|240004,20".
    player.pay([RULES.xlConsume, ...Array.from({ length: locks }, () => RULES.lockConsume)].join('|'));
    drawExtras(player, hero, extIds);
    player.send('PetExtReset_C', { id, resetAttrs: extraRecords(hero.drawn) });
  },

  PetExtSave_S(player, { id, type }) {
    const hero = heroOf(player, id);
    // Without this check, saving with nothing drawn would erase the hero's extras.
    if (!hero.drawn.length) player.refuse('没有待处理的洗炼结果');
    if (type === SAVE) hero.extras = hero.drawn;
    // Assigns a new array; emptying the old one in place would also empty the extras just saved.
    hero.drawn = [];
    player.send('PetExtSave_C', { vo: recordOf(player, hero), type });
    tellAll(player);
  },
};
