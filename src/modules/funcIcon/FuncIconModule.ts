import { DebugAlert } from '#core/DebugAlert';
import { catalogText, log } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { FuncOpenManager, type OpenedFunction } from '#data/progress/FuncOpenManager';
import type { BuffInstance } from '#data/skills/BuffInstance';
import { type Box, later, stage, timers } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { BaseModule } from '#modules/base/BaseModule';
import { BuffIconUtil } from '#modules/buff/BuffIconUtil';
import { FuncOpenTip } from '#modules/funcNotice/view/FuncOpenTip';
import { TIP_PICTURES } from '#modules/funcNotice/view/ui/FuncOpenTipUI';
import type { PlatformActivityInfo_C, RegularUI_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { PlatformActivities } from './PlatformActivities';
import type { FuncIcon } from './view/FuncIcon';
import { FuncIconBar } from './view/FuncIconBar';

const RED_POINTS_MS = 500;

interface Opening {
  readonly list?: readonly (OpenedFunction & { readonly showTipsTime?: number })[];
}

/** Keeps the open functions in step with the server, tells the features of it, and owns the bar of icons. */
export class FuncIconModule extends BaseModule {
  /** Until when the icons count down that features have asked for, in ms by function. */
  readonly saveTime = new Map<number, number>();
  /** There is none until the role has entered the scene. */
  funcIconView: FuncIconBar | undefined;

  readonly #functions = FuncOpenManager.getInstance();
  readonly #activities = new PlatformActivities(this);
  #pendingSkin: RegularUI_C | undefined;
  #tip: FuncOpenTip | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.FunctionOpen_C, this.openFunc);
    this.addSocketListener(Cmd.FunctionRemove_C, this.removeFunc);
    this.addSocketListener(Cmd.PlatformActivityInfo_C, this.onPlatformActivityInfo_C);
    this.addSocketListener(Cmd.RegularUI_C, this.onRegularUI_C);
    this.addMessageListener(ModuleCommand.FUNC_OPEN_INIT_EVENT, this.onFunctionsInit);
    this.addMessageListener(ModuleCommand.ADD_END_REMOVE_ICON, this.addendRemoveIcon);
    this.addMessageListener(ModuleCommand.RED_POINT_CHANGE, this.onRedPointChange);
    this.addMessageListener(ModuleCommand.DYNAMIC_ICON_CLICK, this.onDynamicClick);
    this.addMessageListener(ModuleCommand.OPEN_SEC_ICON, this.showSecIconPanel);
    this.addMessageListener(ModuleCommand.GM_SHOW_FLY_ICON, this.onShowGmTest);
    this.addMessageListener(ModuleCommand.AVATAR_BUFF_ADD, this.onAddBuff);
    this.addMessageListener(ModuleCommand.AVATAR_BUFF_REMOVE, this.onRemoveBuff);
    stage.on('resize', this, this.setViewPosition);
  }

  /** Puts the bar on the main screen, once. What the server has said of its icons meanwhile shows now. */
  createView(): FuncIconBar {
    if (this.funcIconView) return this.funcIconView;
    this.funcIconView = LayerManager.fix.addChild(new FuncIconBar(this.saveTime));
    // On a slow link the first function would be shown without them.
    for (const url of TIP_PICTURES) wqResManager.instance.add(url, 'image', LoadPriority.OTHER);
    later.add(this.#activities, this.#activities.refreshIconShow);
    later.add(this, this.refreiconskin);
    this.printOpenFunc();
    return this.funcIconView;
  }

  addIcon(): void {
    this.refreshIcon();
  }

  refreshIcon(): void {
    this.funcIconView?.addIcons();
  }

  getIconBySysId(id: number): FuncIcon | undefined {
    return this.funcIconView?.getIconBySysId(id);
  }

  /** Tells a developer of a function that has no rule. */
  checkFuncOpen(id: number): boolean {
    if (this.#functions.checkFuncOpen(id)) return true;
    if (!this.#functions.getDataById(id)) DebugAlert.alert_message(catalogText(2783) + id + catalogText(2784));
    return false;
  }

  openFunc({ list }: Opening): void {
    if (!list?.length) return;
    const functions = this.#functions;
    const known = new Set([...functions.allOpenDic, ...list.map(({ id }) => id)]);
    const parents = functions.addFuncOpen(list) ?? [];
    const followers = [...functions.allOpenDic].filter(id => !known.has(id) && !parents.includes(id));
    const opened = [...list, ...followers.map(id => ({ id }))];
    functions.addFuncOpenNotice(opened, () => {});
    functions.addFuncOpenTip(opened, () => this.#openTip.showInfo(functions.tipIds[0]!));
    this.refreshIcon();

    const firstRecharge = list.find(({ id }) => id === FunctionConst.FUNCTION_RECHARGE_FIRST);
    if (firstRecharge) GameData.roleVO.rechargeTime = firstRecharge.showTipsTime ?? 0;
    this.dispatch(ModuleCommand.FUNCTION_OPEN, [[...parents, ...opened.map(({ id }) => id)]]);
    this.printOpenFunc();
  }

  removeFunc(closed: number | { readonly id: number }): void {
    const id = typeof closed === 'number' ? closed : closed.id;
    this.#activities.end(id);
    if (!this.#functions.checkFuncOpen(id)) return;
    this.#functions.removeFuncOpen(id);
    this.refreshIcon();
    this.dispatch(ModuleCommand.FUNCTION_CLOSE, id);
  }

  /** Closes a function whose time is over, without a word of the server. */
  updateFunc(_isOpen: false, id: number): void {
    if (!this.#functions.funcOpenDic.has(id)) return;
    this.#functions.removeFuncOpen(id);
    this.dispatch(ModuleCommand.FUNCTION_CLOSE, id);
    later.add(this, this.refreshIcon);
  }

  get #openTip(): FuncOpenTip {
    return (this.#tip ??= new FuncOpenTip());
  }

  private onFunctionsInit(): void {
    this.#activities.open();
    this.refreshIcon();
  }

  private onPlatformActivityInfo_C({ list }: PlatformActivityInfo_C): void {
    this.#activities.take(list);
  }

  private onDynamicClick(icon: FuncIcon): void {
    this.#activities.visit(icon);
  }

  private onRegularUI_C(message: RegularUI_C): void {
    this.#pendingSkin = message;
    this.#functions.activeIconDic.set(message.functionId, message);
    this.refreiconskin();
  }

  private refreiconskin(): void {
    if (!this.funcIconView || !this.#pendingSkin) return;
    this.funcIconView.updataSkin(this.#pendingSkin.functionId, this.#pendingSkin.resourceId);
    this.#pendingSkin = undefined;
  }

  private addendRemoveIcon({ funcId, time }: { readonly funcId: number; readonly time: number }): void {
    this.saveTime.set(funcId, TimeUtil.getMilliseconds() + time * 1000);
    this.refreshIcon();
  }

  private onAddBuff(actorId: string, buff: BuffInstance): void {
    const box = this.#starBoxFor(actorId, buff.buffMode.id);
    if (box) BuffIconUtil.addStarBuff(box, buff);
  }

  private onRemoveBuff(actorId: string, buffId: number): void {
    const box = this.#starBoxFor(actorId, buffId);
    if (box) BuffIconUtil.removeStarBuff(box, buffId);
  }

  #starBoxFor(actorId: string, buffId: number): Box | undefined {
    return actorId === GameData.roleUUID && ItemConfig.starBuff.has(buffId)
      ? this.funcIconView?.topBuffIcon
      : undefined;
  }

  private onRedPointChange(): void {
    if (this.funcIconView) timers.once(RED_POINTS_MS, this.funcIconView, this.funcIconView.updateRedPoint);
  }

  private showSecIconPanel(icon: FuncIcon): void {
    const records = this.#functions.getSecConfigByIconId(icon.functionId);
    if (records.length) this.funcIconView?.addSecIconPanel(icon, records);
  }

  /** The words of the command: its name, a function, and where the icon is to fly. */
  private onShowGmTest(words: readonly string[]): void {
    const [, id, x, y] = words.map(Number);
    const row = this.#functions.getDataById(id ?? 0);
    if (!row) return;
    if (x !== undefined && y !== undefined) this.#openTip.flyTarget = { x, y };
    this.#openTip.showInfo(row);
  }

  private setViewPosition(): void {
    this.funcIconView?.resizeView();
  }

  private printOpenFunc(): void {
    const entries = [...this.#functions.allOpenDic].map(
      id => `${id}-${this.#functions.getDataById(id)?.remarks ?? ''} `,
    );
    const line = `>>${entries.join('')}`;
    log('功能开放', line);
    if (GameParams.debug > 0 || GameGlobal.onMiniGame) console.log(`功能开放 ${line}`);
  }
}
