import { Connection } from '#core/net/Connection';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { PetCallDraw_C, PetCallMain_C, PetCallSelect_C, PetCallViewVo, RechargeSuccess_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { ADType, RechargeType, TimeLimitPackType, XiaKeGiftPackType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { BaseModule } from '../base/BaseModule';
import { offerHeroGift } from '../zhuanSuGift/offerHeroGift';
import { reportRecruit } from './petReports';
import { recruitCostOf } from './petRules';
import { PetCall } from './view/PetCall';
import { PetCallSuccess } from './view/PetCallSuccess';

/** From this quality on the player is asked before a card is dealt away. */
const RARE = 5;

/** For tokens, and for a video. With a card that takes no time. */
const REFRESHES = [Cmd.PetCallRefresh_S, Cmd.AD_Start_S, Cmd.AD_END_S];

const canPay = (cost: ItemVO) => ItemConfig.getNumByTempId(ClientConst.refreshPetProp) >= cost.needNum;

const isRare = ({ petId, isBuy }: PetCallViewVo) =>
  !isBuy && (PetDataManager.getInstance().getPetMode(petId)?.quality ?? 0) >= RARE;

/** Recruiting: the server deals three cards, and the player hires from them or has new ones dealt. */
export class PetCallModule extends BaseModule<PetCall> {
  success: PetCallSuccess | undefined;

  /** What the server has dealt since the page came up. New cards are on their way while there is none. */
  #deal: PetCallMain_C | undefined;
  readonly #question = new SingleAlert();

  protected override initListeners(): void {
    this.addSocketListener(Cmd.PetCallMain_C, this.onPetCallMain_C);
    this.addSocketListener(Cmd.PetCallRefresh_C, this.onPetCallRefresh_C);
    this.addSocketListener(Cmd.PetCallSelect_C, this.onPetCallSelect_C);
    this.addSocketListener(Cmd.PetCallDraw_C, this.onPetCallDraw_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/pet.json', 'proto/PetCallBuf.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new PetCall(this);
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, this.#showDeal);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPurchase);
    this.keepFresh(this.#ask);
  }

  protected override onClose(): void {
    this.#deal = undefined;
    this.#question.close();
  }

  refreshForItems(): void {
    if (!this.#deal) return;
    if (canPay(PetDataManager.getInstance().petCallMode.refreshItemVO)) this.#confirmRefresh(() => this.#payRefresh());
    else Shortfall.offer(ClientConst.refreshPetProp, { gift: TimeLimitPackType.PET_CALL });
  }

  refreshForVideo(): void {
    this.#confirmRefresh(() => this.dispatch(ModuleCommand.PLAY_AD, ADType.PET_CALL_REF));
  }

  recruit({ petId }: PetCallViewVo): void {
    const cost = recruitCostOf(petId);
    if (!this.#deal || !cost) return;
    if (canPay(cost)) this.sendOnce({ petId }, Cmd.PetCallDraw_S, Cmd.PetCallDraw_C);
    else {
      Shortfall.showSource(ClientConst.refreshPetProp);
      Shortfall.offerGift(TimeLimitPackType.PET_CALL);
    }
  }

  chooseTarget(id: number): void {
    this.sendSocketMessage({ id }, Cmd.PetCallSelect_S);
  }

  private onPetCallMain_C(deal: PetCallMain_C): void {
    Object.assign(PetDataManager.getInstance(), { hadPetIds: deal.hadPetIds, isBuyGift: deal.isBuyGift });
    if (!this.isPop) return;
    this.#deal = deal;
    this.#showDeal();
  }

  private onPetCallRefresh_C(): void {
    this.chooseAnew();
    this.#deal = undefined;
    if (this.isPop) this.#ask();
  }

  private onPetCallSelect_C(reply: PetCallSelect_C): void {
    if (this.#deal) this.moduleUI?.onPetCallSelect_C(reply);
  }

  private onPetCallDraw_C(reply: PetCallDraw_C): void {
    const store = PetDataManager.getInstance();
    if (!store.hadPetIds.includes(reply.petId)) store.hadPetIds = [...store.hadPetIds, reply.petId];
    if (this.#deal) this.moduleUI?.onPetCallDraw_C(reply);
    if (!store.getPetMode(reply.petId)) return;
    this.success ??= new PetCallSuccess().on('leave', this, this.#offerGift);
    this.success.dataSource = reply;
    this.success.popUp();
    reportRecruit(reply.petId, recruitCostOf(reply.petId)?.needNum ?? 0);
  }

  /** The dragon gift adds targets, whether or not its own window is still open. */
  #onPurchase({ type }: RechargeSuccess_C): void {
    if (type === RechargeType.DRAGON_GIFT) this.#ask();
  }

  #ask(): void {
    this.askFor({}, Cmd.PetCallMain_S);
  }

  #showDeal(): void {
    if (this.#deal && this.moduleUI) this.moduleUI.dataSource = this.#deal;
  }

  /** Cards that the player has not seen yet are not dealt away. */
  #confirmRefresh(refresh: () => void): void {
    const link = Connection.getInstance();
    if (!this.#deal || REFRESHES.some(cmd => link.isWaitingOn(cmd))) return;
    if (!this.#deal.petList.some(isRare)) {
      refresh();
      return;
    }
    const options = { titleSkin: '提示', yesHandler: refresh };
    this.#question.show('当前出现的侠客中存在高稀有度的侠客，是否继续刷新？', options);
  }

  #payRefresh(): void {
    if (this.payOnce({ id: 1 }, Cmd.PetCallRefresh_S, Cmd.PetCallRefresh_C)) this.moduleUI?.restRefresh();
  }

  #offerGift(): void {
    offerHeroGift(XiaKeGiftPackType.GET_PET_XK, this.success!.dataSource.petId);
  }
}
