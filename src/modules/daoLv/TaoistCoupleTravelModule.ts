import { openBuyDialog } from '#data/bag/buyGoods';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { MallBuyNum_C, TaoistCoupleTravel_C, TaoistCoupleTravelAdd_C, TaoistCoupleTravelMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { DaoLvConfig } from './DaoLvConfig';
import { knownItem } from './daoLvRules';
import { DaoLvYouLiPanel } from './view/DaoLvYouLiPanel';

const FUNCTION = FunctionConst.FUNCTION_DAO_LV;

/** Travels, which cost stamina and bring gifts for the companions. */
export class TaoistCoupleTravelModule extends BaseModule<DaoLvYouLiPanel> {
  /** The player may have left the page when the server tells what he has found. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.TaoistCoupleTravel_C, this.onTaoistCoupleTravel_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/daoLv.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new DaoLvYouLiPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.TaoistCoupleTravelMain_C, this.onTaoistCoupleTravelMain_C);
    this.addSocketListener(Cmd.TaoistCoupleTravelAdd_C, this.onTaoistCoupleTravelAdd_C);
    this.addSocketListener(Cmd.MallBuyNum_C, this.onMallBuyNum_C);
    this.addMessageListener(ModuleCommand.DAO_LV_USE_ITEM, this.onTaoistCoupleTravelAdd_S);
    this.keepFresh(this.onTaoistCoupleTravelMain_S);
  }

  onTaoistCoupleTravelMain_S(): void {
    this.askFor({}, Cmd.TaoistCoupleTravelMain_S);
  }

  onTaoistCoupleTravel_S(num: number): void {
    this.sendOnce({ num }, Cmd.TaoistCoupleTravel_S, Cmd.TaoistCoupleTravel_C);
  }

  onTaoistCoupleTravelAdd_S(num: number): void {
    this.sendOnce({ num }, Cmd.TaoistCoupleTravelAdd_S, Cmd.TaoistCoupleTravelAdd_C);
  }

  /** Lets the player use items that restore stamina. */
  offerStamina(): void {
    const item = knownItem(DaoLvConfig.getInstance().tiLiObj.brawnProp);
    if (!item) return;
    const para = ItemConfig.getNumByTempId(item.tempId);
    openBuyDialog(Object.assign(item, { needNum: 1, para, functionID: FUNCTION, fromType: ItemSource.USE, price: 0 }));
  }

  private onTaoistCoupleTravelMain_C({ num, time }: TaoistCoupleTravelMain_C): void {
    this.moduleUI!.showInfo(num, time);
  }

  private onTaoistCoupleTravel_C(travel: TaoistCoupleTravel_C): void {
    this.moduleUI?.onTravelBack(travel);
  }

  private onTaoistCoupleTravelAdd_C({ num }: TaoistCoupleTravelAdd_C): void {
    this.moduleUI!.updateCount(num);
    this.dispatch(ModuleCommand.CLOSE_USE_PANEL);
  }

  private onMallBuyNum_C({ functionId, tnum }: MallBuyNum_C): void {
    if (functionId === FUNCTION) this.moduleUI!.updateCount(tnum);
  }
}
