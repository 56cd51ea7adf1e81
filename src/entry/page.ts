// The client's script in a page or an app shell. The boot script loads and starts it.
import { inAppShell } from '#launch/appShell';
import { MainVersion } from '#launch/MainVersion';
import { fillInNewest } from '#platform/fillIns/fillInNewest';
import { PageHost } from '#platform/PageHost';
import { ShellHost } from '#platform/ShellHost';
import type { Boot } from './boot/boot';
import { startOuterFrame, stopOuterFrame } from './frameKeeper';
import { enter } from './GameEnter';
import { openStage } from './openStage';

/** The game lies beside the client, with whose engine it is linked, and is versioned as content is. */
function importGame({ gameFile, loadGame }: Boot): Promise<void> {
  const query = MainVersion.conversionUrl(gameFile).replace(/^[^?]*/, '');
  return new Promise((loaded, fail) => loadGame(query, { loaded, lost: () => fail(new Error(`${gameFile} is lost`)) }));
}

async function startClient(boot: Boot): Promise<void> {
  fillInNewest();
  await enter({
    vars: boot.vars,
    host: inAppShell() ? new ShellHost() : new PageHost(),
    openStage: () => openStage(Boolean(boot.vars.isLegacy)),
    importGame: () => importGame(boot),
  });
}

Object.assign(globalThis, { startClient, startOuterFrame, stopOuterFrame });
