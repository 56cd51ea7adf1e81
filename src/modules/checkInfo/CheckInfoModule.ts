import { BagData } from '#data/bag/BagData';
import type { UserLook_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { CheckInfoFrame } from './view/CheckInfoFrame';

/** The details of another player. Rankings, heads and figures open them with his id. */
export class CheckInfoModule extends BaseModule<CheckInfoFrame> {
  #userId = '';

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/checkInfo.json'];
    this.addOpenWindowIds(FunctionUIConst.UI_CHECK_INFO);
  }

  /** Without an id it shows the last player again. */
  override openWindow(_id: number, params?: unknown): void {
    if (params) this.#userId = `${[params].flat()[0]}`;
    if (this.isPop) this.onUserLook_S();
    this.show();
  }

  protected override onActive(): void {
    this.moduleUI ??= new CheckInfoFrame();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.UserLook_C, this.onUserLook_C);
    this.keepFresh(this.onUserLook_S);
  }

  onUserLook_S(): void {
    this.askFor({ userId: this.#userId }, Cmd.UserLook_S);
  }

  private onUserLook_C(player: UserLook_C): void {
    BagData.getInstance().setOtherEquipList(player.equipList, player.type);
    this.moduleUI?.panelView.showInfo(player);
  }
}
