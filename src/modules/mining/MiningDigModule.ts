import { goodNews } from '#core/globals';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Miner, type MinerRow, MiningConfig } from '#data/contests/MiningConfig';
import { GameData } from '#data/GameData';
import { PrivilegeCardConfig } from '#data/offers/PrivilegeCardConfig';
import { timers } from '#engine';
import type {
  MiningGet_C,
  MiningMiner_C,
  NewMiningMain_C,
  PrivilegeCardGet_C,
  PrivilegeCardMain_C,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { MiningPanel } from './view/MiningPanel';
import { MiningPrivilege } from './view/MiningPrivilege';

const USUAL_REFRESH_MS = 10_000;

/** Digging: a miner works the player's mine by the hour. What he has gathered is asked for again and again. */
export class MiningDigModule extends BaseModule<MiningPanel> {
  mainMesg: NewMiningMain_C | undefined;
  #card: MiningPrivilege | undefined;

  /** What is paid for or claimed may be confirmed when the tab has gone. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.MiningMiner_C, this.onMiningMiner_C);
    this.addSocketListener(Cmd.MiningGet_C, this.onMiningGet_C);
    this.addSocketListener(Cmd.PrivilegeCardGet_C, this.onPrivilegeCardGet_C);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPurchase);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/mining.json', 'proto/MiningSite.proto', 'proto/PrivilegeCardBuf.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new MiningPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.NewMiningMain_C, this.onNewMiningMain_C);
    this.addSocketListener(Cmd.PrivilegeCardMain_C, this.onPrivilegeCardMain_C);
    this.keepFresh(this.#askState);
  }

  protected override onClose(): void {
    timers.clear(this);
  }

  dispatchMiner({ id, csm = 0 }: MinerRow): void {
    if (id === Miner.PRIVILEGED && !GameData.roleVO.minerPrivilege) this.showCard();
    else if (id !== Miner.PAID || MoneyUtil.moneyEnough(MoneyType.diamonds, csm)) {
      this.sendOnce({ minerId: id }, Cmd.MiningMiner_S, Cmd.MiningMiner_C);
    }
  }

  collect(): void {
    this.sendOnce({}, Cmd.MiningGet_S, Cmd.MiningGet_C);
  }

  showCard(): void {
    (this.#card ??= new MiningPrivilege()).popUp();
  }

  private onNewMiningMain_C(state: NewMiningMain_C): void {
    this.moduleUI!.dataSource = this.mainMesg = state;
    const ms = 2000 * MiningConfig.getInstance().base.rewTime || USUAL_REFRESH_MS;
    if (!timers.has(this, this.#askState)) timers.once(ms, this, this.#askState);
  }

  private onMiningMiner_C({ minerId }: MiningMiner_C): void {
    this.chooseAnew();
    this.#change({ minerId });
    goodNews('派遣成功');
  }

  private onMiningGet_C({ props }: MiningGet_C): void {
    this.#change({ props: [] });
    showRewards(props);
  }

  private onPrivilegeCardMain_C(cards: PrivilegeCardMain_C): void {
    this.#card?.showCards(cards);
  }

  private onPrivilegeCardGet_C({ vo }: PrivilegeCardGet_C): void {
    if (vo?.type !== PrivilegeCardConfig.MINING) return;
    this.#card?.showInfo(vo);
    showRewards(vo.daylyAward);
  }

  #onPurchase({ type, typeId }: RechargeSuccess_C): void {
    if (type !== RechargeType.PRIVILEGE_CARD || typeId !== MiningConfig.getInstance().cardId) return;
    GameData.roleVO.minerPrivilege = 1;
    this.#card?.showBought();
    this.#change({});
    showRewards(this.#card?.vodata?.openAward ?? []);
  }

  #askState(): void {
    this.askFor({}, Cmd.NewMiningMain_S);
  }

  #change(fields: Partial<NewMiningMain_C>): void {
    if (this.mainMesg && this.isPop) this.moduleUI!.dataSource = Object.assign(this.mainMesg, fields);
  }
}
