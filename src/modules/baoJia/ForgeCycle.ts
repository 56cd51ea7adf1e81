import { catalogText, notice1 } from '#core/globals';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { TimerManager } from '#core/schedule/TimerManager';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { SettingManager } from '#data/SettingManager';
import type { EquipInstall_C, StoneBreakDown_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { TimeLimitPackType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { ModuleMessages } from '../base/ModuleMessages';
import { BaoJiaConfig } from './BaoJiaConfig';
import type { BaoJiaModule } from './BaoJiaModule';
import { ForgeOrders } from './ForgeOrders';
import { reachSetCondition } from './forgeSettings';
import type { BaoJiaPanel } from './view/BaoJiaPanel';
import { BaoJiaReplacePanel } from './view/BaoJiaReplacePanel';

const NO_FORGE_ITEM = 8000131;
/** Before the next piece is looked at. */
const CHECK_MS = { forged: 200, worn: 200, decomposed: 150, shown: 200 };
const RESTART_MS = 200;
/** Between automatic forges. */
const PAUSE_MS = { shown: { quick: 200, plain: 800 }, hidden: { quick: 1000, plain: 1600 } };

const config = () => BaoJiaConfig.getInstance();
const held = (tempId: number) => BagData.getInstance().getItemTotalNumByTempId(Number(tempId));

/**
 * Forges pieces and has each of them worn or decomposed: by the player, or while forging goes on by itself by his
 * filter. It does not need the window.
 *
 * A cycle lasts from the request until no forged piece is left in the bag; `GlobalFlags.baoJiaActiveing` tells.
 */
export class ForgeCycle extends ModuleMessages {
  readonly #orders = new ForgeOrders(mayHaveForged => this.#abandon(mayHaveForged));
  readonly #advice = new SingleAlert();
  #replacePanel: BaoJiaReplacePanel | undefined;
  #noCanwuAlert = false;
  /** What was forged stays under the hammer until its effect has ended. */
  #isHammering = false;
  /** Pieces that come into the bag are offered at once: a box may be open, or the forge's answer lost. */
  #awaitsPieces = false;

  constructor(private readonly module: BaoJiaModule) {
    super();
    this.addSocketListener(Cmd.BaojiaGet_C, this.onBaojiaGet_C);
    this.addSocketListener(Cmd.EquipInstall_C, this.onEquipInstall_C);
    this.addSocketListener(Cmd.StoneBreakDown_C, this.onStoneBreakDown_C);
    this.addMessageListener(ModuleCommand.CLOSE_BAO_JIA_AUTO, this.stopAuto);
    this.addMessageListener(ModuleCommand.BAG_ITEM_CHANGE_EVENT, this.onBagChange);
    this.addMessageListener(ModuleCommand.SESSION_END, this.#abandon);
  }

  get replacePanel(): BaoJiaReplacePanel {
    this.#replacePanel ??= new BaoJiaReplacePanel(this.#orders).on('leave', this, this.onOuterClose);
    return this.#replacePanel;
  }

  /** The player strikes with the hammer. */
  onStartActive(): void {
    this.endAuto();
    // The next piece is to be compared with the one that is being put on.
    if (this.awaitsReply || this.#takeUp()) return;
    if (!this.#noCanwuAlert && held(config().baseObj.qualityProp)) this.#adviseComprehension();
    else this.#forge();
  }

  onStartAutoActive(): void {
    config().isAutoState = true;
    GlobalFlags.baoJiaActiveing = this.#isBusy;
    this.#setAuto(true);
    this.#step();
  }

  /** A reply is still to come, which brings up the next piece. */
  get awaitsReply(): boolean {
    return this.#orders.settle();
  }

  /** The player turns to something else. Pieces that are still to come wait for the hammer. */
  stopAuto(): void {
    this.#awaitsPieces = false;
    TimerManager.clearTimeout(this.chkReplaceEquip, this);
    GlobalFlags.baoJiaActiveing = false;
    this.#setAuto(false);
  }

  /** Automatic forging ends for good: it does not go on after a piece has been looked at. */
  endAuto(): void {
    config().isAutoState = false;
    TimerManager.clearTimeout(this.#resume, this);
    this.#setAuto(false);
  }

  /** The window has come up with its data, or shows what a box has held. */
  offerWaiting(): void {
    this.#awaitsPieces = !this.#orders.pending.length;
    this.#checkIn(CHECK_MS.shown);
  }

  windowClosed(): void {
    this.#advice.close();
    this.#replacePanel?.removeSelf();
  }

  private onBaojiaGet_C(): void {
    this.#orders.awaitsForge = false;
    this.#orders.settle();
    const [first] = this.#orders.pending;
    const panel = this.#shownPanel;
    this.#awaitsPieces = !first;
    if (!first || !panel) {
      this.chkReplaceEquip();
      return;
    }
    GlobalFlags.baoJiaActiveing = true;
    panel.playRefineEff(first.quality, () => {
      this.#isHammering = false;
      this.#checkIn(CHECK_MS.forged);
    });
    this.#isHammering = true;
  }

  private onBagChange(): void {
    if (!this.#awaitsPieces || !this.#orders.pending.length) return;
    this.#awaitsPieces = false;
    this.chkReplaceEquip();
  }

  private onEquipInstall_C(reply: EquipInstall_C): void {
    const [first] = reply.equipGrid;
    const template = first && ItemConfig.getInstance().itemVO(first.equipTemplateId);
    if (!(template instanceof EquipVO) || template.type !== BagData.BAO_JIA_EQUIP) return;
    BagData.getInstance().updateRoleEquipItem(reply);
    this.#orders.worn = 0;
    this.#decided(CHECK_MS.worn);
    this.#shownPanel?.showWorn(
      reply.equipGrid.flatMap(({ equipId }) => BagData.getInstance().getRoleEqupVo(equipId) ?? []),
    );
  }

  private onStoneBreakDown_C({ equipType }: StoneBreakDown_C): void {
    if (equipType !== BagData.BAO_JIA_EQUIP) return;
    this.#decided(CHECK_MS.decomposed);
    if (!this.#shownPanel) return;
    this.#shownPanel.showDecomposed();
    SoundPlayer.playSound('UI_Button_bag.mp3');
  }

  private onOuterClose(): void {
    if (config().isAutoState) {
      // Whoever takes the hammer before that goes on with what lies in the bag.
      GlobalFlags.baoJiaActiveing = this.#isBusy;
      TimerManager.setTimeout(this.#resume, this, RESTART_MS);
    } else if (this.replacePanel.outerClose) this.stopAuto();
  }

  /** Goes on with the pieces that are left, or ends the cycle. */
  private chkReplaceEquip(): void {
    if (this.#isBusy) return;
    const { pending } = this.#orders;
    GlobalFlags.baoJiaActiveing = pending.length > 0;
    if (pending.length) this.checkEquipHandReplace(pending);
    else if (SettingManager.autoActiveBJ) {
      const pause = PAUSE_MS[this.module.isPop ? 'shown' : 'hidden'][SettingManager.actQuickBJ ? 'quick' : 'plain'];
      TimerManager.setTimeout(this.#step, this, pause, null, true);
    }
  }

  private checkEquipHandReplace(pieces: readonly EquipVO[]): void {
    if (!SettingManager.autoActiveBJ) {
      this.openReplacePanel(pieces.at(-1)!);
      return;
    }
    const kept = pieces.filter(piece => reachSetCondition(piece, config().getWorn(piece.subType)));
    this.#orders.decompose(pieces.filter(piece => !kept.includes(piece)));
    if (kept[0]) this.openReplacePanel(kept[0]);
  }

  private openReplacePanel(piece: EquipVO): void {
    if (this.module.isPop) {
      const panel = this.replacePanel;
      // Shown anew, its buttons would rest anew.
      if (panel.onStage && panel.dataSource === piece) return;
      panel.orgSource = config().getWorn(piece.subType);
      panel.dataSource = piece;
      LayerManager.subPanel.addChild(panel);
    } else if (SettingManager.autoActiveBJ) {
      this.#setAuto(false);
      this.dispatch(ModuleCommand.GET_BETTER_BAO_JIA_EQUIP);
    }
  }

  get #shownPanel(): BaoJiaPanel | undefined {
    return this.module.isPop ? this.module.moduleUI!.panelView : undefined;
  }

  /** The reply or the hammer will take the cycle further. */
  get #isBusy(): boolean {
    return this.#orders.awaitsForge || this.#isHammering;
  }

  /** Whether there is something to finish before the next forge. Pieces that were left lying come up again. */
  #takeUp(): boolean {
    if (GlobalFlags.baoJiaActiveing || this.#isBusy) return true;
    if (!this.#orders.pending.length) return false;
    TimerManager.clearTimeout(this.chkReplaceEquip, this);
    this.chkReplaceEquip();
    return true;
  }

  #step(): void {
    if (SettingManager.autoActiveBJ && !this.#takeUp()) this.#forge();
  }

  #resume(): void {
    if (config().isAutoState) this.onStartAutoActive();
  }

  #forge(): void {
    const item = Number(config().baseObj.refineProp);
    const { autoActiveBJ, gouConsumeBJ, consumeNumBJ } = SettingManager;
    if (!held(item)) {
      notice1(catalogText(NO_FORGE_ITEM));
      this.endAuto();
      Shortfall.offer(item, { gift: TimeLimitPackType.BAO_JIA });
      return;
    }
    GlobalFlags.baoJiaActiveing = true;
    this.#awaitsPieces = false;
    TimerManager.clearTimeout(this.chkReplaceEquip, this);
    this.#orders.forge(autoActiveBJ && gouConsumeBJ ? Math.min(held(item), consumeNumBJ) : 1);
  }

  #adviseComprehension(): void {
    this.#advice.show('当前可提升锻锤等级<br/>锻锤等级越高锻打装备的品质越高<br/>是否前往提升？', {
      okLabel: '继续锻造',
      noLabel: '前往提升',
      showNoMoreCheck: true,
      yesHandler: () => this.#takeUp() || this.#forge(),
      noHandler: () => this.module.openCanwu(),
      closeFunction: (isTicked: boolean) => (this.#noCanwuAlert = isTicked),
    });
  }

  /** The server has worn or decomposed something. A piece that the player is still looking at stays. */
  #decided(checkMs: number): void {
    this.#orders.settle();
    this.#checkIn(checkMs);
    const panel = this.#replacePanel;
    if (panel?.onStage && !this.#orders.isPending(panel.dataSource)) panel.removeSelf();
  }

  #checkIn(ms: number): void {
    TimerManager.setTimeout(this.chkReplaceEquip, this, ms, null, true);
  }

  #abandon(mayHaveForged = false): void {
    GlobalFlags.baoJiaActiveing = false;
    this.endAuto();
    this.#awaitsPieces = mayHaveForged;
  }

  #setAuto(on: boolean): void {
    SettingManager.autoActiveBJ = on;
    this.module.moduleUI?.panelView.setAutoEff(on);
    this.dispatch(ModuleCommand.BAO_JIA_AUTO_ACTIVE, on);
  }
}
