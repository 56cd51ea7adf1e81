import { Box, Picture, type PointerInfo, stage } from '#engine';
import { Arrivals } from '#ui/layers/Arrivals';
import { type FuncIcon, FuncIconSize } from './FuncIcon';

const { ICON_WIDTH, ICON_HEIGHT } = FuncIconSize;
const IN_A_ROW = 6;
const MARGIN = 8;

/** The icons that another icon holds, in a row under it. The next click closes it. */
export class SecIconPanel extends Box {
  readonly #icons = new Box();
  #holder: FuncIcon | undefined;

  constructor() {
    super();
    const ground = { skin: 'mainUI/img_secIconBg.png', sizeGrid: '14,14,14,14', left: 0, right: 0, top: 0, bottom: 0 };
    this.addChild(Object.assign(new Picture(), ground));
    this.addChild(this.#icons).move(MARGIN, MARGIN);
    this.on('enter', this, this.#open);
    this.on('leave', this, () => stage.off('click', this, this.#closeAt));
  }

  /** Asked again for the same icon, it closes. */
  showUnder(holder: FuncIcon, icons: readonly FuncIcon[], bar: Box): void {
    const wasShown = this.onStage && holder === this.#holder;
    if (wasShown && Arrivals.isNew(this)) return;
    this.removeSelf();
    if (wasShown || !icons.length) return;
    this.#holder = holder;
    this.#icons.removeChildren();
    icons.forEach((icon, index) => {
      this.#icons.addChild(icon).move((index % IN_A_ROW) * ICON_WIDTH, Math.floor(index / IN_A_ROW) * ICON_HEIGHT);
    });
    const width = Math.min(icons.length, IN_A_ROW) * ICON_WIDTH + 2 * MARGIN;
    this.size(width, Math.ceil(icons.length / IN_A_ROW) * ICON_HEIGHT + 2 * MARGIN);
    const { x, y } = holder.toStage({ x: (ICON_WIDTH - width) / 2, y: ICON_HEIGHT });
    const place = bar.fromStage({ x: Math.max(MARGIN, Math.min(x, stage.width - MARGIN - width)), y });
    bar.addChild(this).move(place.x, place.y);
  }

  #open(): void {
    Arrivals.note(this);
    stage.on('click', this, this.#closeAt);
  }

  #closeAt({ target }: PointerInfo): void {
    if (!this.#holder?.contains(target)) this.removeSelf();
  }
}
