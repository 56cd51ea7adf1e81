import { MiFaConfig } from '#data/skills/MiFaConfig';
import { CombinationSwitch } from '#ui/combinations/CombinationSwitch';
import type { ShownCombination } from '#ui/combinations/ui/CombinationUI';
import type { MiFaModule } from '../MiFaModule';
import { ownedEntry } from '../miFaRules';
import { MiFaBaseGrid } from './MiFaBaseGrid';

function combinations(): ShownCombination[] {
  const all = MiFaConfig.getInstance().msg?.zuHeList ?? [];
  return all.map(({ id, status, keyIds }) => ({ number: id, isActive: status !== 0, places: keyIds.map(ownedEntry) }));
}

/** Makes another combination of arts the active one. */
export class MiFaChangePanel extends CombinationSwitch {
  constructor(module: MiFaModule) {
    super({ folder: 'miFa', cell: MiFaBaseGrid, combinations, choose: id => module.onArcaneReplace_S(id) });
  }
}
