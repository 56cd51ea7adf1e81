import { BUY_DIALOG } from '#data/bag/buyGoods';
import { boughtItems } from '#data/bag/goodsItem';
import { MallConfig, type MallGoods } from '#data/bag/MallConfig';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import type { HuntingMarket_C, MallBuy_C, MallGoodsVO, MallLabel_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst as F } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { ReportManager } from '../report/ReportManager';
import { BuyCountPanel } from './view/BuyCountPanel';
import { ShopFrame } from './view/ShopFrame';

const { STONE, HUNT_SHOP, MINING_SHOP } = MallConfig;

/** Each tab with the page of its goods. */
const TABS = [
  { page: STONE, uiId: UI.UI_SHOP, funcId: F.FUNCTION_SUPER_GIFT, label: '集市', isSelect: true },
  {
    page: HUNT_SHOP,
    uiId: UI.UI_HUNTING_MARKET,
    funcId: F.FUNCTION_HUNTING_MARKET,
    label: '猎场集市',
    redId: RedID.v4101,
  },
  { page: MINING_SHOP, uiId: UI.UI_MINING_SHOP, funcId: F.FUNCTION_MINING_SITE, label: '矿场集市', redId: RedID.v4102 },
].map((tab, place) => ({ ...tab, index: place + 3, labelSkin: `shop/lb${place + 1}.png` }));

/** Writes down what the server says of a page's goods, and returns those that it has named. */
function noteGoods(page: number, records: readonly MallGoodsVO[]): MallGoods[] {
  return (MallConfig.getInstance().getPageGoods(page) ?? []).flatMap(goods => {
    const record = records.find(({ id }) => id === goods.goodID);
    if (!record) return [];
    goods.buyNum = record.buyNum;
    if (page === HUNT_SHOP) goods.per = record.per;
    return goods;
  });
}

/** The window of the three markets. It also shows what was bought in any shop, and lends them all its count dialog. */
export class ShopModule extends BaseModule<ShopFrame> {
  /** The page of the tab on show. */
  #page = 0;
  #dialog: TabFrame2<BuyCountPanel> | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.MallBuy_C, this.onMallBuy_C);
    this.addSocketListener(Cmd.MallBuyNum_C, this.closeDialog);
    this.addSocketListener(Cmd.HuntingMarketFree_C, this.onHuntingMarketFree_C);
    this.addMessageListener(ModuleCommand.CLOSE_USE_PANEL, this.closeDialog);
    this.addMessageListener(ModuleCommand.NEW_DAY, this.closeDialog);
    this.addMessageListener(ModuleCommand.BUY_GOODS, this.onMallBuy_S);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/shop.json', 'proto/MallBuf.proto'];
    this.tabLabelDatas = TABS.map(tab => ({ ...tab }));
    this.addOpenWindowIds(F.FUNCTION_SHOP);
  }

  protected override onActive(): void {
    this.moduleUI ??= new ShopFrame(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.MallLabel_C, this.onMallLabel_C);
    this.addSocketListener(Cmd.HuntingMarket_C, this.onHuntingMarket_C);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askPage);
  }

  protected override onClose(): void {
    this.#page = 0;
    this.moduleUI!.btnTab.intSelectIndex = -1;
  }

  protected override onChangeUI({ uiId, index }: TabLabelVO): void {
    if (!this.moduleUI) return void this.show();
    const { imgTitle, boxUI, market, huntMarket } = this.moduleUI;
    const label = (this.#page = TABS.find(tab => tab.uiId === uiId)!.page);
    const isHunt = label === HUNT_SHOP;
    imgTitle.skin = `shop/img_title${index}.png`;
    boxUI.addChild(isHunt ? huntMarket : market);
    this.#askPage();
    if (!isHunt) market.showPage(label);
  }

  override openWindow(id: number, params?: unknown): void {
    const [mode, item] = Array.isArray(params) ? params : [];
    if (id !== UI.UI_SHOP || mode !== BUY_DIALOG) super.openWindow(id, params);
    else if (this.isLoaded) this.showDialog(item);
    else this.startLoadModule(this.UIResUrls, this.showDialog, [item]);
  }

  onHuntingMarketFree_s(): void {
    this.sendOnce({}, Cmd.HuntingMarketFree_s, Cmd.HuntingMarketFree_C);
  }

  onHuntingMarketRefresh_s(): void {
    this.payOnce({}, Cmd.HuntingMarketRefresh_s, Cmd.HuntingMarket_C);
  }

  private onMallBuy_S(id: number, num = 1, autoUse = 0): void {
    this.sendOnce({ id, num, autoUse }, Cmd.MallBuy_S, Cmd.MallBuy_C);
  }

  private showDialog(item: ItemVO): void {
    this.#dialog ??= new TabFrame2({ windowId: UI.UI_HUNT_MIBAO_SHOP_BUY, panelView: new BuyCountPanel() });
    this.#dialog.title.skin = item.fromType === ItemSource.USE ? 'shop/img_title2.png' : 'shop/img_title.png';
    LayerManager.subPanel.addChild(this.#dialog);
    this.#dialog.panelView.dataSource = item;
  }

  private closeDialog(): void {
    this.#dialog?.removeSelf();
  }

  private onMallLabel_C({ label, goods }: MallLabel_C): void {
    if (label !== STONE && label !== MINING_SHOP) return;
    noteGoods(label, goods);
    this.#redraw(label);
  }

  private onMallBuy_C({ id, buyNum, num }: MallBuy_C): void {
    const goods = MallConfig.getInstance().getShopGoodsVo(id);
    this.closeDialog();
    if (goods) {
      this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [boughtItems(goods, num)]);
      if (TABS.some(({ page }) => page === goods.pageID)) goods.buyNum = buyNum;
      this.#redraw(goods.pageID);
    }
    const { storeName, costName, costNum, productName } = MoneyUtil.lastBuy;
    ReportManager.event('store_purchases', {
      store_name: storeName,
      store_props_consumed: costName,
      store_spending: costNum,
      store_product_name: productName,
    });
  }

  private onHuntingMarket_C(state: HuntingMarket_C): void {
    this.moduleUI!.huntMarket.dataSource = { state, goods: noteGoods(HUNT_SHOP, state.goods) };
  }

  private onHuntingMarketFree_C(): void {
    this.moduleUI?.huntMarket.showGift(RewardState.CLAIMED);
    const gift = MallConfig.getInstance().huntShopBase?.rew;
    if (gift) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, gift);
  }

  #askPage(): void {
    const isHunt = this.#page === HUNT_SHOP;
    this.askFor({ label: this.#page, type: isHunt ? 1 : 0 }, Cmd.MallLabel_S);
    if (isHunt) this.askFor({}, Cmd.HuntingMarket_S);
  }

  #redraw(page: number): void {
    if (!this.moduleUI || page !== this.#page) return;
    const { market, huntMarket } = this.moduleUI;
    (page === HUNT_SHOP ? huntMarket : market).list.refresh();
  }
}
