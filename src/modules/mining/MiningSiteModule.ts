import { notice1 } from '#core/globals';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { MiningConfig } from '#data/contests/MiningConfig';
import type {
  MiningSiteChoose_C,
  MiningSiteMain_C,
  MiningSitePropsGet_C,
  MiningSiteRefresh_C,
  MsExtAttrVO,
  TurnbaseMultiFight_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import { reportCopy } from '../report/reportCopy';
import { MiningCopy } from './view/MiningCopy';

const FUNCTION = FunctionConst.FUNCTION_MINING_SITE;

/** The mine's copy: before each fight the player draws three attributes, and takes one of them into it. */
export class MiningSiteModule extends BaseModule<MiningCopy> {
  /** How the last fight ended, until the state that follows it is reported. */
  #outcome: 'success' | 'failure' | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.MiningSitePropsGet_C, this.onMiningSitePropsGet_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/mining.json', 'proto/MiningSite.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new MiningCopy(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.MiningSiteMain_C, this.onMiningSiteMain_C);
    this.addSocketListener(Cmd.MiningSiteRefresh_C, this.onMiningSiteRefresh_C);
    this.addSocketListener(Cmd.MiningSiteChoose_C, this.onMiningSiteChoose_C);
    this.addSocketListener(Cmd.TurnbaseMultiFight_C, this.onTurnbaseMultiFight_C);
    this.#outcome = undefined;
    this.keepFresh(this.#askState);
  }

  draw(): void {
    const { mainMesg, costItem } = MiningConfig.getInstance();
    if (
      mainMesg &&
      (mainMesg.free > 0 || MoneyUtil.moneyEnough(MoneyType.props, costItem.num, true, costItem.tempId))
    ) {
      this.sendOnce({}, Cmd.MiningSiteRefresh_S, Cmd.MiningSiteRefresh_C);
    }
  }

  choose(id: number): void {
    this.sendOnce({ id }, Cmd.MiningSiteChoose_S, Cmd.MiningSiteChoose_C);
  }

  fight(): void {
    const { mainMesg, copyDic } = MiningConfig.getInstance();
    const stage = mainMesg && copyDic.get(mainMesg.fbId);
    if (!stage || !mainMesg.list.some(({ isChoose }) => isChoose)) notice1('请先抽取属性');
    else this.dispatch(ModuleCommand.START_FIGHT, [FUNCTION, `${stage.id}`, stage.condition]);
  }

  claim(fbId: number): void {
    this.sendOnceEach({ fbId }, Cmd.MiningSitePropsGet_S, Cmd.MiningSitePropsGet_C);
  }

  private onMiningSiteMain_C(state: MiningSiteMain_C): void {
    const config = MiningConfig.getInstance();
    const stage = config.copyDic.get(state.fbId);
    config.mainMesg = state;
    if (state.free > 0) state.list = [];
    if (!stage) state.list = [];
    this.moduleUI!.showStage(stage);
    this.moduleUI!.refreshExtAttribute(state, false);
    if (stage) reportCopy('kuangchang', this.#outcome ?? 'display', stage.nume);
    this.#outcome = undefined;
  }

  private onMiningSiteRefresh_C({ list }: MiningSiteRefresh_C): void {
    this.#showDraw(list, true);
  }

  private onMiningSiteChoose_C({ list }: MiningSiteChoose_C): void {
    this.#showDraw(list, false);
  }

  private onMiningSitePropsGet_C({ fbId, props }: MiningSitePropsGet_C): void {
    const { mainMesg } = MiningConfig.getInstance();
    if (mainMesg) mainMesg.getIds = mainMesg.getIds.filter(id => id !== fbId);
    this.moduleUI?.getRewardBack();
    showRewards(props);
  }

  private onTurnbaseMultiFight_C({ rewards, isWin }: TurnbaseMultiFight_C): void {
    if (rewards?.functionId !== FUNCTION) return;
    this.#outcome = isWin ? 'success' : 'failure';
    this.#askState();
  }

  #askState(): void {
    this.askFor({}, Cmd.MiningSiteMain_S);
  }

  #showDraw(list: MsExtAttrVO[], spins: boolean): void {
    const { mainMesg } = MiningConfig.getInstance();
    if (mainMesg) this.moduleUI!.refreshExtAttribute(Object.assign(mainMesg, { list, free: 0 }), spins);
  }
}
