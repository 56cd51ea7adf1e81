import { Chance } from '#local/Chance';
import type { Player } from '#local/Player';
import { type Attributes, attributeList, powerOf, sumOf, WHOLE } from '#local/power';
import type { Part, PetExtAttrVO, PetInfoVO } from '#proto';
import { baseAttributes, EXTRA_ATTRIBUTES, extraValue, pet, petAtt, petBase } from './heroes';

export type Extra = Omit<PetExtAttrVO, 'value'>;

export interface Hero {
  readonly id: string;
  readonly tid: number;
  level: number;
  star: number;
  lock: boolean;
  extras: Extra[];
  /** A reroll that has been neither saved nor discarded. */
  drawn: Extra[];
}

/** Template, level and stars of the heroes of a grown role. The first three are its squad. */
const GROWN = [
  [104, 19, 2],
  [107, 12, 1],
  [110, 25, 7],
  [101, 8, 0],
  [102, 3, 0],
  [105, 5, 0],
  [108, 1, 0],
  [104, 1, 1],
  [104, 1, 0],
  [110, 1, 0],
] as const;
const FIRST_ID = 9001;
const LOCKED_ID = '9009';
/** The power of a percent of attack, defence or life, which the list of heroes shows. */
const POWER_PER_PERCENT = 150;

export const templateOf = (tid: number) => pet.find(({ uId }) => uId === tid);
export const qualityRowOf = ({ tid }: Pick<Hero, 'tid'>) =>
  petAtt.find(row => row.quality === templateOf(tid)!.quality)!;
const placesOf = (hero: Hero) => (qualityRowOf(hero).quality >= 5 ? 8 : 4);

/** An attribute of a kind that none of the others is. */
export function rolled(chance: Chance, id: number, others: readonly Extra[], level = 1): Extra {
  return {
    id,
    level,
    key: chance.pick(EXTRA_ATTRIBUTES.filter(key => !others.some(other => other.key === key))),
    quality: chance.pick(petAtt, ({ quality }) => 8 - quality).quality,
  };
}

/** Each star brings a new extra attribute, or raises one. The first star of several always brings one while it can. */
export function addStars(chance: Chance, hero: Hero, stars: number): void {
  for (let star = 0; star < stars; star++) {
    const growing = hero.extras.filter(({ level }) => level < petBase[0]!.extAttrMax);
    const isNew = hero.extras.length < placesOf(hero) && (star === 0 || !growing.length);
    if (isNew) hero.extras.push(rolled(chance, hero.extras.length + 1, hero.extras));
    else if (growing.length) chance.pick(growing).level++;
    hero.star++;
  }
}

function newHero(chance: Chance, id: string, tid: number): Hero {
  return { id, tid, level: 1, star: 0, lock: false, extras: [rolled(chance, 1, [])], drawn: [] };
}

function grownHeroes(): Hero[] {
  const chance = new Chance('heroes');
  return GROWN.map(([tid, level, stars], index) => {
    const hero = newHero(chance, `${FIRST_ID + index}`, tid);
    for (let star = 0; star < stars; star++) addStars(chance, hero, 1);
    return { ...hero, level, lock: hero.id === LOCKED_ID };
  });
}

/** The role's heroes, the templates that it has had, and the squad of each of its bodies. */
export const rosterOf = ({ store, role }: Player) =>
  store.part('heroes', () => {
    const heroes = role.isGrown ? grownHeroes() : [];
    const ids = heroes.map(({ id }) => id);
    return {
      heroes,
      had: new Set(heroes.map(({ tid }) => tid)),
      squads: [ids.slice(0, 3), [], ids.slice(2, 3)] as (string | undefined)[][],
      nextId: FIRST_ID + heroes.length,
    };
  });

/** The ids of the heroes of the active body, by slot. */
export const slotsOf = (player: Player) => rosterOf(player).squads[player.role.fsId]!;

const find = (player: Player, id: string | undefined) => rosterOf(player).heroes.find(hero => hero.id === id);

export const heroOf = (player: Player, id: string) => find(player, id) ?? player.refuse('侠客不存在');

export function squadOf(player: Player): { hero: Hero; slot: number }[] {
  return [...slotsOf(player)].flatMap((id, slot) => {
    const hero = find(player, id);
    return hero ? [{ hero, slot }] : [];
  });
}

export function addHero(player: Player, tid: number): Hero {
  const roster = rosterOf(player);
  const hero = newHero(player.chance, `${roster.nextId++}`, tid);
  roster.heroes.push(hero);
  roster.had.add(tid);
  return hero;
}

/** Refuses when the hero cannot be given up. */
export function checkSpare(player: Player, { id, lock }: Hero): void {
  if (lock) player.refuse('侠客已上锁');
  if (rosterOf(player).squads.some(([leader]) => leader === id)) player.refuse('主战侠客不能离队');
}

export function removeHero(player: Player, hero: Hero): void {
  const roster = rosterOf(player);
  roster.heroes = roster.heroes.filter(other => other !== hero);
  roster.squads = roster.squads.map(ids => ids.map(id => (id === hero.id ? undefined : id)));
}

const baseOf = (hero: Hero) => baseAttributes(qualityRowOf(hero).quality, hero.level, hero.star);
const strengthOf = (hero: Hero) => baseOf(hero).gongJiPer;

/** Of each template the strongest. */
function effectiveOf(player: Player): Hero[] {
  const ranked = [...rosterOf(player).heroes].sort((one, other) => strengthOf(other) - strengthOf(one));
  return ranked.filter(hero => ranked.find(({ tid }) => tid === hero.tid) === hero);
}

function extrasOf(player: Player): Attributes[] {
  return squadOf(player).flatMap(({ hero, slot }) => {
    const share = slot ? qualityRowOf(hero).assistExtraAtt / WHOLE : 1;
    return hero.extras.map(({ key, quality, level }) => ({ [key]: Math.round(share * extraValue(quality, level)) }));
  });
}

/** What all effective heroes add to the role, and the extra attributes of the squad. */
export const bonusOf = (player: Player) => sumOf([...effectiveOf(player).map(baseOf), ...extrasOf(player)]);

export const extraRecords = (extras: readonly Extra[]) =>
  extras.map(extra => ({ ...extra, value: `${extraValue(extra.quality, extra.level)}` }));

export function recordOf(player: Player, hero: Hero): Part<PetInfoVO> {
  const { id, tid, level, star } = hero;
  const leads = slotsOf(player)[0] === id;
  const assistants = leads ? squadOf(player).filter(({ slot }) => slot) : [];
  return {
    id,
    tid,
    level,
    star,
    lock: Number(hero.lock),
    state: Number(leads),
    isEffect: effectiveOf(player).includes(hero),
    baseAttrs: attributeList(baseOf(hero)),
    extAttrs: extraRecords(hero.extras),
    resetAttrs: extraRecords(hero.drawn),
    help: assistants.map(({ hero: other, slot }) => ({ grid: slot, helpPetId: other.id, helpPetTid: other.tid })),
  };
}

/** All heroes and their sum, as the list of them shows it. */
export function overviewOf(player: Player) {
  const bonus = bonusOf(player);
  const percents = ((bonus.gongJiPer ?? 0) + (bonus.fangYuPer ?? 0) + (bonus.hpMaxPer ?? 0)) / 100;
  const power = powerOf(bonus) + Math.round(POWER_PER_PERCENT * percents);
  const list = rosterOf(player).heroes.map(hero => recordOf(player, hero));
  return { list, attrs: list.length ? attributeList({ ...bonus, power }) : [] };
}
