/*
 * Receives the result of a fight, picks the window for its mode and shows it. `open` stores the
 * result, `onOpen` hands it to the window, and `onClose` uses it to clean up after the fight and
 * tell the rest of the game. The buttons of the windows come back through `follow`, `replay`,
 * `fightNextFloor` and `chooseTowerBonus`, which all close the window themselves.
 */
import { XiangMoTaData } from '#data/contests/XiangMoTaData';
import { GuideID } from '#data/progress/GuideID';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { type Dialog, runCallback } from '#engine';
import { BaseModule } from '#modules/base/BaseModule';
import { type FightResultVO, ShowType } from '#modules/fight/FightResultVO';
import { GuildTrialFightResult } from '#modules/legion/view/trial/GuildTrialFightResult';
import { XiangMoTaModule } from '#modules/xiangMoTa/XiangMoTaModule';
import { TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { FailLinkType, type FailLinkVO } from './FailLinkVO';
import { ResultPanel } from './view/ResultPanel';
import { VictoryPanel2 } from './view/VictoryPanel2';

export type ResultWindow = Dialog & { dataSource: FightResultVO };
/**
 * Each window gets the module, so that its buttons can call back.
 */
type WindowClass = new (module: VictoryModule) => ResultWindow;

/** The modes that have a window of their own, by function id. */
const WINDOWS: Readonly<Record<number, WindowClass | undefined>> = {
  [FunctionConst.FUNCTION_QUNXIANHUI]: VictoryPanel2,
  [FunctionConst.FUNCTION_LEGION_TRIAL]: GuildTrialFightResult,
};

/** Shows how a fight has ended, and closes the fight with that window. Modes may add panels to `moduleUI`. */
export class VictoryModule extends BaseModule<ResultWindow> {
  /**
   * Set from `open` until `onClose`. Its flags decide what closing does.
   */
  #result: FightResultVO | undefined;
  /**
   * One window for each class, kept for the next result, so windows must take all their state from
   * `dataSource`.
   */
  readonly #windows = new Map<WindowClass, ResultWindow>();

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.open);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.dialog;
    this.UIResUrls = ['proto/QunXianHui.proto', 'proto/KillDemonTower.proto'];
  }

  /** A window that shows keeps its content. */
  open(result: FightResultVO): void {
    // That mode shows its prey itself, and closes the fight.
    if (result.functionId === FunctionConst.FUNCTION_HUNTING_PVP && result.showType === ShowType.win) return;
    // Stored even while a window shows. The content then stays that of the earlier result, but
    // closing follows the flags of the later one.
    this.#result = result;
    if (this.isPop) return;
    // Modes without an entry, including function id 0, share `ResultPanel`.
    const kind = WINDOWS[result.functionId] ?? ResultPanel;
    if (!this.#windows.has(kind)) this.#windows.set(kind, Object.assign(new kind(this), { isModal: true }));
    this.moduleUI = this.#windows.get(kind);
    this.show();
  }

  protected override onOpen(): void {
    const window = this.moduleUI!;
    window.dataSource = this.#result!;
    // `once` matters because the window is reused: a lasting listener would add up, and the second
    // loss would ask for the gift twice.
    if (this.#result!.showType === ShowType.loss) window.once('enter', this, this.#offerPower);
  }

  protected override onClose(): void {
    const { closeFightTogether, exitCopyBack } = this.#result ?? {};
    // Cleared before anything is sent, so that a new result opened by the callback or a listener
    // is not wiped. `FIGHT_RESULT_CLOSED` goes last, when the scene has been told to close and the
    // callback has run.
    this.#result = undefined;
    if (closeFightTogether) this.dispatch(ModuleCommand.Close_Fight_Scene);
    if (exitCopyBack) runCallback(exitCopyBack);
    this.dispatch(ModuleCommand.FIGHT_RESULT_CLOSED);
  }

  /** Leaves the fight and all windows for a way to grow stronger. */
  follow({ type, link }: FailLinkVO): void {
    // Without a link the window stays open.
    if (!link) return;
    // Closing comes first, as `removeAllWindowLayerHandler` would otherwise also take away the
    // window that the link opens.
    this.close();
    LayerManager.removeAllWindowLayerHandler();
    if (Number(type) === FailLinkType.textLink) TextLinkParser.parseText(`${link}`);
    if (Number(type) === FailLinkType.guide) GuideID.trigger(Number(link));
  }

  replay(): void {
    // Has to happen before `close`, since `onClose` would otherwise close the fight scene in which
    // the replay runs. This changes the object that the sender passed in.
    if (this.#result) this.#result.closeFightTogether = false;
    this.dispatch(ModuleCommand.REPLAY_FIGHT);
    this.close();
  }

  fightNextFloor(): void {
    // Taken before closing, so that listeners that replace the tower data on close do not change
    // which floor starts. Without `msg` this only closes.
    const { msg, obj } = XiangMoTaData.getInstance();
    this.close();
    if (msg) this.dispatch(ModuleCommand.START_FIGHT, [FunctionConst.FUNCTION_XIANG_MO_TA, msg.id, obj.condition]);
  }

  chooseTowerBonus(): void {
    this.close();
    XiangMoTaModule.getInstance().chooseBonus();
  }

  #offerPower(): void {
    this.dispatch(ModuleCommand.CHECK_LIMIT_GIFT, TimeLimitPackType.POWER);
  }
}
