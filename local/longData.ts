// The samples are short. What real servers send is not: with this the windows can be seen to bear it.
import type { Tables } from './content/DataFiles';
import type { Situation } from './Feature';
import type { GameServer } from './GameServer';
import { ITEM_TABLES, type ItemRow } from './itemRows';

const HAN = /[\u4e00-\u9fff]/;
/** "gongJi,100|shengMing,20" */
const ATTRIBUTES = /^[a-zA-Z]\w*,-?[\d.]+(\|[a-zA-Z]\w*,-?[\d.]+)*$/;
/** "230102,5|240002" */
const ITEMS = /^\d{5,6}(,\d+)?(\|\d{5,6}(,\d+)?)*$/;
const REWARDS = /rew|award|prize|checkpoint|gift/i;
/** These bring their own structure into a text. */
const LIST = /[|{]|^#|^\S+,\d/;
const SHORT = 6;
const NAME_LENGTH = 9;
const SERVER = '121服-仙侣情缘';

/** Texts of the client itself, which are as long as they will ever be. */
const OWN_TABLES = new Set(['Languages', 'functionIcon', 'guide']);

/** A way in which real data outgrow the samples. */
interface Stretch {
  /** So many times a text is repeated that is longer than a few words. */
  readonly text: number;
  /** Entries in a list of attributes or rewards. */
  readonly entries: number;
  /** Every attribute's amount. Default: that of the sample. */
  readonly attribute?: number;
  /** Every reward's count. Default: that of the sample. */
  readonly reward?: number;
}

const STRETCHES: Readonly<Record<string, Stretch>> = {
  many: { text: 3, entries: 10 },
  large: { text: 4, entries: 7, attribute: 123_456_789, reward: 987_654 },
};

function stretchNamed(name: string): Stretch {
  const stretch = STRETCHES[name];
  if (stretch) return stretch;
  throw new Error(`No long data are called "${name}", but ${Object.keys(STRETCHES).join(' and ')}`);
}

type Goods = { templateId: number; count: number };

const isGoods = (list: readonly unknown[]): list is Goods[] =>
  list.length > 0 && list.every(one => one instanceof Object && 'templateId' in one && 'count' in one);

/** Makes all that the client is sent as long as one of the stretches says. */
export class LongData {
  readonly #stretch: Stretch;
  readonly #attributes: readonly string[];
  readonly #items: readonly string[];

  constructor(name: string, game: GameServer) {
    this.#stretch = stretchNamed(name);
    const attributes = game.rows<{ id: string; groupId?: string }>('roleDefinition');
    this.#attributes = attributes.filter(({ groupId }) => !groupId).map(({ id }) => id);
    const items = ITEM_TABLES.flatMap(table => game.rows<ItemRow>(table));
    this.#items = items.map(({ id }) => `${id}`);
  }

  tables(tables: Tables): Tables {
    const longRow = (row: object) =>
      Object.fromEntries(Object.entries(row).map(([column, value]) => [column, this.#cell(column, value)]));
    return Object.fromEntries(
      Object.entries(tables).map(([name, rows]) => [name, OWN_TABLES.has(name) ? rows : rows.map(longRow)]),
    );
  }

  /** An answer in which people and guilds have names of nine characters, and all else that is told is longer too. */
  answer<Value>(value: Value, field = ''): Value {
    if (typeof value === 'string') return this.#words(value, field) as Value;
    if (Array.isArray(value)) {
      const list = REWARDS.test(field) && isGoods(value) ? this.#goods(value) : value;
      return list.map(one => this.answer(one, field)) as Value;
    }
    if (!value || typeof value !== 'object' || value instanceof Uint8Array) return value;
    return Object.fromEntries(Object.entries(value).map(([key, one]) => [key, this.answer(one, key)])) as Value;
  }

  #cell(column: string, value: unknown): unknown {
    if (typeof value !== 'string') return value;
    const [first = ''] = value.split(/[,|]/);
    const { attribute, reward } = this.#stretch;
    if (ATTRIBUTES.test(value) && this.#attributes.includes(first))
      return this.#list(value, this.#attributes, attribute);
    if (REWARDS.test(column) && ITEMS.test(value) && this.#items.includes(first))
      return this.#list(value, this.#items, reward);
    return this.#text(value, /name/i.test(column));
  }

  #list(list: string, keys: readonly string[], amount?: number): string {
    const entries = list.split('|').map(entry => entry.split(','));
    const held = entries.map(([key]) => key!);
    const more = this.#lacking(held, keys).map(key => [key, entries[0]![1]]);
    return [...entries, ...more].map(([key, own = '1']) => `${key},${amount ?? own}`).join('|');
  }

  #goods(list: readonly Goods[]): Goods[] {
    const held = list.map(({ templateId }) => `${templateId}`);
    const more = this.#lacking(held, this.#items).map(id => ({ ...list[0]!, templateId: Number(id) }));
    return [...list, ...more].map(one => ({ ...one, count: this.#stretch.reward ?? one.count }));
  }

  /** What makes a list long. */
  #lacking(held: readonly string[], keys: readonly string[]): string[] {
    return keys.filter(key => !held.includes(key)).slice(0, Math.max(0, this.#stretch.entries - held.length));
  }

  #text(text: string, isName: boolean): string {
    if (!HAN.test(text) || LIST.test(text)) return text;
    return text.repeat(isName || text.length <= SHORT ? 2 : this.#stretch.text);
  }

  #words(text: string, field: string): string {
    if (/serverName/i.test(field)) return SERVER;
    if (!/name/i.test(field)) return this.#text(text, false);
    const isShort = HAN.test(text) && !LIST.test(text) && text.length < NAME_LENGTH;
    return isShort ? text.repeat(NAME_LENGTH).slice(0, NAME_LENGTH) : text;
  }
}

const BILLIONS = { goldCoin: '8765432100', diamond: 2_012_345_678, honor: 1_987_654_321, contribution: 1_876_543_210 };

export const longPurses: Situation = {
  about: 'Billions in every purse of a grown role',
  arrange: ({ role }) => void (role.isGrown && Object.assign(role.resources, BILLIONS)),
};
