// The samples are short. What real servers send is not: with this the windows can be seen to bear it.
import type { Tables } from './content/DataFiles';
import type { Situation } from './Feature';
import { ITEM_TABLES, type ItemRow } from './itemRows';

const HAN = /[\u4e00-\u9fff]/;
/** "gongJi,100|shengMing,20" */
const ATTRIBUTES = /^[a-zA-Z]\w*,-?[\d.]+(\|[a-zA-Z]\w*,-?[\d.]+)*$/;
/** "230102,5|240002" */
const ITEMS = /^\d{5,6}(,\d+)?(\|\d{5,6}(,\d+)?)*$/;
const REWARDS = /rew|award|prize|checkpoint|gift/i;
/** These bring their own structure into a text. */
const LIST = /[|{]|^\S+,\d/;
const SHORT = 6;
const LIST_LENGTH = 10;
const NAME_LENGTH = 9;
const SERVER = '121服-仙侣情缘';

/** Texts of the client itself, which are as long as they will ever be. */
const OWN_TABLES = new Set(['Languages', 'functionIcon', 'guide']);

function longText(text: string, isName: boolean): string {
  if (!HAN.test(text) || LIST.test(text)) return text;
  return text.repeat(isName || text.length <= SHORT ? 2 : 3);
}

/** A list with further entries, up to ten of them. */
function longList(list: string, keys: readonly (string | number)[], amount: string): string {
  const entries = list.split('|');
  const known = new Set(entries.map(entry => entry.split(',')[0]));
  const more = keys.filter(key => !known.has(`${key}`)).map(key => `${key},${amount}`);
  return [...entries, ...more].slice(0, Math.max(LIST_LENGTH, entries.length)).join('|');
}

/** Names twice as long, texts three times, lists of ten attributes and ten rewards. */
export function longTables(tables: Tables): Tables {
  const { roleDefinition = [], consumables = [] } = tables as Readonly<
    Record<string, { id: string; groupId?: string }[]>
  >;
  const attributes = roleDefinition.filter(({ groupId }) => !groupId).map(({ id }) => id);
  const items = consumables.slice(0, LIST_LENGTH).map(({ id }) => id);
  const isItem = new Set(ITEM_TABLES.flatMap(table => (tables[table] ?? []) as ItemRow[]).map(({ id }) => `${id}`));

  function longer(column: string, value: unknown): unknown {
    if (typeof value !== 'string') return value;
    const [first = '', amount = '1'] = value.split(/[,|]/);
    if (ATTRIBUTES.test(value) && attributes.includes(first)) return longList(value, attributes, amount);
    if (REWARDS.test(column) && ITEMS.test(value) && isItem.has(first)) return longList(value, items, '12');
    return longText(value, /name/i.test(column));
  }
  const longRow = (row: object) =>
    Object.fromEntries(Object.entries(row).map(([key, value]) => [key, longer(key, value)]));
  return Object.fromEntries(
    Object.entries(tables).map(([name, rows]) => [name, OWN_TABLES.has(name) ? rows : rows.map(longRow)]),
  );
}

/** An answer in which people and guilds have names of nine characters, and all else that is told is longer too. */
export function longAnswer<Value>(value: Value, field = ''): Value {
  if (typeof value === 'string') return longWords(value, field) as Value;
  if (Array.isArray(value)) return value.map(one => longAnswer(one, field)) as Value;
  if (!value || typeof value !== 'object' || value instanceof Uint8Array) return value;
  return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, longAnswer(one, key)])) as Value;
}

function longWords(text: string, field: string): string {
  if (/serverName/i.test(field)) return SERVER;
  if (!HAN.test(text) || LIST.test(text)) return text;
  if (!/name/i.test(field)) return longText(text, false);
  return text.length < NAME_LENGTH ? text.repeat(NAME_LENGTH).slice(0, NAME_LENGTH) : text;
}

const BILLIONS = { goldCoin: '8765432100', diamond: 2_012_345_678, honor: 1_987_654_321, contribution: 1_876_543_210 };

export const longPurses: Situation = {
  about: 'Billions in every purse of a grown role',
  arrange: ({ role }) => void (role.isGrown && Object.assign(role.resources, BILLIONS)),
};
