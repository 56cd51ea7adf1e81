/** The containers in which the player keeps items. */
export const BagType = {
  BACKPACK: 1,
  STORAGE: 2,
  /** The guild's warehouse. */
  STORAGE_CORPS: 3,
  BEAST_STORE: 4,
  STORAGE_TAVERN: 5,
  PET_CALL: 6,

  /** How items are marked by their container: their `fromType`. Those of the last one bear no mark. */
  BT_FromType: { 1: 1, 2: 2, 3: 11, 4: 5, 5: 5 } as Readonly<Record<number, number | undefined>>,
} as const;
