import { amountText, showChange } from './changes';
import { AttrRender1UI } from './ui/AttrRender1UI';

const ARROW_GAP = 4;

/** An attribute's name and value with a description below. It is as wide as what holds it. */
export class AttrRender1 extends AttrRender1UI {
  setLinkData(
    name: string,
    value: string | number,
    description: string,
    { current = 0, previous = 0 }: { current?: number; previous?: number } = {},
  ): void {
    const { txtCurrName, txtCurrValue, txtNextValue, imgArrow } = this;
    txtCurrName.text = name;
    txtCurrValue.text = amountText(value);
    txtNextValue.text = description;
    showChange(imgArrow, current, previous);
    txtCurrValue.right = imgArrow.visible ? imgArrow.width + ARROW_GAP : 0;
  }
}
