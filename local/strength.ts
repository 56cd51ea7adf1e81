import { bagOf } from './Bag';
import type { Player } from './Player';
import { type Attributes, amountsOf, attributesWorth, powerOf, scaled, sumOf, WHOLE } from './power';

const powerOfLevel = (level: number) => 480 + 48 * level ** 2;

/** The role's attributes: those of its level, of what its active body wears, and what the features add. */
export function attributeTotals(player: Player): Attributes {
  const worn = bagOf(player).wornPieces.map(({ baseAttrs = [], combatAttrs, resAttrs, speAttrs }) => {
    return amountsOf([...baseAttrs, combatAttrs, resAttrs, speAttrs]);
  });
  const added = player.server.features.map(feature => feature.attributes?.(player) ?? {});
  const sums = sumOf([attributesWorth(powerOfLevel(player.role.level)), ...worn, ...added]);
  return scaled(sums, key => 1 + (sums[`${key}Per`] ?? 0) / WHOLE);
}

/** Lets the role's power and hit points follow its attributes, and returns these. */
export function measure(player: Player): Attributes {
  const attributes = attributeTotals(player);
  Object.assign(player.role, { power: powerOf(attributes), hp: attributes.hpMax });
  return attributes;
}
