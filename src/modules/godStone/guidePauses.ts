import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SettingManager } from '#data/SettingManager';
import { GameParams } from '#launch/GameParams';
import { GuideManager } from '#modules/guide/GuideManager';
import { ModuleCommand } from '#tables/ModuleCommand';

/** The guide starts it again when it ends, unless it is stopped once more. */
function pauseDigging(): void {
  const goesOn = SettingManager.preAutoDig || SettingManager.autoDig;
  DispatchManager.dispatchEventN(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
  SettingManager.preAutoDig = goesOn;
}

/** Whether a forced step of the guide bears no such window now. Then the digging pauses. */
export function yieldsToGuide(windowId: number): boolean {
  const step = GuideManager.getInstance().forcedStep;
  if (!step?.extraClose.length || step.extraClose.includes(windowId)) return false;
  const line = `正在强制指引中 ${step.gid}_${step.step} needUI:${step.control}`;
  pauseDigging();
  console.log(line);
  if (GameParams.debugMode) notice1(line);
  return true;
}

/** No new dig may get in the way of a forced step. */
export function afterReplacePanel(): void {
  if (!GuideManager.getInstance().forcedStep) SettingManager.preAutoDig = false;
  else if (SettingManager.autoDig) pauseDigging();
}
