import { log } from '#core/globals';
import { reportFault } from '#engine';

/** Makes a call of the game. Its failure is logged under the tag and stops nothing, unless failures shall surface. */
export function runGuarded(call: () => unknown, surface: unknown, tag = 'Error'): void {
  if (surface) {
    call();
    return;
  }
  try {
    call();
  } catch (fault) {
    log(tag, fault instanceof Error ? (fault.stack ?? fault.message) : String(fault));
    reportFault(fault);
  }
}
