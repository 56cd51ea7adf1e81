import { GameEvent } from '#core/schedule/GameEvent';
import { Box, type DisplayNode } from '#engine';
import { Arrivals } from './Arrivals';

/** A box for windows. It tells of every child that is put on it, also again, and of every one that is taken off. */
export class WindowLayer extends Box {
  override addChildAt<T extends DisplayNode>(child: T, index: number): T {
    Arrivals.note(child);
    super.addChildAt(child, index);
    if (child.parent === this) this.raise(GameEvent.CHILDREN_ADDED, child);
    return child;
  }

  override removeChildAt(index: number): DisplayNode | undefined {
    const child = super.removeChildAt(index);
    if (child) this.raise(GameEvent.CHILDREN_REMOVED, child);
    return child;
  }
}
