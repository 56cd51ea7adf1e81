import { DispatchManager } from '#core/schedule/DispatchManager';
import type { ItemText } from '#data/items/ItemConfig';
import { ModuleCommand } from '#tables/ModuleCommand';

/** Shows the player what he has got, if anything: items, stacks of a message, or an item list. */
export function showRewards(items: ItemText | readonly object[]): void {
  const rewards = typeof items === 'object' ? [...(items ?? [])] : `${items ?? ''}`;
  if (rewards.length) DispatchManager.dispatchEventN(ModuleCommand.OPEN_CONGRATULATE_GET, rewards);
}
