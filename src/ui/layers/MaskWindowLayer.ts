import { Box, type DisplayNode, OVER_STAGE, runCallback } from '#engine';
import { Arrivals } from './Arrivals';
import { asWindow } from './LayerWindow';
import { WindowLayer } from './WindowLayer';

/**
 * A layer whose topmost window has the player's attention: a dark mask covers everything below it, and a click on the
 * mask closes the window. The layer shows while it holds a window.
 */
export class MaskWindowLayer extends WindowLayer {
  /** Whether a click beside the window closes it. */
  closeDialogOnSide = true;
  /** Always a child of the layer, just below the topmost window. */
  readonly maskLayer = new Box();

  #hidden = false;

  constructor() {
    super();
    const mask = this.maskLayer;
    Object.assign(mask, { name: '_maskLayer', backColor: '#000000', alpha: 0.7 });
    Object.assign(mask, { ...OVER_STAGE, left: -20, top: -20 });
    mask.on('click', this, this.#closeTop);
    this.addChildAt(mask, 0);
  }

  /** The windows, from the lowest to the topmost. */
  get uiList(): DisplayNode[] {
    return this.children.filter(child => child !== this.maskLayer);
  }

  /** With false the layer stays hidden, whatever it holds, until it is called with true. */
  setVisible(visible: boolean): void {
    this.#hidden = !visible;
    this.#arrange();
  }

  override addChildAt<T extends DisplayNode>(child: T, index: number): T {
    super.addChildAt(child, index);
    this.#arrange();
    return child;
  }

  override removeChild(child: DisplayNode): void {
    if (child !== this.maskLayer) super.removeChild(child);
  }

  /** The mask stays: in its place the window above it goes. */
  override removeChildAt(index: number): DisplayNode | undefined {
    const child = super.removeChildAt(this.childAt(index) === this.maskLayer ? index + 1 : index);
    this.#arrange();
    return child;
  }

  #arrange(): void {
    this.setChildIndex(this.maskLayer, this.numChildren - 2);
    this.visible = !this.#hidden && this.numChildren > 1;
  }

  #closeTop(): void {
    const top = this.uiList.filter(window => window.visible).pop();
    if (!top || !this.closeDialogOnSide || Arrivals.isNew(top)) return;
    const { closeHandler } = asWindow(top);
    if (closeHandler) runCallback(closeHandler, 'close');
    else this.removeChild(top);
  }
}
