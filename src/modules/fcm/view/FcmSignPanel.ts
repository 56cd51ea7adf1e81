import { Box, stage } from '#engine';
import type { FcmModule } from '../FcmModule';
import { FcmSignView } from './FcmSignView';

/** Holds the sign-up dialog, which was drawn for wide screens, and shrinks it to the stage. */
export class FcmSignPanel extends Box {
  readonly view: FcmSignView;

  constructor(module: FcmModule) {
    super();
    this.view = this.addChild(new FcmSignView(module));
    this.view.closeHandler = () => this.removeSelf();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true });
    this.on('enter', this, this.#shrink).on('resize', this, this.#shrink);
  }

  #shrink(): void {
    this.view.scale(Math.min(1, stage.width / this.view.width));
  }
}
