import { DispatchManager } from '#core/schedule/DispatchManager';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Opens the details of another player. */
export function lookAtPlayer(userId: string): void {
  if (!userId) return;
  DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, FunctionUIConst.UI_CHECK_INFO, [userId]);
}
