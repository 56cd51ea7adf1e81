import { View } from '../controls/View';
import type { PointerInfo } from '../display/Pointer';
import { Label } from '../text/index';

/** What a cell of a combo box shows. */
export interface ComboEntry {
  readonly label: string;
  readonly index: number;
  /** How many entries there are. */
  readonly len: number;
}

const HEIGHT = 41;
const GROUND = '#2d3f48';
const POINTED = '#4b646f';

/** The cell of a combo box that has not been given another one: a text on a dark ground. */
export class ComboCell extends View {
  readonly #label = this.addChild(new Label());

  constructor() {
    super();
    this.height = HEIGHT;
    this.backColor = GROUND;
    this.#label.color = '#ecfbfe';
    this.#label.x = 8;
    this.#label.centerY = 0;
  }

  protected override onData(): void {
    this.#label.text = (this.dataSource as ComboEntry).label;
  }

  protected override pointed(event: PointerInfo): void {
    if (event.type === 'over') this.backColor = POINTED;
    if (event.type === 'out') this.backColor = GROUND;
  }
}
