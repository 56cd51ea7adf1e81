import type { JunxianLevel_C, JunxianLevelUp_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { BaseModule } from '../base/BaseModule';
import { JunXianJunGongUpTip } from './view/JunXianJunGongUpTip';
import { JunXianLevelPanel } from './view/JunXianLevelPanel';

/** The tab with the player's merit level. It tells him of a new level wherever he is. */
export class JunXianLevelModule extends BaseModule<JunXianLevelPanel> {
  #levelUpTip?: JunXianJunGongUpTip;
  #newLevel = 0;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.JunxianLevelUp_C, this.onJunxianLevelUp_C);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/junXian.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new JunXianLevelPanel();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.JunxianLevel_C, this.onJunxianLevel_C);
    this.keepFresh(this.#askState);
  }

  private onJunxianLevel_C(standing: JunxianLevel_C): void {
    this.moduleUI!.showInfo(standing);
  }

  private onJunxianLevelUp_C({ level }: JunxianLevelUp_C): void {
    this.#newLevel = level;
    if (this.isLoaded) this.#celebrate();
    else this.startLoadModule(this.UIResUrls, this.#celebrate);
  }

  #celebrate(): void {
    this.#levelUpTip ??= new JunXianJunGongUpTip();
    this.#levelUpTip.showInfo(this.#newLevel);
  }

  #askState(): void {
    this.sendSocketMessage({}, Cmd.JunxianLevel_S);
  }
}
