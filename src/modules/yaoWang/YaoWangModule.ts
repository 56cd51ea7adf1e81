import { notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { MapManager } from '#data/map/MapManager';
import type { ChallengeDemonKingClean_C, ChallengeDemonKingMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { showRewards } from '../common/showRewards';
import type { FightResultVO } from '../fight/FightResultVO';
import { outcomeOf, reportCopy } from '../report/reportCopy';
import { YaoWangFrame } from './view/YaoWangFrame';
import { type BarrierRow, YaoWangConfig } from './YaoWangConfig';

const FUNCTION = FunctionConst.FUNCTION_YAO_WANG;

/** The demon kings, who are beaten one after the other. The highest one that is beaten can be swept. */
export class YaoWangModule extends BaseModule<YaoWangFrame> {
  protected override initListeners(): void {
    this.addSocketListener(Cmd.ChallengeDemonKingClean_C, this.onChallengeDemonKingClean_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/ChallengeDemonKing.proto', 'res/ui/yaoWang.json'];
    this.addOpenWindowIds(FUNCTION, FunctionUIConst.UI_YAO_WANG);
  }

  protected override onActive(): void {
    this.moduleUI ??= new YaoWangFrame(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.ChallengeDemonKingMain_C, this.onChallengeDemonKingMain_C);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.#report);
    this.keepFresh(this.onChallengeDemonKingMain_S);
  }

  fight({ barrierId, grade, sceneId, condition }: BarrierRow): void {
    const maps = MapManager.getInstance();
    const map = maps.getMapMode(sceneId);
    if (grade > GameData.roleVO.stage) notice1('境界等级不足');
    else if (map && maps.isCanEnter(map, true))
      this.dispatch(ModuleCommand.START_FIGHT, [FUNCTION, barrierId, condition]);
  }

  buySweep(row: BarrierRow): void {
    const price = YaoWangConfig.getInstance().sweepPrice(row);
    if (GameData.roleVO.diamondEnough(price)) this.onChallengeDemonKingClean_S(row.barrierId);
    else this.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
  }

  onChallengeDemonKingMain_S(): void {
    this.askFor({}, Cmd.ChallengeDemonKingMain_S);
  }

  onChallengeDemonKingClean_S(barrierId: number): void {
    this.sendOnce({ barrierId }, Cmd.ChallengeDemonKingClean_S, Cmd.ChallengeDemonKingClean_C);
  }

  private onChallengeDemonKingMain_C(state: ChallengeDemonKingMain_C): void {
    YaoWangConfig.getInstance().msg = state;
    this.moduleUI?.panelView.showInfo();
    reportCopy('qunxiong', 'display', state.barrierId);
  }

  private onChallengeDemonKingClean_C({ barrierId, cleanNum, rewardList }: ChallengeDemonKingClean_C): void {
    const { msg } = YaoWangConfig.getInstance();
    if (msg) Object.assign(msg, { barrierId, cleanNum });
    this.moduleUI?.panelView.showInfo();
    showRewards(rewardList);
  }

  #report(result: FightResultVO): void {
    const { msg } = YaoWangConfig.getInstance();
    if (msg && result.functionId === FUNCTION) reportCopy('qunxiong', outcomeOf(result), msg.barrierId);
  }
}
