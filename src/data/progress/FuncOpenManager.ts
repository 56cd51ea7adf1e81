import { DebugAlert } from '#core/DebugAlert';
import { notice1 } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import type { RegularUI_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import type { FuncIconConfigVO } from './FuncIconConfigVO';
import { FunctionIcons } from './FunctionIcons';
import { ownRules } from './hiddenFunctions';
import { conditionText, type OpenFunctionRow, TALENT } from './openConditions';

/** A function that has opened, and for how many seconds its icon counts down. */
export interface OpenedFunction {
  readonly id: number;
  readonly time?: number;
  readonly iconTime?: number;
}

/** Functions that are open while one of others is. */
const FOLLOWING: ReadonlyMap<number, readonly number[]> = new Map([
  [FunctionConst.FUNCTION_PRIVILEGE_CARD, [FunctionConst.FUNCTION_MONTH_CARD, FunctionConst.FUNCTION_LIFE_CARD]],
]);

/** Which features are open to the player. The server decides; the client hides some and explains the closed ones. */
export class FuncOpenManager {
  static getInstance(): FuncOpenManager {
    return single(FuncOpenManager);
  }

  /** Every function that was declared open, also when it is hidden. */
  readonly allOpenDic = new Set<number>();
  /** The functions that count as open. */
  readonly funcOpenDic = new Set<number>();
  readonly icons = new FunctionIcons();
  /** The conditions by function, the main one first. Any of them opens it. */
  readonly funcOpenVODic = new Map<number, OpenFunctionRow[]>();
  /** What has opened and is to be announced. */
  readonly funcOpenNoticeList: OpenFunctionRow[] = [];
  /** What has opened and is to be shown by a tip. */
  tipIds: OpenFunctionRow[] = [];
  /** The last message of the server about a function's icon, kept for the icons. */
  readonly activeIconDic = new Map<number, RegularUI_C>();
  /** After how many ms without a touch the icons fold away. */
  hideWaitTime = Number.MAX_VALUE;

  readonly #rules = ownRules();
  /** Until when icons count down, by function. */
  readonly #iconTimes = new Map<number, number>();
  #isRead = false;

  /** Reads the tables. */
  init(): void {
    if (this.#isRead) return;
    this.#isRead = true;
    const [base] = ConfigManager.getJsonList<{ time: number }>('functionIconBase');
    if (base) this.hideWaitTime = base.time * 1000;
    const conditions = ConfigManager.getJsonList<OpenFunctionRow>(ConfigManager.FUNC_OPEN_CONFIG);
    for (const [id, rows] of groupBy(conditions, 'id')) this.funcOpenVODic.set(id, rows);
    this.icons.init(id => this.checkFuncOpen(id), [...this.#rules.opened]);
  }

  checkFuncOpen(id: number): boolean {
    return this.funcOpenDic.has(id) && !this.#rules.hidden.has(id);
  }

  /** The same, and tells the player what opens it. */
  checkAndShowTips(id: number): boolean {
    const isOpen = this.checkFuncOpen(id);
    if (!isOpen) this.showFuncOpenLevelTips(id);
    return isOpen;
  }

  /** Tells the player what opens a function. */
  showFuncOpenLevelTips(id: number): void {
    const text = this.getFuncOpenLevel(id);
    if (text) notice1(text);
    else DebugAlert.alert_message(`功能未开放${id}`);
  }

  /** What opens a function, in words. */
  getFuncOpenLevel(id: number): string {
    const [row, ...others] = this.funcOpenVODic.get(id) ?? [];
    return row ? conditionText(row, others) : '';
  }

  /** The main condition. */
  getDataById(id: number): OpenFunctionRow | undefined {
    return this.funcOpenVODic.get(id)?.[0];
  }

  /** The talent that opens a function, 0 if none does. */
  getTianfuId(id: number): number {
    return this.funcOpenVODic.get(id)?.find(row => row.type === TALENT)?.parameter ?? 0;
  }

  /** Takes what is open when the role enters the game. All else that was open before is closed. */
  initFuncOpen(list: readonly OpenedFunction[]): void {
    const before = [...this.allOpenDic];
    for (const id of before) this.removeFuncOpen(id, false);
    for (const { id, time } of list) this.#open(id, time);
    for (const id of this.#followers(source => this.allOpenDic.has(source))) this.#open(id);
    for (const id of this.#rules.opened) this.#open(id);
    for (const id of [...this.funcOpenDic]) this.#openIcon(id);
    DispatchManager.dispatchEvent(ModuleCommand.FUNC_OPEN_INIT_EVENT);
    const closed = before.filter(id => !this.allOpenDic.has(id));
    for (const id of closed) DispatchManager.dispatchEvent(ModuleCommand.FUNCTION_CLOSE, id);
  }

  /** Opens functions. Gives the parent icons that have come up with them, if any. */
  addFuncOpen(list: readonly OpenedFunction[]): number[] | undefined {
    const added = new Set(list.map(({ id }) => id));
    const followers = this.#followers(source => added.has(source)).map(id => ({ id, iconTime: 0 }));
    const parents: number[] = [];
    for (const { id, iconTime } of [...list, ...followers]) {
      this.#open(id, iconTime);
      const parent = this.funcOpenDic.has(id) && this.#openIcon(id);
      if (parent) parents.push(parent);
    }
    return parents.length ? parents : undefined;
  }

  /** Closes a function, and with `cascade` those that were open because of it. */
  removeFuncOpen(id: number, cascade = true): void {
    this.funcOpenDic.delete(id);
    this.allOpenDic.delete(id);
    this.#iconTimes.delete(id);
    const icon = this.icons.funcIconVODic.get(id);
    if (icon) icon.isOpen = false;
    if (!cascade) return;
    for (const [follower, sources] of FOLLOWING) {
      const isLeft = this.allOpenDic.has(follower) && !sources.some(source => this.allOpenDic.has(source));
      if (isLeft) this.removeFuncOpen(follower, false);
    }
  }

  /** Notes which functions are to be announced, and calls back when there are any. */
  addFuncOpenNotice(list: readonly OpenedFunction[], callback: () => unknown): void {
    this.funcOpenNoticeList.push(...this.#rowsOf(list).filter(row => (row.openHint ?? 0) > 0));
    if (this.funcOpenNoticeList.length) callback();
  }

  /** Notes which functions get a tip, and calls back when there are any. */
  addFuncOpenTip(list: readonly OpenedFunction[], callback: () => unknown): void {
    this.tipIds = this.#rowsOf(list).filter(row => (row.effect ?? 0) > 0);
    if (this.tipIds.length) callback();
  }

  /** Until when a function's icon counts down, 0 if it does not. */
  getFuncIconTime(id: number): number {
    const time = this.#iconTimes.get(id) ?? 0;
    return time > TimeUtil.getMilliseconds() ? time : 0;
  }

  /** The icons that another icon holds. */
  getSecConfigByIconId(id: number): readonly FuncIconConfigVO[] {
    return this.icons.secIconDic.get(id) ?? [];
  }

  #rowsOf(list: readonly OpenedFunction[]): OpenFunctionRow[] {
    return list.flatMap(({ id }) => this.getDataById(id) ?? []);
  }

  /** Closed functions that open because one of their sources does. */
  #followers(opens: (source: number) => boolean): number[] {
    return [...FOLLOWING].filter(([id, sources]) => !this.allOpenDic.has(id) && sources.some(opens)).map(([id]) => id);
  }

  #open(id: number, seconds = 0): void {
    this.allOpenDic.add(id);
    if (this.#rules.hidden.has(id)) return;
    this.funcOpenDic.add(id);
    if (seconds > 0) this.#iconTimes.set(id, Math.floor(TimeUtil.getMilliseconds() + seconds * 1000));
  }

  /** Shows a function's icon, and the icon that holds it, whose number it gives when that one is new. */
  #openIcon(id: number): number | undefined {
    const icon = this.icons.funcIconVODic.get(id);
    if (!icon) return undefined;
    icon.isOpen = true;
    const parent = icon.parentIcon;
    if (!parent || this.allOpenDic.has(parent)) return undefined;
    this.allOpenDic.add(parent);
    this.funcOpenDic.add(parent);
    const holder = this.icons.funcIconVODic.get(parent);
    if (holder) holder.isOpen = true;
    return parent;
  }
}
