import { FunctionalItemVO } from '#data/items/FunctionalItemVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { DaoLvYouLiEndGridUI } from './ui/DaoLvYouLiEndGridUI';

/** The type of functional items that stand for favour, and those of virtual items that stand for somebody. */
const FAVOUR = 2;
const PEOPLE = [5, 17];

/** A reward of a travel. */
export class DaoLvYouLiEndGrid extends DaoLvYouLiEndGridUI {
  protected override onData(): void {
    const item = ItemConfig.getInstance().getItemVoByPropsVO(this.dataSource);
    const isFavour = item instanceof FunctionalItemVO && item.type === FAVOUR;
    this.itemGrid.showItem(item, { type: 1 });
    this.numBox.visible = isFavour;
    if (isFavour) this.txt_num.text = `+${item.parameter[0]}`;
    this.headBg.visible = item.bigType === ItemConfig.VIRTUAL && PEOPLE.includes(item.type);
  }
}
