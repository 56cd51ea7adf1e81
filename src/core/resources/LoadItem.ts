import { FrameManager } from '#core/schedule/FrameManager';
import { PassTable } from '#core/schedule/PassTable';
import { pairKey } from '#core/schedule/pairKey';
import { runGuarded } from '#core/schedule/runGuarded';
import { clock, Handler, type Listener, type ResourceKind, type Resources } from '#engine';
import { GameParams } from '#launch/GameParams';

/** A file that was asked for, what it became, and who waits for it. */
export class LoadItem<Kind extends ResourceKind = ResourceKind> {
  loadComplete = false;
  /** What the file became. */
  param: Resources[Kind] | null = null;
  /** How often it was lost or stalled. */
  errorCount = 0;
  lastUseTime = FrameManager.currentTimer;
  /** The share that has arrived, 0 to 1, and when it last grew. */
  loadProgressPer = 0;
  #grewAt = 0;
  readonly #ends = new PassTable<Handler>();
  readonly #progresses = new PassTable<Handler>();
  readonly #errors = new PassTable<Handler>();

  constructor(
    /** The plain url. */
    readonly url: string,
    readonly type: Kind,
    public priority: number,
  ) {}

  /** The urls of an atlas's frames. */
  get data(): readonly string[] | null {
    return this.type === 'atlas' ? ((this.param as Resources['atlas'] | null)?.frames ?? null) : null;
  }

  /** Calls once when the file is there, with the arguments and the item. The same caller and function count once. */
  pushEndFun(fn: Listener, caller: object | null | undefined, args?: readonly unknown[] | null): void {
    this.#ends.set(pairKey(fn, caller ?? this), new Handler(caller ?? null, fn, args ?? []));
  }

  removeEndFun(fn: Listener, caller: object | null | undefined): void {
    this.#ends.delete(pairKey(fn, caller ?? this));
  }

  hasEndFun(): boolean {
    return this.#ends.size > 0;
  }

  pushProgressFun(fn: Listener, caller: object | null | undefined): void {
    this.#progresses.set(pairKey(fn, caller ?? this), new Handler(caller ?? null, fn, [], false));
  }

  /** Calls with the url if the file is lost, and says whether it was only dropped. */
  pushErrorFun(fn: Listener, caller: object | null | undefined): void {
    this.#errors.set(pairKey(fn, caller ?? this), new Handler(caller ?? null, fn));
  }

  /** A load begins, which has the whole time until it counts as stalled. */
  begin(): void {
    this.loadProgressPer = 0;
    this.#grewAt = clock.steady();
  }

  report(share: number): void {
    if (share !== this.loadProgressPer) this.#grewAt = clock.steady();
    this.loadProgressPer = share;
    this.#progresses.each(handler => handler.run(this.url, share));
  }

  /** For how long nothing has arrived, in ms. */
  get stalledFor(): number {
    return clock.steady() - this.#grewAt;
  }

  /** The file is there. */
  finish(resource: Resources[Kind]): void {
    this.param = resource;
    this.loadComplete = true;
    this.#leaveWith(this.#ends, this);
  }

  /** The file is lost, or the request was dropped. False when nobody has asked to be told. */
  fail(isDropped = false): boolean {
    return this.#leaveWith(this.#errors, this.url, isDropped);
  }

  /** Forgets who waits. */
  dispose(): void {
    for (const table of [this.#ends, this.#progresses, this.#errors]) table.clear();
  }

  /** Whoever is called may ask for the file again, so nobody may be left here by then. */
  #leaveWith(table: PassTable<Handler>, ...values: unknown[]): boolean {
    const handlers = table.values();
    this.dispose();
    for (const handler of handlers) runGuarded(() => handler.run(...values), GameParams.debug, 'IOError');
    return handlers.length > 0;
  }
}
