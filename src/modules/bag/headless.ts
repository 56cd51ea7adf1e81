import { vi } from 'vitest';
import type { ItemVO } from '#data/items/ItemVO';
import { ItemUseCount } from './view/ItemUseCount';

/** The player answers at once how many he means. Gives what he is asked. */
export function answerCounts(count: number): string[] {
  const asked: string[] = [];
  for (const mode of ['showUse', 'showSplit'] as const) {
    vi.spyOn(ItemUseCount.instance, mode).mockImplementation((_: ItemVO, callBack: (count: number) => unknown) => {
      asked.push(mode);
      callBack(count);
    });
  }
  return asked;
}
