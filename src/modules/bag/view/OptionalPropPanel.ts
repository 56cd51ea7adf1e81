import { catalogText, notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { Part, PropsVO } from '#proto';
import { CHOICE_CHANGED, OptionalPropItem } from './OptionalPropItem';
import { OptionalPropPanelUI } from './ui/OptionalPropPanelUI';

/** Lets the player spread a stack of gifts over what he may choose from them. */
export class OptionalPropPanel extends OptionalPropPanelUI {
  #options: readonly ItemVO[] = [];

  constructor(private readonly choose: (giftId: number, chosen: Part<PropsVO>[]) => void) {
    super();
    this.list.cell = OptionalPropItem;
    this.list.follow(({ tempId }) => `${this.dataSource.tempId} ${tempId}`);
    this.btnUse.clickHandler = () => this.#use();
    this.btnClose.clickHandler = () => this.removeSelf();
    DispatchManager.addEventListener(CHOICE_CHANGED, this.#showChoices, this);
  }

  protected override onData(): void {
    const gift = this.dataSource;
    const items = ItemConfig.getInstance();
    ItemConfig.currOptionalUse = 0;
    ItemConfig.currOptionalTotal = gift.num;
    this.item.dataSource = Object.assign(items.getItemGridVO(gift), { showTip: false });
    this.lblName.text = gift.name;
    this.lbldes.text = gift.describe;
    this.#options = items.getItemVoList(gift.propsParam, true) ?? [];
    for (const option of this.#options) option.needNum = 0;
    this.list.array = this.#options;
    this.#showChoices();
  }

  #showChoices(): void {
    this.lblSelect.text = `已选择 ${ItemConfig.currOptionalUse}/${ItemConfig.currOptionalTotal}`;
  }

  #use(): void {
    const chosen = this.#options
      .filter(({ needNum }) => needNum > 0)
      .map(({ tempId, needNum }) => ({ templateId: tempId, count: needNum }));
    if (!chosen.length) {
      notice1(catalogText(8000192));
      return;
    }
    this.choose(this.dataSource.id, chosen);
    this.removeSelf();
  }
}
