import '#engine/headless/navigator';
import type { Feature } from '../Feature';
import * as all from './all';

/** Everything that the local world knows of the game, feature by feature, in the order of their names. */
export const featuresByName: Readonly<Record<string, Feature>> = Object.fromEntries(
  Object.entries(all).sort(([a], [b]) => (a < b ? -1 : 1)),
);

export const features: readonly Feature[] = Object.values(featuresByName);
