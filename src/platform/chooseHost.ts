import { inAppShell } from '#launch/appShell';
import { GameGlobal } from '#launch/GameGlobal';
import type { Host } from './Host';
import { MiniGameHost } from './MiniGameHost';
import { PageHost } from './PageHost';
import { ShellHost } from './ShellHost';

/** What the start script of a mini-game leaves on the global object. */
const HANDED = ['swan', 'onMiniGame', 'onWXMini', 'onTTMini', 'onQQMini', 'onVivoMini', 'openCacheFile'] as const;

function takeMiniGame(): void {
  const host = globalThis as Partial<Pick<typeof GameGlobal, (typeof HANDED)[number]>>;
  for (const name of HANDED) if (host[name]) Object.assign(GameGlobal, { [name]: host[name] });
}

/** Where the program runs. */
export function chooseHost(): Host {
  takeMiniGame();
  if (GameGlobal.onMiniGame) return new MiniGameHost();
  return inAppShell() ? new ShellHost() : new PageHost();
}
