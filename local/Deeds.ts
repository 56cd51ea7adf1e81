import type { RequestName } from './Feature';
import type { Role } from './Role';

/**
 * Something that a role does. The world counts by itself each request that it has met, what was spent and gained of
 * each item, the packs bought and the days played. What only one feature knows has a dotted name: "guild.donated".
 */
export type Deed =
  | RequestName
  | `spent ${number}`
  | `gained ${number}`
  | 'paid'
  | 'bought'
  | 'playedDay'
  | 'dug'
  | 'fought'
  | 'won'
  | 'recharged'
  | 'watchedAd'
  | `${string}.${string}`;

const noDeeds = () => new Map<Deed, number>();

/** How often a role has done what. */
export class Deeds {
  constructor(private readonly role: Role) {}

  add(deed: Deed, times = 1): void {
    this.role.store.part('deeds', noDeeds).set(deed, this.total(deed) + times);
    this.role.today.part('deeds', noDeeds).set(deed, this.today(deed) + times);
  }

  total(deed: Deed): number {
    return this.role.store.part('deeds', noDeeds).get(deed) ?? 0;
  }

  today(deed: Deed): number {
    return this.role.today.part('deeds', noDeeds).get(deed) ?? 0;
  }
}
