import type { EnterScene_C, Part } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { SECOND } from './Clock';
import type { Opening, RedKey } from './Feature';
import { expLimitOf } from './levels';
import type { Player } from './Player';
import { attributeList } from './power';
import { measure } from './strength';

const ALL_OPEN = Object.fromEntries(Object.values(FunctionConst).map(id => [id, true]));

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Records are merged and lists joined; of two plain values the later holds. */
export function merged<T extends object>(parts: readonly T[]): T {
  const all: Record<string, unknown> = {};
  for (const [field, value] of parts.flatMap(part => Object.entries(part))) {
    const before = all[field];
    if (Array.isArray(before) && Array.isArray(value)) all[field] = [...before, ...value];
    else all[field] = isRecord(before) && isRecord(value) ? merged([before, value]) : (value ?? before);
  }
  return all as T;
}

/** Every function is open, unless a feature says otherwise. */
export function openings(player: Player): Record<number, Opening> {
  const all: Record<string, Opening> = { ...ALL_OPEN };
  const said = player.server.features.flatMap(feature => Object.entries(feature.functions?.(player) ?? {}));
  for (const [id, opening] of said) {
    const isOver = isRecord(opening) && opening.until <= player.clock.now;
    if (!opening || isOver) all[id] = false;
    else if (all[id] ?? true) all[id] = isRecord(opening) ? opening : (all[id] ?? true);
  }
  return all;
}

export const isOpen = (player: Player, functionId: number) => !!openings(player)[functionId];

const secondsLeft = ({ clock }: Player, opening: Opening) =>
  isRecord(opening) ? clock.secondsUntil(opening.until) : 0;

/** All that travels by key. */
function keyedValues(player: Player): Record<string, number> {
  const attributes = measure(player);
  const { level, power, hp } = player.role;
  return { ...attributes, hp, level, power, expLimit: expLimitOf(player) };
}

/** The message that lets the role into the scene: what every role has, and what the features add. */
export function entranceOf(player: Player): Part<EnterScene_C> {
  const { role, server } = player;
  const attributes = measure(player);
  const open = Object.entries(openings(player)).filter(([, opening]) => opening);
  const own: Part<EnterScene_C> = {
    userId: role.userId,
    userVO: role.userVO,
    userLoginVO: {
      power: `${role.power}`,
      pkType: 1,
      exp: `${role.exp}`,
      expLimit: `${expLimitOf(player)}`,
      qx: `${role.qx}`,
      reincarnationLev: role.stage,
      createTime: Math.floor(role.createTime / SECOND),
    },
    resources: role.resources,
    openIds: open.map(([id, opening]) => ({ id: Number(id), time: secondsLeft(player, opening) })),
    attrs: { volist: attributeList({ ...attributes, power: role.power }) },
    rechargeRatio: 10,
    chapter: role.chapter,
  };
  return merged([own, ...server.features.map(feature => feature.entrance?.(player) ?? {})]);
}

/** As `player.news`; what has been told and is no longer among the values has become `gone`. */
function newsOf<Value>(player: Player, topic: string, values: Record<string, Value>, gone: Value): [string, Value][] {
  const known = player.role.told!.part(`${topic} keys`, (): Record<string, Value> => ({}));
  for (const key of Object.keys(values)) known[key] = gone;
  return player.news(topic, { ...known, ...values });
}

const changedFunctions = (player: Player) => newsOf<Opening>(player, 'functions', openings(player), false);

/** Pushes which functions have opened or closed. A role that has yet to enter the scene learns it by its entrance. */
export function tellFunctions(player: Player): void {
  if (!player.role.told) return;
  const changed = changedFunctions(player);
  const opened = changed.filter(([, opening]) => opening);
  const list = opened.map(([id, opening]) => ({ id: Number(id), iconTime: secondsLeft(player, opening) }));
  if (list.length) player.send('FunctionOpen_C', { list });
  for (const [id, opening] of changed) if (!opening) player.send('FunctionRemove_C', { id: Number(id) });
}

/** The red points that are lit, but for those of closed functions. */
function litPoints(player: Player): RedKey[] {
  const all = player.server.features.flatMap(({ redPoints }) => redPoints ?? []);
  const parents = new Map(all.flatMap(({ nodes }) => nodes.map(({ id, parent }) => [id, parent])));
  const needs = merged(all.map(({ needs = {} }) => needs));
  const open = openings(player);
  const isReachable = (key?: RedKey): boolean =>
    key === undefined || ((!needs[key] || !!open[needs[key]]) && isReachable(parents.get(key)));
  return all
    .flatMap(({ lit }) => lit?.(player) ?? [])
    .filter((key): key is RedKey => key !== false && isReachable(key));
}

function tellRedPoints(player: Player): void {
  const states = Object.fromEntries(litPoints(player).map(key => [key, 1]));
  const list = newsOf(player, 'red points', states, 0).map(([key, status]) =>
    /^\d+$/.test(key) ? { id: Number(key), status } : { idTwo: key, status },
  );
  if (list.length) player.send('SmallRedIconAdd_C', { list });
}

/** Pushes what has changed about the role. The entrance has told attributes and functions: then they are only noted. */
export function tellChanges(player: Player, { isEntering = false } = {}): void {
  if (!isEntering) for (const feature of player.server.features) feature.refresh?.(player);
  const attributes = newsOf(player, 'attributes', keyedValues(player), 0);
  if (isEntering) return void changedFunctions(player);
  player.tellAttributes(Object.fromEntries(attributes));
  tellFunctions(player);
  tellRedPoints(player);
}
