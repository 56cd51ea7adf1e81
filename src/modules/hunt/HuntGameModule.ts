import { catalogText } from '#core/globals';
import type { HuntingChallenge_C, HuntingRefresh_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { BaseModule } from '../base/BaseModule';
import { type GroundRow, HuntConfig } from './HuntConfig';
import { ASK_LEAVE, HuntGame } from './view/game/HuntGame';

const RESOURCES = ['proto/Hunting.proto', 'res/ui/huntGame.json', 'res/ui/huntAnim.json'];
/** The types of `HuntingEnd_S`. */
const LEFT = 1;
const TIME_UP = 2;

/** The shooting game. The server sends the prey, and is told of every second, kill and escape. */
export class HuntGameModule extends BaseModule<TabFrame2<HuntGame>> {
  readonly #closeAlert = new SingleAlert();
  /** The prey that came before the game could begin. */
  #cacheRefresh: HuntingRefresh_C | undefined;
  /** A session has ended between a game and the claim of its rewards. The server still holds them. */
  #isOwed = false;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.HuntingChallenge_C, this.onHuntingChallenge_C);
    this.addSocketListener(Cmd.HuntingRefresh_C, this.onHuntingRefresh_C);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#keepDebt);
    this.addMessageListener(ModuleCommand.Login_Enter_Scene, this.#claimDebt);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = RESOURCES;
  }

  protected override onActive(): void {
    if (this.moduleUI) return;
    const panelView = new HuntGame({
      second: () => this.sendSocketMessage({}, Cmd.HuntingTime_S),
      gone: (uid, type) => this.sendSocketMessage({ uid, type }, Cmd.HuntingDie_S),
      timeUp: () => this.#timeUp(),
    });
    const frame = (this.moduleUI = new TabFrame2({
      titleSkin: 'hunt/title1.png',
      windowId: FunctionUIConst.UI_HUNTING_GAME,
      panelView,
    }));
    frame.closeHandler = () => this.onClickClose();
    for (const button of [frame.btnClose, frame.btn_close]) {
      button.off('click', frame, frame.removeSelf).off('click', this, this.close).on('click', this, this.onClickClose);
    }
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.HuntingResult_C, this.#closeAlert.close, this.#closeAlert);
    this.addSocketListener(Cmd.HuntingGet_C, this.close);
  }

  protected override onClose(): void {
    const game = this.moduleUI!.panelView;
    if (game.isPlaying) this.sendSocketMessage({ type: LEFT }, Cmd.HuntingEnd_S);
    game.clear();
    this.#closeAlert.close();
    this.#cacheRefresh = undefined;
  }

  /** Leaving gives up the game, or the rewards that are not yet claimed. */
  onClickClose(): void {
    this.#closeAlert.show(catalogText(ASK_LEAVE), { yesHandler: () => this.close() });
  }

  /** Brings the game that has gone with its session up again, for its result. */
  regain(showResult: () => void): void {
    if (!this.#isOwed) return;
    this.#isOwed = false;
    this.startLoadModule(this.UIResUrls, () => {
      this.show();
      showResult();
    });
  }

  private onHuntingChallenge_C({ barrierId }: HuntingChallenge_C): void {
    this.#isOwed = false;
    const ground = HuntConfig.getInstance().getCopyMode(barrierId);
    if (!ground) return;
    this.UIResUrls = [...RESOURCES, `res/ui/huntGame/block/huntBlock${ground.sceneId}.json`];
    this.startLoadModule(this.UIResUrls, this.#start, [ground]);
  }

  private onHuntingRefresh_C(refresh: HuntingRefresh_C): void {
    if (this.isLoading) this.#cacheRefresh = refresh;
    else this.moduleUI?.panelView.onRefresh(refresh);
  }

  #timeUp(...further: number[]): void {
    this.sendOnceEach({ type: TIME_UP }, Cmd.HuntingEnd_S, Cmd.HuntingResult_C, ...further);
  }

  #keepDebt(): void {
    this.#isOwed ||= this.isPop && this.moduleUI!.panelView.isOver;
  }

  /** A server that holds nothing any more may refuse. The player has asked for nothing, and needs no word of it. */
  #claimDebt(): void {
    if (this.#isOwed) this.#timeUp(Cmd.Exception_C);
  }

  #start(ground: GroundRow): void {
    this.onActive();
    this.show();
    const game = this.moduleUI!.panelView;
    game.onStartGame(ground);
    if (this.#cacheRefresh) game.onRefresh(this.#cacheRefresh);
    this.#cacheRefresh = undefined;
  }
}
