/** A pooled thing whose count of lives tells one use of the object from the next. */
interface Reborn {
  readonly life: number;
}

/** Gives a thing until it is disposed, and nothing from then on, whoever the pooled object may stand for by then. */
export type Ticket<Thing> = () => Thing | undefined;

export function ticketFor<Thing extends Reborn>(thing: Thing | undefined): Ticket<Thing> {
  const life = thing?.life;
  return () => (thing?.life === life ? thing : undefined);
}
