import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import type { Align } from '#engine';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { HelpAlert } from '#ui/messages/HelpAlert';
import { BaseModule } from '../BaseModule';
import { WindowRoutes } from '../WindowRoutes';

/** How many windows a function may have: a window's id is that of its function, times this, plus a small number. */
const WINDOWS_PER_FUNCTION = 100;

/** Opens and closes windows by their ids, so that features need not know each other. */
export class CommonModule extends BaseModule {
  /** Whether a function is open. A closed one tells the player what opens it. */
  static functionOpen(id: number): boolean {
    return FuncOpenManager.getInstance().checkAndShowTips(id);
  }

  /** Explains something, with one button to close it. */
  static help(text: string, align: Align = 'left'): void {
    HelpAlert.show(text, align);
  }

  protected override initListeners(): void {
    this.addMessageListener(ModuleCommand.OPEN_WINDOW_BY_ID, this.openWindow);
    this.addMessageListener(ModuleCommand.CLOSE_WINDOW_BY_ID, this.closeWindow);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.onFunctionOpen);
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
}
