import { type PointerInfo, pointer } from '#engine';
import { JianFaTipsUI } from './ui/JianFaChangePanelUI';

const LEAST_HEIGHT = 33;

/** A bubble with the skills of a manual. It goes when the player presses elsewhere. */
export class JianFaTips extends JianFaTipsUI {
  constructor() {
    super();
    this.on('enter', this, () => pointer.on('press', this, this.#leaveUnlessHit));
    this.on('leave', this, () => pointer.offCaller(this));
  }

  protected override onData(): void {
    const { txt_desc } = this;
    txt_desc.text = this.dataSource;
    this.width = txt_desc.textWidth + 2 * txt_desc.x;
    this.height = Math.max(LEAST_HEIGHT, txt_desc.textHeight + 2 * txt_desc.y);
  }

  #leaveUnlessHit({ target }: PointerInfo): void {
    if (!this.contains(target)) this.removeSelf();
  }
}
