import type { JunxianRanking_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { JunXianRankPanel } from './view/JunXianRankPanel';

/** The tab with the merit ranking. */
export class JunXianRankModule extends BaseModule<JunXianRankPanel> {
  protected override onInit(): void {
    this.UIResUrls = ['res/ui/junXian.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new JunXianRankPanel();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.JunxianRanking_C, this.onJunxianRanking_C);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#askState);
    this.keepFresh(this.#askState);
  }

  private onJunxianRanking_C(ranking: JunxianRanking_C): void {
    this.moduleUI!.showInfo(ranking);
  }

  #askState(): void {
    this.askFor({}, Cmd.JunxianRanking_S);
  }
}
