import { MiFaConfig } from '#data/skills/MiFaConfig';
import type { ArcaneVO } from '#proto';
import { CombinationEditor } from '#ui/combinations/CombinationEditor';
import { TickCellUI } from '#ui/combinations/ui/CombinationUI';
import type { MiFaModule } from '../MiFaModule';
import { ownedEntry } from '../miFaRules';
import { MiFaBaseGrid } from './MiFaBaseGrid';

class MiFaEditGrid extends TickCellUI {
  readonly #grid = this.addChildAt(Object.assign(new MiFaBaseGrid(), { mouseEnabled: false }), 0);

  protected override onData(): void {
    this.#grid.dataSource = ownedEntry((this.dataSource as ArcaneVO).id);
  }
}

/** Ticks arts into the active combination. */
export class MiFaEditPanel extends CombinationEditor {
  constructor(module: MiFaModule) {
    const config = MiFaConfig.getInstance();
    super({
      tip: '勾选对应功法进行携带',
      cell: MiFaEditGrid,
      combination: config,
      number: () => config.fightId,
      owned: () => config.msg?.arcanes ?? [],
      send: ids => module.onArcaneEdit_S(config.fightId, ids),
    });
  }
}
