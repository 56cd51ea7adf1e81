import { AppAdpter } from './AppAdpter';
import type { Host } from './Host';
import { PageHost } from './PageHost';

declare global {
  /** The app shell sets it where its files are kept up to date by packs. */
  var checkZipUpdate: unknown;
}

/** The app shell: a page with a login and files of its own. */
export class ShellHost extends PageHost {
  override get topInset(): number {
    return Number(globalThis.callAppMethod?.('getOffsetLeft')) || 0;
  }

  get update(): Host['update'] {
    return globalThis.checkZipUpdate ? AppAdpter.checkZipUpdate : undefined;
  }

  askLogin(): void {
    globalThis.callAppMethod?.('startGame');
  }
}
