import { SpriteFrontConfig } from '#data/growth/SpriteFrontConfig';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { PieceTips } from '#modules/tips/view/PieceTips';
import { SpriteFrontAttrRow } from './SpriteFrontAttrRow';
import { SpriteFrontBoxUI } from './ui/SpriteFrontBoxUI';

/** The tooltip of a spirit-front piece: a row for each attribute slot, and what its suit gives. */
export class SpriteFrontTips extends PieceTips {
  readonly body = new SpriteFrontBoxUI();

  protected override get contentTop(): number {
    return 70;
  }

  protected override drawContent(item: ItemVO): void {
    const { boxAttr, boxSuit } = this.body;
    const { baseAttrs } = item;
    const slots = baseAttrs ? SpriteFrontConfig.getInstance().getAttKeyNumber() : [];
    const suit = (item instanceof EquipVO && ItemConfig.getInstance().equipSuitDic.get(item.suit)) || [];
    boxAttr.cell = SpriteFrontAttrRow;
    boxAttr.array = slots.map((level, slot) => baseAttrs?.[slot] ?? { key: '', value: level });
    boxSuit.text = suit.map(({ txt = '', text = '', num }) => `[${txt}]${text}(${num}/${suit.length})`).join('\n');
    boxSuit.y = Math.max(boxAttr.height, this.icon.y + this.icon.height - this.contentTop) + boxSuit.leading;
    this.body.height = boxSuit.y + (suit.length ? boxSuit.textHeight : 0);
    this._contentBox.addChild(this.body);
  }
}
