import { entriesOf, numberPairsOf, numbersOf } from '#core/resources/rows';
import { ItemConfig } from '#data/items/ItemConfig';
import { showItemIcon } from '#ui/items/showItemIcon';
import type { HuntListItemGiftUI } from './ui/HuntListItemGiftUI';
import { HuntListItemUI } from './ui/HuntListItemUI';

/** By quality: the larger beasts are made to fit the row. */
const SCALES: Readonly<Record<number, number>> = { 3: 0.8, 4: 0.77, 5: 0.71 };

/** The prey of one quality, its fur, and what else it may bring. */
export class HuntListItem extends HuntListItemUI {
  constructor() {
    super();
    this.giftList.renderHandler = ({ icon, txt_num, dataSource }: HuntListItemGiftUI) => {
      showItemIcon(icon, ItemConfig.getInstance().itemVO(dataSource.id)!);
      txt_num.text = dataSource.counts.map(Math.ceil).join('-');
    };
  }

  protected override onData(): void {
    const { kind, ground } = this.dataSource;
    const additions = numberPairsOf(ground.rewUp);
    const counts = entriesOf(kind.endRewBaseNum);
    this.logo.skin = `hunt/img_quality${kind.quality}.png`;
    this.item.visible = !!kind.rew;
    if (kind.rew) showItemIcon(this.item, ItemConfig.getInstance().getItemVoByStr(kind.rew));
    this.body1.skin = `huntAnim/img_${kind.quality}.png`;
    this.body1.scale(SCALES[kind.quality] ?? 1);
    this.giftList.array = numbersOf(kind.endRew).map((id, place) => ({
      id,
      counts: (counts[place] ?? [0]).map(count => Number(count) + (additions.get(id) ?? 0)),
    }));
  }
}
