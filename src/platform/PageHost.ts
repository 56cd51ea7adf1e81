import { hideLoadingView } from '#launch/loadingView';
import { AppAdpter } from './AppAdpter';
import type { Host } from './Host';

declare global {
  /** The page takes away what it has shown while nothing was loaded. */
  var removeprogressBg: (() => void) | undefined;
}

/** A web page. */
export class PageHost implements Host {
  get topInset(): number {
    return 0;
  }

  login(complete: () => void): void {
    AppAdpter.initAppLoginVars(complete);
  }

  hideLoading(): void {
    globalThis.removeprogressBg?.();
    hideLoadingView();
  }

  async loadGame(load: () => Promise<unknown>): Promise<void> {
    await load();
  }
}
