import { BaseModule } from '#modules/base/BaseModule';
import type { RankingActMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ActType } from './ActType';
import { RankActPanel } from './view/RankActPanel';

/** A ranking of the whole server that runs for a time, with a reward for each place. */
export class RankActModule extends BaseModule<RankActPanel> {
  actType: number = ActType.RECHARGE_RANK;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.RankingActMain_C, this.onRankingActMain_C);
  }

  protected override onInit(): void {
    this.disposeOnClose = false;
    this.UIResUrls = ['res/ui/rankAct.json', 'proto/RankingActBuf.proto'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new RankActPanel();
  }

  protected override onOpen(): void {
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#askState);
    this.keepFresh(this.#askState);
  }

  override show(actType: number = ActType.RECHARGE_RANK): void {
    this.actType = actType;
    super.show();
  }

  private onRankingActMain_C(ranking: RankingActMain_C): void {
    if (this.moduleUI) this.moduleUI.dataSource = ranking;
  }

  #askState(): void {
    this.askFor({ actType: this.actType }, Cmd.RankingActMain_S);
  }
}
