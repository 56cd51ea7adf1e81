import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { WelcomePanel } from './view/WelcomePanel';

/** Welcomes the player, at most once in a run. */
export class WelcomeModule extends BaseModule<WelcomePanel> {
  #wasShown = false;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
  }

  protected override onActive(): void {
    this.moduleUI ??= new WelcomePanel();
  }

  override show(): void {
    if (this.#wasShown) return;
    this.#wasShown = true;
    super.show();
  }
}
