import { DebugAlert } from '#core/DebugAlert';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemVO } from '#data/items/ItemVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { Align, Handler } from '#engine';
import type { PropsVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { HelpAlert } from '#ui/messages/HelpAlert';
import { BaseModule } from '../BaseModule';
import { WindowRoutes } from '../WindowRoutes';
import { followChatLink } from './followChatLink';
import { ComShop } from './view/ComShop';
import { CongratulateGet } from './view/CongratulateGet';
import { GetTips } from './view/GetTips';

/** How many windows a function may have: a window's id is that of its function, times this, plus a small number. */
const WINDOWS_PER_FUNCTION = 100;

/** Rewards as features have them: an item list of a table, items, or the stacks that the server sends. */
function itemsOf(rewards: string | readonly object[]): ItemVO[] | undefined {
  const config = ItemConfig.getInstance();
  if (typeof rewards === 'string') return config.getItemVoList(rewards);
  if (rewards.every(reward => reward instanceof ItemVO)) return [...rewards];
  return config.getItemVoByPropsVOs(rewards as readonly PropsVO[]);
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

  #winGet: CongratulateGet | undefined;
  #winExtraGet: GetTips | undefined;
  /** By the page of their goods. */
  readonly #shops = new Map<number, TabFrame2<ComShop>>();

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_WINDOW_BY_ID, this.openWindow);
    this.addMessageListener(ModuleCommand.CLOSE_WINDOW_BY_ID, this.closeWindow);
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
    const functions = FuncOpenManager.getInstance();
    const functionId = functions.getDataById(id) ? id : Math.floor(id / WINDOWS_PER_FUNCTION);
    const isClosed = !!functions.getDataById(functionId) && !functions.checkFuncOpen(functionId);
    if (!isClosed || functions.checkFuncOpen(id)) module.openWindow(id, params);
    else if (functionId === FunctionConst.FUNCTION_LIMIT_TARGET) this.sendSocketMessage({}, Cmd.LimitTargetMain_S);
    else functions.showFuncOpenLevelTips(functionId);
  }

  override closeWindow(id: number): void {
    WindowRoutes.getInstance().closerOf(id)?.closeWindow(id);
  }

  /** Windows that are shown get the tabs of the functions that have opened. */
  private onFunctionOpen(functionIds: readonly number[]): void {
    for (const module of [...WindowRoutes.getInstance().canUseModules]) {
      const hasNew = module.tabLabelDatas?.some(tab => functionIds.includes(tab.funcId));
      if (hasNew && module.isPop) module.refreshTab();
    }
  }

  private openCongratulateGet(rewards: string | object[], titleSkin?: string | null, onClose?: Handler): void {
    const items = rewards?.length ? itemsOf(rewards) : undefined;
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
