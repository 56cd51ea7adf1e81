import { Handler, type Listener } from '#engine';
import { JobList } from './JobList';

/** Jobs in the order in which they were pushed, each as often as it was. */
export class FrameCallList extends JobList {
  vect: Handler[] = [];

  push(fn: Listener, caller: object, args?: readonly unknown[]): void {
    this.vect.push(new Handler(caller, fn, args));
  }

  remove(fn: Listener, caller: object): void {
    this.vect = this.vect.filter(job => job.listener !== fn || job.caller !== caller);
  }

  hasFun(fn: Listener, caller: object): boolean {
    return this.vect.some(job => job.listener === fn && job.caller === caller);
  }

  override dispose(): void {
    this.vect = [];
  }

  protected override take() {
    const job = this.vect.shift();
    return job && (() => job.run());
  }
}
