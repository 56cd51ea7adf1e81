import { type Box, type DisplayNode, stage } from '#engine';
import { GameParams } from '#launch/GameParams';
import { LayerManager } from './LayerManager';

/** A view that covers the screen, with what stands at its top: its way out above all. */
type FullScreen = Box & { readonly boxTop: DisplayNode };

const GROUND = '#0b1216';

/**
 * Keeps a view that covers the screen within the height for which it was designed, clear of the screen's cut-out. The
 * main screen does not shine through while its picture loads.
 */
export class FullScreenAdapter {
  readonly #view: FullScreen;

  constructor(view: FullScreen) {
    this.#view = view;
    view.backColor ||= GROUND;
    view.top = view.bottom = view.centerY = undefined;
    view.on('enter', this, this.#follow).on('leave', this, this.#stop);
    if (view.onStage) this.#follow();
  }

  #follow(): void {
    stage.on('resize', this, this.#fit);
    this.#fit();
  }

  #stop(): void {
    stage.off('resize', this, this.#fit);
  }

  #fit(): void {
    const { boxTop } = this.#view;
    const height = Math.min(stage.height, GameParams.designMaxHeight);
    const y = Math.floor((stage.height - height) / 2);
    Object.assign(this.#view, { height, y });
    boxTop.top = y < LayerManager.cutTop ? LayerManager.cutTop : 0;
  }
}
