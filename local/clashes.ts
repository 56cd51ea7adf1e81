/*
 * Turns every feature into a list of claims and looks for two that collide. A claim's description
 * is also its identity, so two things clash only if they are worded alike, and a change of wording
 * can change what is compared. Claims without content clash whenever they meet; those with content
 * may be repeated as long as it is deeply equal.
 */
import { isDeepStrictEqual } from 'node:util';
import type { Feature } from './Feature';
import { ITEM_TABLES } from './itemRows';
import { KIND_NAMES, type Kinds } from './Kinds';

/** Something that a feature claims for itself. Two may claim it with the same content, where it has one. */
type Claim = readonly [what: string, content?: unknown];

type Keys = NonNullable<Feature['keys']>;

const KEY_HINT = ' (if other columns tell its rows apart, name them in `keys`)';

function rowClaims(table: string, rows: readonly object[], keys: Keys): Claim[] {
  const columns = keys[table] ?? ['id'];
  // Items are described without their table, so one id counts across all item tables: a gift 1 and
  // an equip 1 clash.
  const isItem = ITEM_TABLES.some(name => name === table);
  // A row that has none of the key columns claims nothing, and with an empty key list no row does.
  const keyed = (rows as Record<string, unknown>[]).filter(row => columns.some(column => column in row));
  const claims = keyed.map((row): Claim => {
    const key = columns.map(column => `${column} ${row[column]}`).join(', ');
    return [isItem ? `the item with ${key}` : `the row with ${key} of "${table}"${keys[table] ? '' : KEY_HINT}`, row];
  });
  // `id` is only a guess, so a feature may repeat it among its own rows.
  return keys[table] || isItem ? claims : [...new Map(claims as [string, unknown][])];
}

function claimsOf(feature: Feature, keys: Keys): Claim[] {
  // Gives no content, so even two equal handlers or files clash.
  const named = (what: string, record: object = {}) => Object.keys(record).map((name): Claim => [`${what} ${name}`]);
  return [
    ...named('the answer to', feature.answers),
    ...named('the file', feature.files),
    ...named('the situation', feature.situations),
    ...Object.entries(KIND_NAMES).flatMap(([table, what]) => named(`the ${what}`, feature[table as keyof Kinds])),
    ...Object.entries(feature.texts ?? {}).map(([id, words]): Claim => [`the text ${id}`, words]),
    ...Object.entries(feature.tables ?? {}).flatMap(([table, rows]) => rowClaims(table, rows, keys)),
    ...rowClaims('functionIcon', feature.icons ?? [], keys),
    ...(feature.redPoints?.nodes ?? []).map((node): Claim => [`the red point ${node.id}`, node]),
  ];
}

/** Fails when two features claim one thing, and names both. */
export function checkClashes(features: Readonly<Record<string, Feature>>): void {
  // Merged before any claim is made, so that one feature's keys also apply to the others' rows in
  // that table.
  const keys: Keys = Object.assign({}, ...Object.values(features).map(feature => feature.keys));
  const owners = new Map<string, { name: string; content: unknown }>();
  // Collected rather than thrown at once, so a single failure lists all clashes.
  const clashes: string[] = [];
  for (const [name, feature] of Object.entries(features)) {
    for (const [what, content] of claimsOf(feature, keys)) {
      const owner = owners.get(what);
      // The first to claim a thing stays its owner, and later claims are compared with that one.
      if (!owner) owners.set(what, { name, content });
      else if (content === undefined || !isDeepStrictEqual(content, owner.content)) {
        clashes.push(`"${owner.name}" and "${name}" both have ${what}`);
      }
    }
  }
  if (clashes.length) throw new Error(`Features of the local world clash:\n${clashes.join('\n')}`);
}
