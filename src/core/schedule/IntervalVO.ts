import type { Listener } from '#engine';

/** A call that comes again and again. */
export class IntervalVO {
  static readonly classType = 'IntervalVO';

  nextTime = 0;
  delay = 0;
  fun: Listener | null = null;
  caller: object | null = null;
  args: unknown[] | null = null;

  run(): void {
    this.fun?.apply(this.caller, (this.args ?? []) as never[]);
  }

  dispose(): void {
    if (this.args) this.args.length = 0;
    this.fun = this.caller = this.args = null;
  }
}
