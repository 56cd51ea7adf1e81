/** Marks of items, as their `fromType`, that say what their windows offer. */
export const ItemSource = {
  /** Further attempts at the function `functionID`, for `price` diamonds each and no more than `needNum`. */
  ATTEMPTS: 6,
  /** The goods of a shop. */
  GOODS: 7,
  /** Several are to be used at once, by the function `functionID`. */
  USE: 8,
  /** The tooltip opens with the ways to obtain the item. */
  WAYS: 103,
} as const;
