import '#engine/headless/navigator';
import { type ControlClass, layoutBehind, skinsOf } from '#engine';
import type { FrameRequest } from './art';

type Module = Record<string, ControlClass>;

const files = import.meta.glob('../src/**/ui/*.ts') as Record<string, () => Promise<Module>>;

/** Nine-slice pictures stretch: they need not be as large as where they are shown. */
const LARGEST_SLICED = 120;

const larger = (a: number | undefined, b: number | undefined) => Math.max(a ?? 0, b ?? 0) || undefined;

async function gather(): Promise<FrameRequest[]> {
  const pictures = new Map<string, FrameRequest>();
  const modules = await Promise.all(Object.values(files).map(load => load()));
  const layouts = modules.flatMap(module => Object.values(module)).filter(one => layoutBehind(one));
  for (const use of layouts.flatMap(skinsOf)) {
    const known = pictures.get(use.skin);
    const grid = use.sizeGrid === undefined ? known?.grid : String(use.sizeGrid);
    const most = grid === undefined ? Number.POSITIVE_INFINITY : LARGEST_SLICED;
    const width = larger(known?.width, use.width && Math.min(use.width, most));
    const height = larger(known?.height, use.height && Math.min(use.height, most));
    const states = Math.max(use.stateNum, known?.states ?? 1);
    pictures.set(use.skin, { name: use.skin, width, height, states, grid, chars: use.chars ?? known?.chars });
  }
  return [...pictures.values()];
}

let pictures: Promise<FrameRequest[]> | undefined;

/** Every picture that the layouts show, at the largest size that one of them needs. */
export function layoutPictures(): Promise<FrameRequest[]> {
  pictures ??= gather();
  return pictures;
}
