/*
 * Stacks dialogs as its own children, with one dark ground that moves among them. The first dialog
 * brings the mask onto the stage, and closing the last takes it off.
 */
import { Box, type DisplayNode, OVER_STAGE, stage } from '#engine';

/** Lies over the stage while it holds dialogs, and dims what is below the topmost one. */
export class OverlayMask extends Box {
  readonly #ground = this.addChild(new Box());

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
    Object.assign(this.#ground, OVER_STAGE, { backColor: '#000000', alpha: 0.6 });
    this.#ground.on('click', this, this.closeTop);
    this.on('enter', this, () => stage.on('clickBeside', this, this.closeTop));
    this.on('leave', this, () => stage.off('clickBeside', this, this.closeTop));
  }

  show(dialog: DisplayNode): void {
    this.addChild(dialog);
    this.#dim();
    stage.addChild(this);
  }

  close(dialog: DisplayNode): void {
    if (dialog.parent !== this) return;
    this.removeChild(dialog);
    this.#dim();
    // The one child left is the ground.
    if (this.numChildren === 1) this.removeSelf();
  }

  closeTop(): void {
    this.close(this.childAt(this.numChildren - 1)!);
  }

  /**
   * With dialogs A and B there are three children, so the ground goes to index 3 - 2 = 1: A,
   * ground, B.
   */
  #dim(): void {
    this.setChildIndex(this.#ground, 0);
    this.setChildIndex(this.#ground, Math.max(this.numChildren - 2, 0));
  }
}
