type Numbered<Prefix extends string, Id extends number> = { readonly [Name in Id as `${Prefix}${Name}`]: number };

/** A table of numbers that are named after themselves: `numbered('v', [1, 20])` has `v1` and `v20`. */
export function numbered<const Prefix extends string, const Id extends number>(
  prefix: Prefix,
  ids: readonly Id[],
): Numbered<Prefix, Id> {
  const table: object = Object.fromEntries(ids.map(id => [`${prefix}${id}`, id]));
  return table as Numbered<Prefix, Id>;
}
