import { BagType } from '#data/bag/BagType';
import { GiftBagVo } from '#data/items/GiftBagVo';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { UseOptionalProps_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { OptionalPropPanel } from './view/OptionalPropPanel';
import { RadomGiftPanel } from './view/RadomGiftPanel';

/** Shows what is in a gift that the player clicks, and lets him use those in his bag. */
export class OptionalPropModule extends BaseModule {
  #choicePanel?: OptionalPropPanel;
  #giftPanel?: RadomGiftPanel;

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.PROP_PANEL_USE, this.useProp);
    this.addSocketListener(Cmd.UseOptionalProps_C, this.onUseOptionalProps_C);
  }

  useProp(item: ItemVO): void {
    const isChoice = item.fromType === BagType.BACKPACK && !(item instanceof GiftBagVo);
    const panel = isChoice ? this.#choices : this.#gifts;
    panel.dataSource = item;
    // The result of a fight, which may show gifts too, lies above all other windows.
    const { dialog, subPanel } = LayerManager;
    (dialog.uiList.length ? dialog : subPanel).addChild(panel);
  }

  private onUseOptionalProps_C({ props }: UseOptionalProps_C): void {
    const items = ItemConfig.getInstance().getItemVoByPropsVOs(props);
    if (items) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [items]);
  }

  get #choices(): OptionalPropPanel {
    this.#choicePanel ??= new OptionalPropPanel((id, props) =>
      this.sendSocketMessage({ id, props }, Cmd.UseOptionalProps_S),
    );
    return this.#choicePanel;
  }

  get #gifts(): RadomGiftPanel {
    this.#giftPanel ??= new RadomGiftPanel((id, num) => this.sendSocketMessage({ id, num, des: '' }, Cmd.UseProps_S));
    return this.#giftPanel;
  }
}
