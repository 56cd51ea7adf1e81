import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Shows the player what he has got, if anything: items, stacks of a message, or an item list. */
export function showRewards(items: string | readonly object[] | undefined): void {
  if (items?.length)
    DispatchManager.dispatchEventN(ModuleCommand.OPEN_CONGRATULATE_GET, typeof items === 'string' ? items : [...items]);
}
