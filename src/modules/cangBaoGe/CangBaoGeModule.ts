import type { GuildTreasureShopBargain_C, GuildTreasureShopMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { CangBaoGePanel } from './view/CangBaoGePanel';

/** The guild's treasure shop: one bundle a day, whose price every member can cut once. */
export class CangBaoGeModule extends BaseModule<CangBaoGePanel> {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.GuildTreasureShopBuy_C, this.onGuildTreasureShopBuy_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/GuildTreasureShop.proto', 'res/ui/cangBaoGe.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_CANG_BAO_GE, FunctionUIConst.UI_CANG_BAO_GE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new CangBaoGePanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.GuildTreasureShopMain_C, this.onGuildTreasureShopMain_C);
    this.addSocketListener(Cmd.GuildTreasureShopBargain_C, this.onGuildTreasureShopBargain_C);
    this.keepFresh(this.#askState);
  }

  protected override onClose(): void {
    this.sendSocketMessage({}, Cmd.GuildTreasureShopClose_S);
  }

  onGuildTreasureShopBargain_S(): void {
    this.sendOnce({}, Cmd.GuildTreasureShopBargain_S, Cmd.GuildTreasureShopBargain_C);
  }

  onGuildTreasureShopBuy_S(): void {
    this.sendOnce({}, Cmd.GuildTreasureShopBuy_S, Cmd.GuildTreasureShopBuy_C);
  }

  private onGuildTreasureShopMain_C(offer: GuildTreasureShopMain_C): void {
    this.moduleUI!.dataSource = offer;
  }

  /** The new price follows by itself. */
  private onGuildTreasureShopBargain_C({ num }: GuildTreasureShopBargain_C): void {
    this.moduleUI!.showKan(num);
  }

  private onGuildTreasureShopBuy_C(): void {
    const offer = this.moduleUI?.dataSource;
    if (!offer) return;
    this.onGuildTreasureShopMain_C(Object.assign(offer, { isBuy: true }));
    this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [offer.items]);
  }

  #askState(): void {
    this.askFor({}, Cmd.GuildTreasureShopMain_S);
  }
}
