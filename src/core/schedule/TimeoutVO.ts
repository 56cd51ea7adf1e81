import type { Listener } from '#engine';

/** A pending timeout. */
export class TimeoutVO {
  static readonly classType = 'TimeoutVO';

  key = '';
  endTime = 0;
  handler: Listener | null = null;
  caller: object | null = null;
  /** What the handler gets; whoever sets the timeout appends to it. */
  readonly arg: unknown[] = [];
  /** Grows with every timeout that is set, so one that was reused can be told from the one before. */
  order = 0;

  run(): void {
    this.handler?.apply(this.caller, this.arg as never[]);
  }

  dispose(): void {
    this.arg.length = 0;
    this.handler = this.caller = null;
  }
}
