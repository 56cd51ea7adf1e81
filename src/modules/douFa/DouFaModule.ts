import { Shortfall } from '#data/bag/Shortfall';
import { DouFaConfig } from '#data/contests/DouFaConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { BaseModule } from '#modules/base/BaseModule';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { ShowType } from '#modules/fight/FightResultVO';
import { ReportManager } from '#modules/report/ReportManager';
import type { DoufaChallengeVO, DoufaLogVO, DoufaMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { fightItem, heldOf, refreshItem } from './duelRules';
import { DouFaPanel } from './view/DouFaPanel';

const FightKind = { CHALLENGE: 1, REVENGE: 2 };

/** The duel: fights against other players for a score, each of which costs a ticket. */
export class DouFaModule extends BaseModule<BaseTitleFrame<DouFaPanel>> {
  get panel(): DouFaPanel {
    return this.moduleUI!.panelView;
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/Doufa.proto', 'res/ui/douFa.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_DOU_FA, FunctionUIConst.UI_DOU_FA);
  }

  protected override onActive(): void {
    this.moduleUI ??= new BaseTitleFrame({
      titleSkin: 'douFa/img_title.png',
      windowId: FunctionUIConst.UI_DOU_FA,
      panelView: new DouFaPanel(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.DoufaMain_C, this.onDoufaMain_C);
    this.addSocketListener(Cmd.DoufaChallengeList_C, this.panel.showChallengeInfo, this.panel);
    this.addSocketListener(Cmd.DoufaLogList_C, this.panel.showLog, this.panel);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.onShowEndInfo);
    this.keepFresh(this.onDoufaMain_S);
  }

  onDoufaChallengeList_S(): void {
    this.askFor({}, Cmd.DoufaChallengeList_S, this.panel.rivals);
  }

  onDoufaLogList_S(): void {
    this.askFor({}, Cmd.DoufaLogList_S, this.panel.log);
  }

  onDoufaRefreshList_S(): void {
    if (this.#canPay(refreshItem())) this.payOnce({}, Cmd.DoufaRefreshList_S, Cmd.DoufaChallengeList_C);
  }

  challenge({ userId }: DoufaChallengeVO): void {
    this.#fight(userId, FightKind.CHALLENGE);
  }

  revenge({ uid }: DoufaLogVO): void {
    this.#fight(uid, FightKind.REVENGE);
  }

  private onDoufaMain_S(): void {
    this.askFor({}, Cmd.DoufaMain_S);
  }

  private onDoufaMain_C(state: DoufaMain_C): void {
    this.panel.showInfo(state);
    ReportManager.event('lunjian_biwu_pvp_display', { biwu_current_score: state.myScore });
  }

  private onShowEndInfo(result: FightResultVO): void {
    if (result.functionId !== FunctionConst.FUNCTION_DOU_FA) return;
    const own = this.panel.showEndInfo(result);
    this.onDoufaMain_S();
    if (!own) return;
    if (result.showType === ShowType.win)
      ReportManager.event('lunjian_biwu_pvp_display', { biwu_success_score: own.score });
    else ReportManager.event('lunjian_biwu_pvp_failure', { biwu_failure_score: own.score });
  }

  #fight(target: string, kind: number): void {
    if (!this.#canPay(fightItem())) return;
    const rounds = DouFaConfig.getInstance().obj.condition;
    this.dispatch(ModuleCommand.START_FIGHT, [FunctionConst.FUNCTION_DOU_FA, target, rounds, kind]);
  }

  /** When he cannot, he is shown where the item comes from. */
  #canPay(item: ItemVO): boolean {
    const isEnough = heldOf(item) >= item.needNum;
    if (!isEnough) Shortfall.showSource(item.tempId);
    return isEnough;
  }
}
