import { type ControlClass, type DisplayNode, isFile, loader, skinsOf, stage } from '#engine';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { watchSkins } from '../inspect/looks';
import type { Shown } from './Director';
import { fillBlanks } from './fillBlanks';

/** A view in a file of its name that ends in "Gallery", anywhere under src. All of this is optional. */
interface Gallery extends DisplayNode {
  /** Settles when it has loaded what it needs. */
  readonly ready?: Promise<unknown>;
  /** What it can show, by name. The moments of a case count from when its promise settles, if it gives one. */
  readonly cases?: Readonly<Record<string, () => unknown>>;
}

/** With `static readonly inGame = true` a gallery is laid over the running game. */
export type ViewClass = ControlClass & { readonly inGame?: boolean };

const views = import.meta.glob<Record<string, ViewClass>>(['/src/**/ui/*UI.ts', '/src/**/*Gallery.ts']);

/** A gallery or any layout, by its class name. */
export async function findView(name: string): Promise<ViewClass> {
  const file = Object.keys(views).find(path => path.endsWith(`/${name}.ts`));
  const View = file && (await views[file]!())[name];
  if (!View) throw new Error(`There is no file ${name}.ts that exports a layout or gallery of this name`);
  return View;
}

/** Atlases by the skins that are taken from them. */
async function loadAtlases(type: ControlClass): Promise<void> {
  const names = new Set(['common', 'itemRes']);
  for (const { skin } of skinsOf(type)) if (!isFile(skin)) names.add(skin.slice(0, skin.lastIndexOf('/')));
  await Promise.all([...names].filter(Boolean).map(name => loader.request(`res/ui/${name}.json`, 'atlas')));
}

/** It stands where a layer of the game would put it. */
function showLayout(view: DisplayNode, isFramed: boolean): Shown {
  fillBlanks(view);
  const { x, y, width } = stage.addChild(isFramed ? new TabFrame2({ panelView: view }) : view);
  if (x || y || width >= stage.width) return {};
  return { hint: 'stands in the corner: right for a cell, "framed" shows content, a window needs layoutOf(Dialog)' };
}

/** Lets whoever looks at the page choose among the cases. */
function offerCases(cases: readonly string[], query: URLSearchParams): void {
  const choice = document.body.appendChild(document.createElement('select'));
  choice.style.cssText = 'position: fixed; top: 0; right: 0';
  for (const name of ['', ...cases]) choice.add(new Option(name, name, false, name === query.get('case')));
  choice.onchange = () => {
    query.set('case', choice.value);
    location.search = `${query}`;
  };
}

async function showGallery(gallery: Gallery, query: URLSearchParams): Promise<Shown> {
  stage.addChild(Object.assign(gallery, { centerX: 0, centerY: 0 }));
  await gallery.ready;
  const cases = Object.keys(gallery.cases ?? {});
  if (cases.length && !query.has('driven')) offerCases(cases, query);
  const chosen = query.get('case');
  if (chosen && !cases.includes(chosen)) throw new Error(`There is no case "${chosen}". There are: ${cases.join(' ')}`);
  if (chosen) await gallery.cases![chosen]!();
  return { cases };
}

/** Puts a layout or gallery on the stage, as the address asks: "case=name", "framed". */
export async function showView(View: ViewClass, query: URLSearchParams): Promise<Shown> {
  await loadAtlases(View);
  watchSkins();
  const view = new View();
  return query.get('show')?.endsWith('UI') ? showLayout(view, query.has('framed')) : showGallery(view, query);
}
