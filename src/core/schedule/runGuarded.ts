import { log } from '#core/globals';
import { reportFault } from '#engine';

/**
 * Makes a call of the game, and tells whether it went through. Its failure is logged under the tag, behind the prefix,
 * and stops nothing, unless failures shall surface.
 */
export function runGuarded(call: () => unknown, surface: unknown, tag = 'Error', prefix = ''): boolean {
  try {
    call();
    return true;
  } catch (fault) {
    if (surface) throw fault;
    log(tag, prefix + (fault instanceof Error ? (fault.stack ?? fault.message) : String(fault)));
    reportFault(fault);
    return false;
  }
}
