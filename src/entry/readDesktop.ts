import { browser } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { LaunchVars } from '#launch/LaunchVars';

declare global {
  /** The desktop client puts it on the page. */
  var conch_steam: unknown;
  /** The game is shown as on the desktop client. */
  var pc_big_bg: boolean | undefined;
}

const DESKTOP = 2;

/** Notes whether this is the desktop client. Developers ask for it by the address. */
export function readDesktop(vars: LaunchVars, search = globalThis.location?.search ?? ''): void {
  const isAsked = search.includes('&debug=') && search.includes('model=2');
  if (!browser.pc || !(isAsked || globalThis.conch_steam || GameParams.model === DESKTOP)) return;
  globalThis.pc_big_bg = true;
  // The launch values are taken again at the login.
  vars.model = GameParams.model = DESKTOP;
}
