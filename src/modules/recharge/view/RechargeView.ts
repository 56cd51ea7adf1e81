import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { ClientConst } from '#tables/ClientConst';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { FrameTab } from '#ui/frames/FrameTab';
import { fillTabBar } from '#ui/frames/fillTabBar';
import { followBag } from '#ui/items/followBag';
import { Arrivals } from '#ui/layers/Arrivals';
import { heldVouchers, vouchersFor } from '../vouchers';
import { RechargeRender } from './RechargeRender';
import type { Product } from './ui/RechargeRenderUI';
import { RechargeUI } from './ui/RechargeUI';

/** The window in which money becomes diamonds or vouchers. */
export class RechargeView extends RechargeUI {
  selectChange: ((tab: FrameTab) => unknown) | null = null;
  /** The tabs in the bar. */
  currDatas: readonly FrameTab[] = [];

  constructor() {
    super();
    this.lblTip2.text = `${vouchersFor(1)}代金券=1元充值代币`;
    if (GameGlobal.onMiniGame) this.boxTip.removeSelf();
    if (GameGlobal.onMiniGame || GameParams.farLand) this.lblTip2.removeSelf();
    this.lblTip2.visible = this.imgTips.visible = false;
    this.list.cell = RechargeRender;
    this.list.hold(({ rechargeType, vo }) => `${rechargeType} ${vo.id}`);
    this.list.pickHandler = product => this.#buy(product);
    this.btnTab.selectHandler = index => this.#select(index);
    followBag(this, () => this.#showMoney());
  }

  refreshTab(tabs: readonly FrameTab[]): void {
    const open = tabs.filter(tab => tab.isOpen);
    fillTabBar(this, open, open.map(tab => !!tab.isSelect).lastIndexOf(true));
  }

  protected override onData(): void {
    const { rechargeType, vos } = this.dataSource;
    const tip = this.#sellsVouchers ? `2${GameParams.farLand ? '_1' : ''}` : '1';
    this.imgTip1.skin = `recharge/imgTip${tip}.png`;
    this.lblTip2.visible = this.imgTips.visible = this.#sellsVouchers;
    this.list.array = vos.map(vo => ({ rechargeType, vo }));
    this.#showMoney();
  }

  get #sellsVouchers(): boolean {
    return this.dataSource?.rechargeType === RechargeType.DAIBI;
  }

  #select(index: number): void {
    const tab = this.currDatas[index];
    if (tab) this.selectChange?.(tab);
  }

  /** The window may come late. A tap that was meant for what it covers must not pay. */
  #buy({ rechargeType, vo: { id, rmb } }: Product): void {
    if (!rmb || Arrivals.isNew(this)) return;
    DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, rechargeType, id, rmb);
  }

  #showMoney(): void {
    const currency = this.#sellsVouchers ? MoneyType.props : MoneyType.diamonds;
    this.iconMoney.skin = MoneyUtil.getMoneyUrl(currency, ClientConst.token);
    this.lblMoney.text = this.#sellsVouchers ? heldVouchers() : ConvertUtil.tranStone(GameData.roleVO.diamonds);
  }
}
