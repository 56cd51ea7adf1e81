import type { MonsterInvasionMain_C, MonsterInvasionRanking_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { FightResultVO } from '../fight/FightResultVO';
import { outcomeOf, reportCopy } from '../report/reportCopy';
import { YiShouRqFrame } from './view/YiShouRqFrame';
import { YiShouRqConfig } from './YiShouRqConfig';

const FUNCTION = FunctionConst.FUNCTION_YSRQ;

/** The invasion: a monster that cannot be killed, and rewards for the damage that it takes. */
export class YiShouRqModule extends BaseModule<YiShouRqFrame> {
  #state: MonsterInvasionMain_C | undefined;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/MonsterInvasion.proto', 'res/ui/yiShouRQ.json'];
    this.addOpenWindowIds(FUNCTION, FunctionUIConst.UI_YSRQ);
  }

  protected override onActive(): void {
    this.moduleUI ??= new YiShouRqFrame(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.MonsterInvasionMain_C, this.onMonsterInvasionMain_C);
    this.addSocketListener(Cmd.MonsterInvasionRanking_C, this.onMonsterInvasionRanking_C);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.#report);
    this.keepFresh(this.onMonsterInvasionMain_S);
  }

  fight(): void {
    this.dispatch(ModuleCommand.START_FIGHT, [FUNCTION, 0, YiShouRqConfig.getInstance().obj.condition]);
  }

  onMonsterInvasionMain_S(): void {
    this.askFor({}, Cmd.MonsterInvasionMain_S);
  }

  onMonsterInvasionRanking_S(): void {
    this.askFor({}, Cmd.MonsterInvasionRanking_S, this.moduleUI!.panelView.ranking);
  }

  private onMonsterInvasionMain_C(state: MonsterInvasionMain_C): void {
    this.#state = state;
    this.moduleUI!.panelView.showInfo(state);
    reportCopy('dalu', 'display', state.num, 'times');
  }

  private onMonsterInvasionRanking_C(ranking: MonsterInvasionRanking_C): void {
    this.moduleUI!.panelView.showRank(ranking);
  }

  #report(result: FightResultVO): void {
    if (this.#state && result.functionId === FUNCTION) reportCopy('dalu', outcomeOf(result), this.#state.num, 'times');
  }
}
