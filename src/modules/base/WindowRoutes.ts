import { single } from '#core/Singleton';
import type { BaseModule } from './BaseModule';

/** Which module a window or function id opens and closes. The module that asked last for an id has it. */
export class WindowRoutes {
  static getInstance(): WindowRoutes {
    return single(WindowRoutes);
  }

  /** Every module that was made. */
  readonly canUseModules: BaseModule[] = [];
  readonly #openers = new Map<number, BaseModule>();
  readonly #closers = new Map<number, BaseModule>();

  /** All that open something. */
  get ids(): number[] {
    return [...this.#openers.keys()];
  }

  addOpener(module: BaseModule, ids: readonly number[]): void {
    for (const id of ids) if (id) this.#openers.set(id, module);
  }

  addCloser(module: BaseModule, ids: readonly number[]): void {
    for (const id of ids) if (id) this.#closers.set(id, module);
  }

  openerOf(id: number): BaseModule | undefined {
    return this.#openers.get(id);
  }

  /** Without one of its own, an id is closed by the module that opens it. */
  closerOf(id: number): BaseModule | undefined {
    return this.#closers.get(id) ?? this.#openers.get(id);
  }
}
