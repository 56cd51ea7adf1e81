import { stage } from '#engine';
import { hideLoadingView } from '#launch/loadingView';
import { AppAdpter } from './AppAdpter';
import type { Host } from './Host';

declare global {
  /** The page takes away what it has shown while nothing was loaded. */
  var removeprogressBg: (() => void) | undefined;
}

/** At which side of the page the top of the stage is, and that of the phone. */
const TOP_SIDES = { 0: 'top', 90: 'right', '-90': 'left' } as const;

/** A web page. */
export class PageHost implements Host {
  /** Started from a phone's home screen, the page lies under the clock and the notch as well. Only styles know how far. */
  get topInset(): number {
    const probe = document.createElement('div');
    probe.style.cssText = `position:fixed;height:env(safe-area-inset-${TOP_SIDES[stage.turn]})`;
    document.body.appendChild(probe);
    const { height } = probe.getBoundingClientRect();
    document.body.removeChild(probe);
    return height;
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
