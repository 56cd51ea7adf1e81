import { loadFonts } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { Host } from '../Host';
import { tellWait } from '../miniDialogs';
import { WXAdpter } from '../WXAdpter';
import { miniFonts } from './miniFonts';

/** A mini-game platform, with its own login and its own way to load code. */
export class MiniGameHost implements Host {
  readonly topInset = 0;

  login(complete: () => void): void {
    WXAdpter.initMiniGameLogin(complete);
  }

  loadFonts(): Promise<void> {
    return loadFonts(miniFonts(`${GameParams.cdnPath}fonts/`));
  }

  hideLoading(): void {
    tellWait();
  }

  loadGame(load: () => Promise<unknown>): Promise<void> {
    return WXAdpter.initGameMain(load);
  }

  offerSharing(): void {
    WXAdpter.setShareData();
  }
}
