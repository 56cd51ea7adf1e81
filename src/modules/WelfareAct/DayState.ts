/** The states of a day of the toad's blessing. A day in any other can be signed now. */
export const DayState = { SIGNED: 1, ALL_TAKEN: 2, MISSED: 3, AHEAD: 4 } as const;
