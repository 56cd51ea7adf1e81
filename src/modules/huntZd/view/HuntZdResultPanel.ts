import { DispatchManager } from '#core/schedule/DispatchManager';
import type { PropsVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { LayerManager } from '#ui/layers/LayerManager';
import { bootyCells, HuntZdGrid } from './HuntZdGrid';
import { HuntZdResultPanelUI } from './ui/HuntZdResultPanelUI';

/** What a won rivalry has brought. The fight closes with it. */
export class HuntZdResultPanel extends HuntZdResultPanelUI {
  constructor() {
    super();
    this.isModal = true;
    this.list.cell = HuntZdGrid;
    this.on('leave', this, this.#closeFight);
  }

  showBooty(stacks: readonly PropsVO[], pieceId: number): void {
    this.list.array = bootyCells(stacks, pieceId, false);
    LayerManager.dialog.addChild(this);
    UIEffectManager.addSuccessEff(this);
  }

  #closeFight(): void {
    DispatchManager.dispatchEventN(ModuleCommand.Close_Fight_Scene);
    DispatchManager.dispatchEventN(ModuleCommand.FIGHT_RESULT_CLOSED);
  }
}
