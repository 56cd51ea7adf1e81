import { ClothConfig } from '#data/roles/ClothConfig';
import { MaoXianAttrPanel } from '#modules/common/view/MaoXianAttrPanel';
import type {
  ClothSoulAction_C,
  ClothSoulGet_C,
  ClothSoulGetAttr_C,
  ClothSoulInfoVO,
  ClothSoulOpen_C,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { ClothPage } from './clothRules';
import { ClothPanel } from './view/ClothPanel';
import { ClothSuccessPanel } from './view/ClothSuccessPanel';

const WEAR = 1;

/** The wardrobe. It keeps `ClothConfig.msg` in step with the server, and celebrates every look that is activated. */
export class ClothModule extends BaseModule<ClothPanel> {
  /** The page that is shown. */
  _type = ClothPage.BODY;
  #success: ClothSuccessPanel | undefined;

  /** Looks of the mount are activated in another window. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.ClothSoulGet_C, this.onClothSoulGet_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/cloth.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new ClothPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.ClothSoulOpen_C, this.onClothSoulOpen_C);
    this.addSocketListener(Cmd.ClothSoulAction_C, this.onClothSoulAction_C);
    this.addSocketListener(Cmd.ClothSoulGetAttr_C, this.onClothSoulGetAttr_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.onRechargeSuccess_C);
    this.keepFresh(this.onClothSoulOpen_S);
  }

  showInfo(type: number): void {
    this._type = type;
    this.show();
  }

  onClothSoulOpen_S(): void {
    this.askFor({}, Cmd.ClothSoulOpen_S);
  }

  onClothSoulAction_S(type: number, tempId: number, action = WEAR): void {
    this.sendSocketMessage({ type, tempId, action }, Cmd.ClothSoulAction_S);
  }

  onClothSoulGet_S(type: number, tempId: number): void {
    this.sendOnce({ type, tempId }, Cmd.ClothSoulGet_S, Cmd.ClothSoulGet_C);
  }

  onClothSoulGetAttr_S(type: number): void {
    this.askFor({ type }, Cmd.ClothSoulGetAttr_S);
  }

  private onClothSoulOpen_C(wardrobe: ClothSoulOpen_C): void {
    ClothConfig.getInstance().msg = wardrobe;
    this.moduleUI!.showInfo();
  }

  private onClothSoulAction_C({ vo }: ClothSoulAction_C): void {
    this.#take(vo.filter(({ tempId }) => ClothConfig.getInstance().getClothMsgVO(tempId)));
  }

  private onClothSoulGet_C(reply: ClothSoulGet_C): void {
    this.#take(reply.vo, true);
    if (this.isLoaded) this.#celebrate(reply);
    else this.startLoadModule(this.UIResUrls, this.#celebrate, [reply]);
  }

  private onClothSoulGetAttr_C({ vos }: ClothSoulGetAttr_C): void {
    MaoXianAttrPanel.getInstance().showTotals(vos, '累计加成');
  }

  private onRechargeSuccess_C({ type }: RechargeSuccess_C): void {
    if (type === RechargeType.FILL) this.moduleUI!.showInfo();
  }

  /** Records take the place of those of the same look. */
  #take(records: readonly ClothSoulInfoVO[], hasActivated = false): void {
    const { msg } = ClothConfig.getInstance();
    if (!msg) return;
    msg.list = [...new Map([...msg.list, ...records].map(record => [record.tempId, record])).values()];
    if (this.isPop) this.moduleUI!.showInfo(hasActivated);
  }

  #celebrate(reply: ClothSoulGet_C): void {
    this.#success ??= new ClothSuccessPanel();
    this.#success.showInfo(reply);
  }
}
