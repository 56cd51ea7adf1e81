import { DebugAlert } from '#core/DebugAlert';
import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig, type ItemText } from '#data/items/ItemConfig';
import { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { LeadRoleVO } from '#data/roles/LeadRoleVO';
import type { Align, Handler } from '#engine';
import type { PropsVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { HelpAlert } from '#ui/messages/HelpAlert';
import { BaseModule } from '../base/BaseModule';
import { WindowRoutes } from '../base/WindowRoutes';
import { followChatLink } from './followChatLink';
import { ComShop } from './view/ComShop';
import { CongratulateGet } from './view/CongratulateGet';
import { GetTips } from './view/GetTips';

/** How many windows a function may have: a window's id is that of its function, times this, plus a small number. */
const WINDOWS_PER_FUNCTION = 100;

/** What the role owns of each kind of cost, and the items that stand for some of them. */
const OWNED: Readonly<Record<number, (role: LeadRoleVO) => number>> = {
  1: role => role.coins,
  2: role => role.diamonds,
  3: role => role.diamondFill,
};
const COST_ITEMS: Readonly<Record<number, number>> = { 1: 40002, 4: 40010 };

/** A tab as a list of values: its id, its function, two values of the caller's, and whether it is chosen. */
export type TabValues = [id: number, functionId: number, unknown, unknown, isChosen: boolean];

const ONLY_OPEN = 2;

/** Rewards as features have them: an item list of a table, items, or the stacks that the server sends. */
function itemsOf(rewards: ItemText | readonly object[]): ItemVO[] | undefined {
  const config = ItemConfig.getInstance();
  if (!rewards || typeof rewards !== 'object') return config.getItemVoList(rewards);
  if (rewards.every(reward => reward instanceof ItemVO)) return [...rewards];
  return config.getItemVoByPropsVOs(rewards as readonly PropsVO[]);
}

/** The function that keeps a window from opening. */
function closedFunctionOf(windowId: number): number | undefined {
  const functions = FuncOpenManager.getInstance();
  const functionId = functions.getDataById(windowId) ? windowId : Math.floor(windowId / WINDOWS_PER_FUNCTION);
  const isClosed = !!functions.getDataById(functionId) && !functions.checkFuncOpen(functionId);
  return isClosed && !functions.checkFuncOpen(windowId) ? functionId : undefined;
}

/**
 * Opens and closes windows by their ids, so that features need not know each other, and shows the popups that they
 * share: rewards, shops, and what is behind links.
 */
export class CommonModule extends BaseModule {
  /** Whether a function is open. A closed one tells the player what opens it. */
  static functionOpen(id: number): boolean {
    return FuncOpenManager.getInstance().checkAndShowTips(id);
  }

  /** Explains something, with one button to close it. */
  static help(text: string, align: Align = 'left'): void {
    HelpAlert.show(text, align);
  }

  /** Where the bag is on the stage. */
  static bagIconX(): number {
    return LayerManager.flyItem.bagPlace().x;
  }
  static bagIconY(): number {
    return LayerManager.flyItem.bagPlace().y;
  }

  /** How much the role owns of the currencies that are shown as the items `COIN` and `DIAMOND`. */
  static virtualItemNum(tempId: number): number {
    return [ClientConst.COIN, ClientConst.DIAMOND].includes(tempId) ? ItemConfig.getNumByTempId(tempId, true) : 0;
  }

  /** Whether the role can pay: 1 gold, 2 diamonds, 3 diamonds that were bought. If not, the player sees how to get more. */
  static isMeet(costType: number, amount: number): boolean {
    const owned = OWNED[costType]?.(GameData.roleVO);
    if (owned !== undefined && owned >= amount) return true;
    const tempId = COST_ITEMS[costType];
    if (tempId) {
      notice1(`您的${ItemConfig.getInstance().getItemByTemplateId(tempId).name}不足`);
      Shortfall.showSource(tempId);
    } else {
      DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
    }
    return false;
  }

  /**
   * Chooses the tab with an id, else the first open one, and tells whether any is open. Mode 2 leaves the closed ones out.
   * When the wanted one is closed, the player reads what opens it.
   */
  static getLabelDatas(mode: number, id: number, tabs: readonly TabValues[]): [isOpen: boolean, tabs?: TabValues[]] {
    const wanted = tabs.find(([tabId]) => tabId === id);
    if (wanted && !CommonModule.functionOpen(wanted[1])) return [false];
    const open = tabs.filter(([, functionId]) => FuncOpenManager.getInstance().checkFuncOpen(functionId));
    for (const tab of tabs) tab[4] = tab === (wanted ?? open[0]);
    return [open.length > 0, mode === ONLY_OPEN ? open : [...tabs]];
  }

  /** Marks a country's task on the map, or takes the mark off. */
  static countryTasks(countryId: number, npcId: number, add = true): void {
    const others = GameData.countryTasks.filter(task => task.countryId !== countryId || task.npcId !== npcId);
    GameData.countryTasks = add ? [...others, { countryId, npcId }] : others;
  }

  #winGet: CongratulateGet | undefined;
  #winExtraGet: GetTips | undefined;
  /** By the page of their goods. */
  readonly #shops = new Map<number, TabFrame2<ComShop>>();

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_WINDOW_BY_ID, this.openWindow);
    this.addMessageListener(ModuleCommand.CLOSE_WINDOW_BY_ID, this.closeWindow);
    this.addMessageListener(ModuleCommand.MAKE_WAY, this.makeWay);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.onFunctionOpen);
    this.addMessageListener(ModuleCommand.OPEN_CONGRATULATE_GET, this.openCongratulateGet);
    this.addMessageListener(ModuleCommand.OPEN_EXTRA_GET, this.openExtraGet);
    this.addMessageListener(ModuleCommand.OPEN_EXCHANGE_SHOP, this.openExchangeShop);
    this.addMessageListener(ModuleCommand.SHOW_CHAT_LINK, followChatLink);
  }

  /** Opens a window or a function's first one, unless its function is closed. */
  override openWindow(id: number, params?: unknown): void {
    const module = WindowRoutes.getInstance().openerOf(id);
    if (!module) return;
    const closed = closedFunctionOf(id);
    if (!closed) module.openWindow(id, params);
    else if (closed === FunctionConst.FUNCTION_LIMIT_TARGET) this.askFor({}, Cmd.LimitTargetMain_S);
    else FuncOpenManager.getInstance().showFuncOpenLevelTips(closed);
  }

  override closeWindow(id: number): void {
    WindowRoutes.getInstance().closerOf(id)?.closeWindow(id);
  }

  /** What lies above the window belongs to it, or has led away from it. */
  private makeWay(id: number): void {
    if (closedFunctionOf(id)) return;
    const windows = LayerManager.subPanel.uiList;
    this.dispatch(ModuleCommand.CLOSE_WINDOW_BY_ID, id);
    const place = windows.findIndex(({ parent }) => !parent);
    if (place >= 0) for (const window of windows.slice(place).reverse()) window.removeSelf();
  }

  /** Windows that are shown get the tabs of the functions that have opened. */
  private onFunctionOpen(functionIds: readonly number[]): void {
    for (const module of [...WindowRoutes.getInstance().canUseModules]) {
      const hasNew = module.tabLabelDatas?.some(tab => functionIds.includes(tab.funcId));
      if (hasNew && module.isPop) module.refreshTab();
    }
  }

  private openCongratulateGet(rewards: ItemText | object[], titleSkin?: string | null, onClose?: Handler): void {
    const items = itemsOf(rewards);
    if (!items?.length) {
      DebugAlert.alert_message(`openCongratulateGet data error ${rewards}`);
      return;
    }
    this.#winGet ??= new CongratulateGet();
    this.#winGet.showItems(items, titleSkin, onClose);
    LayerManager.singlePanel.addChild(this.#winGet);
  }

  private openExtraGet(rewards: object[], tip?: string): void {
    this.#winExtraGet ??= new GetTips();
    this.#winExtraGet.showItems(itemsOf(rewards) ?? [], tip);
    LayerManager.subPanel.addChild(this.#winExtraGet);
  }

  private openExchangeShop(page: number, titleSkin?: string): void {
    let shop = this.#shops.get(page);
    if (!shop) this.#shops.set(page, (shop = new TabFrame2({ panelView: new ComShop(page) })));
    if (titleSkin) shop.title.skin = titleSkin;
    LayerManager.subPanel.addChild(shop);
  }
}
