import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import type { FabaoVO } from '#proto';
import { CombinationEditor } from '#ui/combinations/CombinationEditor';
import { TickCellUI } from '#ui/combinations/ui/CombinationUI';
import type { FaBaoModule } from '../FaBaoModule';
import { cellOf } from '../faBaoRules';
import { FaBaoBaseGrid } from './FaBaoBaseGrid';

class FaBaoEditGrid extends TickCellUI {
  readonly #grid = this.addChildAt(Object.assign(new FaBaoBaseGrid(), { mouseEnabled: false }), 0);

  protected override onData(): void {
    this.#grid.dataSource = cellOf((this.dataSource as FabaoVO).id);
  }
}

/** Ticks treasures into the active combination. */
export class FaBaoEditPanel extends CombinationEditor {
  constructor(module: FaBaoModule) {
    const config = FaBaoConfig.getInstance();
    super({
      tip: '勾选对应神兵进行携带',
      cell: FaBaoEditGrid,
      combination: config,
      number: () => config.getZuHeVO()?.zid,
      owned: () => config.msg?.list ?? [],
      send: ids => module.onFabaoEdit_S(ids),
    });
  }
}
