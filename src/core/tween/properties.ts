type Numbers = Record<string, unknown>;

/** The present value of a target's property; one that is missing counts as 0. */
export function getValue(target: object, property: string): number {
  return Number((target as Numbers)[property] ?? 0);
}

/** A picture that was destroyed meanwhile would throw at a write, so it is left alone. */
export function setValue(target: object, property: string, value: number): void {
  if ((target as Numbers)['destroyed'] !== true) (target as Numbers)[property] = value;
}
