import { RenderLayer } from 'pixi.js';
import { DisplayNode } from '#engine';

/** Draws pictures of many cells, so that all of them lie below, or above, those of another layer. */
export class CellLayer extends DisplayNode {
  readonly #drawn = this.addBack(new RenderLayer());

  constructor() {
    super();
    this.mouseEnabled = false;
  }

  /** The picture stays in its cell; only what it covers changes. */
  draw(picture: DisplayNode): void {
    this.#drawn.attach(picture.surface);
  }
}
