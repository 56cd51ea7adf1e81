import { Box } from '../controls/Box';
import type { Dialog } from './Dialog';

/** A layer that dialogs are opened on. A backdrop keeps the player from what lies below the topmost modal one. */
export class DialogManager extends Box {
  readonly #backdrop = new Box();

  constructor() {
    super();
    this.mouseThrough = true;
    this.left = this.right = this.top = this.bottom = 0;
    const backdrop = this.#backdrop;
    backdrop.left = backdrop.right = backdrop.top = backdrop.bottom = 0;
    backdrop.backColor = '#000000';
    backdrop.alpha = 0.5;
  }

  /** How dark the backdrop is, 0 to 1. At 0 it still takes the pointer. */
  get opacity(): number {
    return this.#backdrop.alpha;
  }
  set opacity(value: number) {
    this.#backdrop.alpha = value;
  }

  get dialogs(): Dialog[] {
    return this.children.filter(child => child !== this.#backdrop) as Dialog[];
  }

  /** Shows a dialog above the others. */
  open<D extends Dialog>(dialog: D): D {
    this.addChild(dialog);
    dialog.on('removed', this, this.#placeBackdrop);
    this.#placeBackdrop();
    return dialog;
  }

  close(dialog: Dialog): void {
    this.removeChild(dialog);
  }

  closeAll(): void {
    this.removeChildren();
  }

  #placeBackdrop(): void {
    const modal = this.dialogs.filter(dialog => dialog.isModal).pop();
    this.#backdrop.removeSelf();
    if (modal) this.addChildAt(this.#backdrop, this.indexOf(modal));
  }
}
