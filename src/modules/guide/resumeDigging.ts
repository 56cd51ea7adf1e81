import { DispatchManager } from '#core/schedule/DispatchManager';
import { SettingManager } from '#data/SettingManager';
import { ModuleCommand } from '#tables/ModuleCommand';

/** A forced step may have interrupted the automatic digging. */
export function resumeDigging(): void {
  if (!SettingManager.preAutoDig) return;
  SettingManager.preAutoDig = false;
  DispatchManager.dispatchEventN(ModuleCommand.AUTO_DIG_START);
}
