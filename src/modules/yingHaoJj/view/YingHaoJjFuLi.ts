import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { AssembleLvPanelVO, AssembleLvRewardVO } from '#proto';
import { Price } from '#ui/controls/PriceButton';
import { bringUp } from '#ui/layers/bringUp';
import { type Tier, tierItems } from '../assembleRules';
import type { YingHaoJjModule } from '../YingHaoJjModule';
import { YingHaoJjFuLiUI } from './ui/YingHaoJjFuLiUI';

const LOOKS = { advanced: { title: 5, value: 9100 }, super: { title: 6, value: 40000 } };

/** What a paid tier brings: in all, and at once. */
export class YingHaoJjFuLi extends YingHaoJjFuLiUI {
  constructor(
    private readonly module: YingHaoJjModule,
    private readonly tier: Tier,
  ) {
    super();
    this.imgTitle.skin = `yingHaoJj/title${LOOKS[tier].title}.png`;
    this.txt_value.text = LOOKS[tier].value;
  }

  showInfo({ lvRewards, lvVO, [this.tier]: offer }: AssembleLvPanelVO): void {
    if (!offer) return;
    const itemsOf = (levels: readonly AssembleLvRewardVO[]) =>
      ItemConfig.getInstance().getItemVoByPropsVOs(levels.flatMap(level => tierItems(level, this.tier)));
    this._list1.array = itemsOf(lvRewards);
    this._list2.array = itemsOf(lvRewards.filter(({ lv }) => lv <= Math.max(1, lvVO?.lv ?? 0)));
    const diamond = `<img src="${MoneyUtil.getMoneyUrl(MoneyType.diamonds)}" width="32" height="32"/>`;
    this.txt_tip.text = `购买立即获得${diamond}${offer.diamond}`;
    this.btn_buy.showPrice(Price.cash(offer.rmb));
    this.btn_buy.clickHandler = () => this.module.buyTier(offer);
    this.btn_buy.visible = !offer.isBuy;
    this.imgBought.visible = offer.isBuy;
    bringUp(this);
  }
}
