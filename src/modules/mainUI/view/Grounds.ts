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
    const { cutTop, cutBottom } = LayerManager;
    const side = Math.ceil((stage.width - width) / 2);
    const { texture } = imgGround;
    const top = imgTopGround.texture;
    if (!texture || !top) return;
    const reach = { x: -side, y: -cutTop, width: width + 2 * side, height: top.height + cutTop };
    Object.assign(imgTopGround, reach, { sizeGrid: `${RIM},0,${top.height - 2 * RIM},0` });
    const [wide, high] = [texture.width - 2 * RIM, texture.height - 2 * RIM];
    const size = { width: width + side, height: texture.height + cutBottom };
    Object.assign(imgGround, size, { sizeGrid: `${high},${RIM},${RIM},${wide}` });
    Object.assign(imgGroundLeft, size, { x: -side, sizeGrid: `${high},${wide},${RIM},${RIM}`, visible: side > 0 });
  }
}
