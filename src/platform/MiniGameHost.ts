import { GameGlobal } from '#launch/GameGlobal';
import type { Host } from './Host';
import { WXAdpter } from './WXAdpter';

/** A mini-game platform, with its own login and its own way to load code. */
export class MiniGameHost implements Host {
  readonly topInset = 0;

  login(complete: () => void): void {
    GameGlobal.init?.();
    WXAdpter.initMiniGameLogin(complete);
  }

  hideLoading(): void {
    GameGlobal.swan?.hideLoading?.({});
  }

  loadGame(load: () => Promise<unknown>): Promise<void> {
    return WXAdpter.initGameMain(load);
  }

  offerSharing(): void {
    WXAdpter.setShareData();
  }
}
