import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { CombinationSwitch } from '#ui/combinations/CombinationSwitch';
import type { ShownCombination } from '#ui/combinations/ui/CombinationUI';
import type { FaBaoModule } from '../FaBaoModule';
import { cellOf } from '../faBaoRules';
import { FaBaoBaseGrid } from './FaBaoBaseGrid';

function combinations(): ShownCombination[] {
  const { zuhe = [], gridNum = 0 } = FaBaoConfig.getInstance().msg ?? {};
  return zuhe.map(({ zid, status, ids }) => {
    const places = ids.map((id, index) => ({ ...cellOf(id), isOpen: index < gridNum }));
    return { number: zid, isActive: status !== 0, places };
  });
}

/** Makes another combination of treasures the active one. */
export class FaBaoChangePanel extends CombinationSwitch {
  constructor(module: FaBaoModule) {
    super({ folder: 'faBao', cell: FaBaoBaseGrid, combinations, choose: zid => module.onFabaoFight_S(zid) });
  }
}
