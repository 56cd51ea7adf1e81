import {
  type ControlClass,
  type DisplayNode,
  keyboards,
  loader,
  loadFonts,
  PageKeyboard,
  pageFonts,
  skinsOf,
  stage,
  startEngine,
  textures,
} from '#engine';
import { fillBlanks } from './fillBlanks';
import { markFaults, markWhenQuiet } from './pageMarks';

const views = import.meta.glob<Record<string, ControlClass>>(['/src/**/ui/*UI.ts', './gallery/*Gallery.ts']);

/** A gallery or any layout, by its class name. */
async function findView(name: string): Promise<ControlClass> {
  const file = Object.keys(views).find(path => path.endsWith(`/${name}.ts`));
  if (!file) throw new Error(`There is no layout ${name}`);
  return (await views[file]!())[name]!;
}

/** Atlases by the skins that are taken from them. */
async function loadAtlases(type: ControlClass): Promise<void> {
  const names = new Set(['common', 'itemRes']);
  for (const { skin } of skinsOf(type)) if (!/(^|\/)res\//.test(skin)) names.add(skin.slice(0, skin.lastIndexOf('/')));
  await Promise.all([...names].filter(Boolean).map(name => loader.request(`res/ui/${name}.json`, 'atlas')));
}

function show(view: DisplayNode): void {
  stage.addChild(view);
  view.centerX = 0;
  view.centerY = 0;
}

const name = new URLSearchParams(location.search).get('show') ?? 'Gallery';
markFaults();
loader.root = '/';
const { canvas, screen } = await startEngine({ parent: document.body, background: '#8fa39a' });
keyboards.current = new PageKeyboard({ canvas, screen });
await loadFonts(pageFonts('/fonts/'));
const View = await findView(name);
await loadAtlases(View);
const view: DisplayNode & { readonly ready?: Promise<unknown> } = new View();
show(view);
if (name.endsWith('UI')) fillBlanks(view);
// Galleries fill themselves when they have read the tables.
await view.ready;
markWhenQuiet();
Object.assign(globalThis, { stage, textures, loader });
