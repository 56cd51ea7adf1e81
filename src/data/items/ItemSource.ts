/** Marks of items, as their `fromType`, that say what their windows offer. */
export const ItemSource = {
  /** The goods of a shop. */
  GOODS: 7,
  /** The tooltip opens with the ways to obtain the item. */
  WAYS: 103,
} as const;
