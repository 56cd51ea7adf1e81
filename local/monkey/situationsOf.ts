import type { Chance } from '../Chance';
import { featuresByName } from '../features';

const AT_ONCE = 8;

/** They change a grown role in the usual edition. */
const fitting = Object.values(featuresByName)
  .flatMap(feature => Object.entries(feature.situations ?? {}))
  .filter(([, { role, launch, push }]) => !role && !launch && !push)
  .map(([name]) => name);

/** Of five games one is a new role's, whom guides lead, and one a minor's, who is reminded of the time. */
export function situationsOf(seed: number, chance: Chance): string[] {
  if (seed % 5 === 0) return ['newRole'];
  return [...chance.some(fitting, AT_ONCE), ...(seed % 5 === 2 ? ['fcmMinor'] : [])];
}
