import { FrameManager } from '#core/schedule/FrameManager';
import { PassTable } from '#core/schedule/PassTable';
import { pairKey } from '#core/schedule/pairKey';
import { runGuarded } from '#core/schedule/runGuarded';
import { clock, Handler, type Listener, type ResourceKind, type Resources } from '#engine';
import { GameParams } from '#launch/GameParams';

interface Waiter {
  readonly arrived?: Handler;
  /** Whoever gives this is told of a loss, and waits no more. */
  readonly lost?: Handler;
}

/** A file that was asked for, what it became, and who waits for it. */
export class LoadItem<Kind extends ResourceKind = ResourceKind> {
  loadComplete = false;
  /** What the file became. */
  param: Resources[Kind] | null = null;
  /** How often it has stalled. */
  errorCount = 0;
  lastUseTime = FrameManager.currentTimer;
  /** The share that has arrived, 0 to 1, and when it last grew. */
  loadProgressPer = 0;
  #grewAt = 0;
  /** By function and caller. */
  readonly #waiters = new Map<string, Waiter>();
  readonly #progresses = new PassTable<Handler>();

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

  /**
   * Calls once when the file is there, with the arguments and the item. `onError` is called with the url if the file is
   * lost, and told whether it was only dropped. The same caller and function count once.
   */
  pushEndFun(
    fn: Listener | null | undefined,
    caller: object | null | undefined,
    args?: readonly unknown[] | null,
    onError?: Listener | null,
  ): void {
    const first = fn ?? onError;
    if (!first) return;
    this.#waiters.set(pairKey(first, caller ?? this), {
      arrived: fn ? new Handler(caller ?? null, fn, args ?? []) : undefined,
      lost: onError ? new Handler(caller ?? null, onError) : undefined,
    });
  }

  removeEndFun(fn: Listener, caller: object | null | undefined): void {
    this.#waiters.delete(pairKey(fn, caller ?? this));
  }

  /** Somebody goes on waiting when it is lost. */
  get isAwaited(): boolean {
    return [...this.#waiters.values()].some(({ lost }) => !lost);
  }

  pushProgressFun(fn: Listener, caller: object | null | undefined): void {
    this.#progresses.set(pairKey(fn, caller ?? this), new Handler(caller ?? null, fn, [], false));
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
    this.#tell('arrived', this);
    this.dispose();
  }

  /** The file is lost, or the request was dropped. */
  fail(isDropped = false): void {
    this.#progresses.clear();
    this.#tell('lost', this.url, isDropped);
  }

  /** Forgets who waits. */
  dispose(): void {
    this.#waiters.clear();
    this.#progresses.clear();
  }

  /** Whoever is called may ask for the file again, and may take back what others wait for. */
  #tell(news: keyof Waiter, ...values: unknown[]): void {
    for (const [key, waiter] of [...this.#waiters]) {
      const handler = waiter[news];
      if (!handler || this.#waiters.get(key) !== waiter) continue;
      this.#waiters.delete(key);
      runGuarded(() => handler.run(...values), GameParams.debug, 'IOError');
    }
  }
}
