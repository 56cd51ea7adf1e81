import { AttributeFlyItemUI } from './ui/AttributeFlyItemUI';

/** By how much an attribute has changed. */
export class AttributeFlyItem extends AttributeFlyItemUI {
  constructor() {
    super();
    this.imgAttr.on('loaded', this, this.#placeValue);
  }

  /** The range is the change of the attribute's upper end, if it has one. */
  setLinkData(key: string, value: string, range: string, isGain: boolean): void {
    this.fontPre.text = isGain ? '+' : '-';
    this.fontValue.text = range ? `${value}-${range}` : value;
    this.imgAttr.skin = `powerChange/${key}.png`;
    this.#placeValue();
  }

  #placeValue(): void {
    this.fontValue.x = this.imgAttr.x + this.imgAttr.width;
  }
}
