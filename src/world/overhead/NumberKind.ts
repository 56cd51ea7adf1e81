/** What a floating number stands for. Any other code is plain damage. */
export const NumberKind = {
  /** Without a value, a dodge. */
  curseOrDodge: -1,
  plain: 0,
  critical: 1,
  shield: 52,
  rebound: 53,
  element: 54,
  /** The kind of an extra entry of a hit is this and the entry's type. */
  extra: 60,
  extraHeal: 66,
  block: 67,
  curse: 102,
  bleeding: 103,
  poison: 104,
  burn: 105,
  thunder: 106,
  holyDefence: 107,
  combo: 301,
  counter: 302,
  stun: 303,
  skillCombo: 311,
} as const;
