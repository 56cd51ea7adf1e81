import { Box, Picture } from '#engine';

/** Beside a panel: says that there is more on this side. It stands at its middle. */
export class ScrollArrow extends Box {
  readonly #picture = this.addChild(new Picture());

  /** The skin points down before it is turned. */
  constructor(skin: string, rotation: number) {
    super();
    Object.assign(this, { anchorX: 0.5, anchorY: 0.5 });
    Object.assign(this.#picture, { rotation, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 });
    this.#picture.on('loaded', this, this.#fitPicture);
    this.#picture.skin = skin;
  }

  #fitPicture(): void {
    const length = Math.max(this.#picture.width, this.#picture.height);
    this.size(length, length);
  }
}
