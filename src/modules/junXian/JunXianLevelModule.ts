import { later } from '#engine';
import type { JunxianLevel_C, JunxianLevelUp_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseModule } from '../base/BaseModule';
import { isFightShown } from '../victory/isFightShown';
import { JunXianJunGongUpTip } from './view/JunXianJunGongUpTip';
import { JunXianLevelPanel } from './view/JunXianLevelPanel';

/** The tab with the player's merit level. It tells him of a new level wherever he is. */
export class JunXianLevelModule extends BaseModule<JunXianLevelPanel> {
  #levelUpTip?: JunXianJunGongUpTip;
  /** It waits to be told until the fight that has brought it, and the fight's result, have gone. */
  #newLevel = 0;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.JunxianLevelUp_C, this.onJunxianLevelUp_C);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#tellLater);
    this.addMessageListener(ModuleCommand.SESSION_END, () => (this.#newLevel = 0));
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/junXian.json'];
  }

  protected override onActive(): void {
    this.moduleUI ??= new JunXianLevelPanel();
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.JunxianLevel_C, this.onJunxianLevel_C);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#askState);
    this.keepFresh(this.#askState);
  }

  private onJunxianLevel_C(standing: JunxianLevel_C): void {
    this.moduleUI!.showInfo(standing);
  }

  private onJunxianLevelUp_C({ level }: JunxianLevelUp_C): void {
    this.#newLevel = level;
    this.#tellLater();
  }

  /** The news of a skipped fight comes just before its result, and windows that come back behind a result would cover it. */
  #tellLater(): void {
    later.add(this, this.#tellLevel);
  }

  #tellLevel(): void {
    if (!this.#newLevel || isFightShown()) return;
    if (!this.isLoaded) return void this.startLoadModule(this.UIResUrls, this.#tellLevel);
    this.#levelUpTip ??= new JunXianJunGongUpTip();
    this.#levelUpTip.showInfo(this.#newLevel);
    this.#newLevel = 0;
  }

  #askState(): void {
    this.askFor({}, Cmd.JunxianLevel_S);
  }
}
