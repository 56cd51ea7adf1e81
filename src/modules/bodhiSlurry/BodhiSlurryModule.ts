import type { BodhiAct_C, BodhiMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { OfferModule } from '../offer/OfferModule';
import { BodhiSlurryConfig } from './BodhiSlurryConfig';
import { BodhiSlurry } from './view/BodhiSlurry';

const PACK_ID = 19000;

/** A privilege that is bought once, and grows level by level as the player digs. */
export class BodhiSlurryModule extends OfferModule<BodhiSlurry> {
  protected readonly rechargeType = RechargeType.BODHI_SYRUP;
  readonly #config = BodhiSlurryConfig.getInstance();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.BodhiMain_C, this.onBodhiMain_C);
    this.addSocketListener(Cmd.BodhiAct_C, this.onBodhiAct_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/bodhiSlurry.json', 'proto/BodhiSyrup.proto'];
    this.disposeOnClose = false;
    this.addOpenWindowIds(FunctionConst.FUNCTION_BODHI_SYRUP, FunctionUIConst.UI_BODHI_SYRUP);
  }

  protected override onActive(): void {
    this.moduleUI ??= new BodhiSlurry(this);
  }

  ask(): void {
    this.askFor({}, Cmd.BodhiMain_S);
  }

  buyPrivilege(isPriceHidden = false): void {
    const { mainMesg } = this.#config;
    if (mainMesg) this.buy(PACK_ID, mainMesg.price, isPriceHidden);
  }

  activate(id: number): void {
    this.sendOnce({ id }, Cmd.BodhiAct_S, Cmd.BodhiAct_C);
  }

  protected onBought(): void {
    this.#change({ isBuy: 1, max: 1 });
  }

  private onBodhiMain_C(privilege: BodhiMain_C): void {
    this.#config.take(privilege);
    if (this.moduleUI) this.moduleUI.dataSource = privilege;
  }

  private onBodhiAct_C({ id }: BodhiAct_C): void {
    this.chooseAnew();
    this.#change({ max: id });
  }

  #change(news: Partial<BodhiMain_C>): void {
    const { mainMesg } = this.#config;
    if (mainMesg) this.onBodhiMain_C(Object.assign(mainMesg, news));
  }
}
