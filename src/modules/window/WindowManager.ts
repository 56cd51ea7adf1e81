import { GameEvent } from '#core/schedule/GameEvent';
import { later } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { GlobalFlags } from '#tables/GlobalFlags';
import { LayerManager } from '#ui/layers/LayerManager';

/** Watches the layers on which windows come and go. */
export class WindowManager extends BaseModule {
  protected override initListeners(): void {
    for (const layer of [LayerManager.panel, LayerManager.subPanel]) {
      layer.on(GameEvent.CHILDREN_REMOVED, this, this.#checkLater);
    }
  }

  /** The things of the main scene are seen again when no window is left that could cover them. */
  chkHasBigPanel(): void {
    if (LayerManager.panel.numChildren || LayerManager.subPanel.uiList.length) return;
    GlobalFlags.hasBigPanel = false;
    LayerManager.scene?.sceneBG?.setAllThingVisible(true);
  }

  #checkLater(): void {
    later.add(this, this.chkHasBigPanel);
  }
}
