import { AppAdpter } from './AppAdpter';
import type { Host } from './Host';

declare global {
  /** The page takes away what it has shown while nothing was loaded. */
  var removeprogressBg: (() => void) | undefined;
  /** What a host shows over the page while nothing is loaded. */
  var loadingView: { loadingAutoClose?: boolean; hide(): void } | undefined;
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
    if (globalThis.loadingView?.loadingAutoClose === false) globalThis.loadingView.hide();
  }

  async loadGame(load: () => Promise<unknown>): Promise<void> {
    await load();
  }
}
