import { stage } from '#engine';
import { LayerManager } from '#ui/layers/LayerManager';
import type { MainUIViewUI } from './ui/MainUIViewUI';

/** How far from its edge a picture is stretched: its last pixel blends with what lies beside it in the atlas. */
const RIM = 2;

/** Draws the outermost pixels of the main screen's grounds on, where the stage is wider or higher than the design. */
export class Grounds {
  readonly #view: MainUIViewUI;

  constructor(view: MainUIViewUI) {
    this.#view = view;
    stage.on('resize', this, this.fit);
  }

  fit(): void {
    const { imgGround, imgGroundLeft, imgTopGround, width } = this.#view;
    const side = Math.ceil((stage.width - width) / 2);
    Object.assign(imgTopGround, { x: -side, width: width + 2 * side });
    const { texture } = imgGround;
    if (!texture) return;
    const [wide, high] = [texture.width - 2 * RIM, texture.height - 2 * RIM];
    const size = { width: width + side, height: texture.height + LayerManager.cutBottom };
    Object.assign(imgGround, size, { sizeGrid: `${high},${RIM},${RIM},${wide}` });
    Object.assign(imgGroundLeft, size, { x: -side, sizeGrid: `${high},${wide},${RIM},${RIM}`, visible: side > 0 });
  }
}
