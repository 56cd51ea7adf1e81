import { ObjectPool, type Poolable } from '#core/objects/ObjectPool';
import type { RunScope, Stop } from '#core/schedule/RunScope';
import type { DisplayNode } from '#engine';

/** Shows a node of a pool until the run ends, or until what this returns is called. Then it goes back. */
export function showFor(run: RunScope, parent: DisplayNode, node: DisplayNode, pool: string): Stop {
  parent.addChild(node);
  return run.onEnd(() => {
    node.removeSelf();
    ObjectPool.disposeObject(node as Poolable, pool);
  });
}
