import { browser, keyboards, loadFonts, PageKeyboard, pageFonts, type ScreenMode, startEngine } from '#engine';
import { inAppShell } from '#launch/appShell';
import { GameParams } from '#launch/GameParams';
import { preloadLogin } from './preloadLogin';

const PAGE_COLOR = '#0d171b';
/** A login page that is complete within this time comes in one piece, without a flash of the loading bar. */
const GRACE_MS = 500;

/** Phones and shells give the game the whole screen; other pages show the design as it is. */
function screenMode(): ScreenMode {
  if (browser.mobile || inAppShell()) return 'fill';
  return GameParams.noscale ? 'scrolled' : 'contain';
}

/** Opens the stage in the page, with a keyboard and fonts. The careful way asks less of the graphics driver. */
export async function openStage(careful: boolean): Promise<void> {
  const { designWidth: width, designHeight: height, cdnPath } = GameParams;
  const parent = document.getElementById('stage')!;
  const mode = screenMode();
  if (mode === 'scrolled') document.body.style.overflow = 'auto';
  const fonts = loadFonts(pageFonts(`${cdnPath}fonts/`));
  const login = inAppShell() ? undefined : preloadLogin();
  const webgl2 = !careful && !browser.ios;
  const look = { mode, antialias: browser.ios, webgl2, background: PAGE_COLOR };
  await startEngine({ parent, width, height, ...look });
  keyboards.current = new PageKeyboard();
  await fonts;
  await Promise.race([login, new Promise(resolve => setTimeout(resolve, GRACE_MS))]);
}
