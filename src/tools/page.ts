/*
 * Shows the view named by the `show` parameter, or `Gallery`, through a `Director` that is given
 * the function to start it, and lists the situations when the address has no query.
 */
import { keyboards, loader, loadFonts, PageKeyboard, pageFonts, stage, startEngine, textures } from '#engine';
import { listSituations } from './listSituations';
import { Director, type Shown } from './shot/Director';
import { findView, showView } from './shot/showView';

const query = new URLSearchParams(location.search);

async function show(): Promise<Shown> {
  const View = await findView(query.get('show') ?? 'Gallery');
  // The promise never settles, so nothing is shown here while the browser moves on.
  if (View.inGame) return new Promise(() => location.replace(`/play.html${location.search}`));
  loader.root = '/';
  await startEngine({ parent: document.body, background: '#8fa39a' });
  keyboards.current = new PageKeyboard();
  await loadFonts(pageFonts('/fonts/'));
  Object.assign(globalThis, { stage, textures, loader });
  return showView(View, query);
}

new Director(show);
if (!location.search) await listSituations(document.body);
