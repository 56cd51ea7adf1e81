import { notice1 } from '#core/globals';
import { CommandMap } from '#core/net/CommandMap';
import { openBuyDialog } from '#data/bag/buyGoods';
import { MallConfig } from '#data/bag/MallConfig';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import type {
  HuntingPVPChallengeVO,
  HuntingPVPMain_C,
  HuntingPVPRefreshList_C,
  HuntingPVPRefreshNum_C,
  HuntingPVPResultVO,
  MallBuyNum_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { type FightResultVO, ShowType } from '../fight/FightResultVO';
import { ReportManager } from '../report/ReportManager';
import { outcomeOf } from '../report/reportCopy';
import { HuntZdConfig } from './HuntZdConfig';
import { HuntZd } from './view/HuntZd';
import { HuntZdResultPanel } from './view/HuntZdResultPanel';

const FUNCTION = FunctionConst.FUNCTION_HUNTING_PVP;

function decode({ result }: FightResultVO): HuntingPVPResultVO | undefined {
  try {
    return result?.targetResData.length
      ? CommandMap.getProtoClass('HuntingPVPResultVO')?.decode(result.targetResData)
      : undefined;
  } catch {
    return undefined;
  }
}

/** The rivalry: other hunters are fought for what they carry. */
export class HuntZdModule extends BaseModule<HuntZd> {
  readonly #config = HuntZdConfig.getInstance();
  #state: HuntingPVPMain_C | undefined;
  #result: HuntZdResultPanel | undefined;

  /** Nobody else closes a fight that was won here, also when the tab has gone. */
  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.onFightResult);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/huntZd.json', 'proto/HuntingPVP.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new HuntZd(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HuntingPVPMain_C, this.onHuntingPVPMain_C);
    this.addSocketListener(Cmd.HuntingPVPRefreshList_C, this.onHuntingPVPRefreshList_C);
    this.addSocketListener(Cmd.HuntingPVPRefreshNum_C, this.onHuntingPVPRefreshNum_C);
    this.addSocketListener(Cmd.MallBuyNum_C, this.onMallBuyNum_C);
    this.keepFresh(this.onHuntingPVPMain_S);
    ReportManager.event('lunjian_zhengduo_pvp_display', {});
  }

  fight({ userId }: HuntingPVPChallengeVO): void {
    if (this.#state!.myStruggle > 0)
      this.dispatch(ModuleCommand.START_FIGHT, [FUNCTION, userId, this.#config.zdBase.condition]);
    else if (!this.#offerChallenges()) Shortfall.showSource(this.#ticket.tempId);
  }

  buyChallenges(): void {
    if (this.#state && !this.#offerChallenges()) notice1(`${this.#ticket.name}今日购买次数已达上限`);
  }

  refreshList(): void {
    if (!this.#state) return;
    if (!GameData.roleVO.diamondEnough(this.#config.refreshPrice(this.#state.myRefresh)))
      this.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
    else this.payOnce({}, Cmd.HuntingPVPRefreshList_S, Cmd.HuntingPVPRefreshList_C);
  }

  onHuntingPVPMain_S(): void {
    this.askFor({}, Cmd.HuntingPVPMain_S);
  }

  private onHuntingPVPMain_C(state: HuntingPVPMain_C): void {
    this.#state = state;
    this.#change(() => ({}));
  }

  private onHuntingPVPRefreshList_C({ list, time }: HuntingPVPRefreshList_C): void {
    this.#change(({ myRefresh }) => ({ list, time, myRefresh: Math.max(myRefresh - 1, 0) }));
  }

  private onHuntingPVPRefreshNum_C({ num }: HuntingPVPRefreshNum_C): void {
    this.#change(() => ({ myStruggle: num }));
  }

  private onMallBuyNum_C({ functionId, num, tnum }: MallBuyNum_C): void {
    if (functionId === FUNCTION) this.#change(({ buyNum }) => ({ buyNum: buyNum + num, myStruggle: tnum }));
  }

  private onFightResult(outcome: FightResultVO): void {
    if (outcome.functionId !== FUNCTION) return;
    ReportManager.event(`lunjian_zhengduo_pvp_${outcomeOf(outcome)}`, {});
    if (outcome.showType !== ShowType.win) return;
    const booty = decode(outcome);
    const rival = this.#state?.list.find(({ userId }) => userId === booty?.userId);
    if (rival) rival.win = true;
    this.#change(() => ({}));
    (this.#result ??= new HuntZdResultPanel()).showBooty(rival?.props ?? booty?.props ?? [], booty?.id ?? 0);
  }

  get #ticket(): ItemVO {
    return ItemConfig.getInstance().getItemVoByStr(this.#config.zdBase.fightConsume);
  }

  /** Tells whether any can still be bought today. */
  #offerChallenges(): boolean {
    const { buyNum, myStruggle: para } = this.#state!;
    const { num = 0, price = 0 } = MallConfig.getInstance().buyNumCfg.get(FUNCTION) ?? {};
    if (num <= buyNum) return false;
    openBuyDialog(
      Object.assign(this.#ticket, {
        needNum: num - buyNum,
        para,
        price,
        functionID: FUNCTION,
        fromType: ItemSource.ATTEMPTS,
      }),
    );
    return true;
  }

  #change(fields: (state: HuntingPVPMain_C) => Partial<HuntingPVPMain_C>): void {
    if (this.#state) this.moduleUI?.showInfo(Object.assign(this.#state, fields(this.#state)));
  }
}
