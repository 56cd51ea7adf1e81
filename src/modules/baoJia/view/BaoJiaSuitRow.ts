import { ClientConst } from '#tables/ClientConst';
import { BaoJiaSuitAttrItemUI } from './ui/BaoJiaSuitAttrItemUI';

/** The tier of so many pieces has a long text. */
const FULL_SET = 6;

/** A tier of a piece's suit. */
export class BaoJiaSuitRow extends BaoJiaSuitAttrItemUI {
  showInfo(effect: string, pieces: number, isInForce: boolean): this {
    const color = isInForce ? ClientConst.GREEN : ClientConst.GRAY;
    Object.assign(this.txt_val1, { color, text: `[${pieces}件套]` });
    Object.assign(this.txt_val2, { color, fontSize: pieces >= FULL_SET ? 18 : 20, text: effect });
    this.height = this.txt_val2.y + this.txt_val2.textHeight + 5;
    return this;
  }
}
