/** In what a price is paid. */
export const MoneyType = {
  coins: 1,
  /** Bought and bound ones together. */
  diamonds: 2,
  /** Bought ones only. */
  diamondFill: 3,
  /** To the guild. */
  contribution: 4,
  honor: 5,
  daibi: 6,
  /** An item, whose template stands beside the price. */
  props: 8,
  free: 9,
} as const;

export const isDiamonds = (type: number) => type === MoneyType.diamonds || type === MoneyType.diamondFill;
