import { ConvertUtil } from '#core/text/ConvertUtil';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import type { HuntingMarket_C } from '#proto';
import { RewardState } from '#ui/rewards/RewardState';
import type { ShopModule } from '../ShopModule';
import { HuntShopItem } from './HuntShopItem';
import { ShopCoinItem } from './ShopCoinItem';
import { HuntShopUI } from './ui/HuntShopUI';

/** In diamonds. Nothing when no refresh is left, or its cost is unknown. */
function refreshCost({ golds, remainNum, totalNum }: HuntingMarket_C): number | undefined {
  return remainNum > 0 ? golds[totalNum - remainNum] : undefined;
}

/** The market whose goods and prices change every day, and whenever the player pays for it. */
export class HuntShopView extends HuntShopUI {
  readonly purse = this.boxCoin.addChild(new ShopCoinItem());

  constructor(private readonly module: ShopModule) {
    super();
    this.list.cell = HuntShopItem;
    this.boxCoin.visible = false;
    this.showGift(RewardState.LOCKED);
    this.gift.btn_claim.on('click', module, module.onHuntingMarketFree_s);
    this.btnRefresh.clickHandler = () => this.#refresh();
  }

  showGift(state: number): void {
    this.gift.show(MallConfig.getInstance().huntShopBase?.rew, state);
  }

  protected override onData(): void {
    const { state, goods } = this.dataSource;
    const currency = goods.find(({ exchange }) => exchange);
    if (currency) this.purse.dataSource = currency;
    this.boxCoin.visible = !!currency;
    this.list.array = goods;
    this.showGift(state.free);
    this.#showRefresh(state);
  }

  #showRefresh(state: HuntingMarket_C): void {
    const cost = refreshCost(state);
    this.lblCount.text = `今日剩余刷新次数:${state.remainNum}`;
    this.btnRefresh.disabled = state.remainNum <= 0;
    this.lblFree.visible = cost === 0;
    this.boxCost.visible = !!cost;
    this.lblCost.text = ConvertUtil.tranWanAndYi(cost ?? 0);
  }

  #refresh(): void {
    if (!MoneyUtil.moneyEnough(MoneyType.diamonds, refreshCost(this.dataSource.state) ?? 0)) return;
    this.list.scrollTo(0);
    this.module.onHuntingMarketRefresh_s();
  }
}
