import { OrderedDictionary } from '#core/objects/OrderedDictionary';
import { Handler, type Listener } from '#engine';
import { JobList } from './JobList';
import { pairKey } from './pairKey';

/** Jobs of which each caller and function has one. Pushing it again keeps its place and takes the new arguments. */
export class FrameOnceList extends JobList {
  readonly vect2 = new OrderedDictionary<Handler>(true);

  push(fn: Listener, caller: object, args?: readonly unknown[]): void {
    this.vect2.set(pairKey(fn, caller), new Handler(caller, fn, args));
  }

  remove(fn: Listener, caller: object): void {
    this.vect2.remove(pairKey(fn, caller));
  }

  hasFun(fn: Listener, caller: object): boolean {
    return this.vect2.get(pairKey(fn, caller)) !== undefined;
  }

  override dispose(): void {
    this.vect2.clear();
  }

  protected override take() {
    const job = this.vect2.values[0];
    if (job) this.vect2.remove(this.vect2.keys[0]!);
    return job && (() => job.run());
  }
}
