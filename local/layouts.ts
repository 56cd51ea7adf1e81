import '#engine/headless/navigator';
import { type ControlClass, layoutBehind, type SkinUse, skinsOf } from '#engine';
import type { FrameRequest } from './art';

type Module = Record<string, ControlClass>;

const files = import.meta.glob('../src/**/ui/*.ts') as Record<string, () => Promise<Module>>;

/** Nine-slice pictures stretch: they need not be as large as where they are shown. */
const LARGEST_SLICED = 120;

const larger = (a: number | undefined, b: number | undefined) => Math.max(a ?? 0, b ?? 0) || undefined;

/** The pictures of the layouts in a file. One that does not load is named, and the others are drawn all the same. */
async function skinsIn(path: string): Promise<SkinUse[]> {
  try {
    return Object.values(await files[path]!())
      .filter(one => layoutBehind(one))
      .flatMap(skinsOf);
  } catch (fault) {
    console.error(`The layout ${path.slice('../'.length)} does not load: ${fault}`);
    return [];
  }
}

async function gather(): Promise<FrameRequest[]> {
  const pictures = new Map<string, FrameRequest>();
  const uses = await Promise.all(Object.keys(files).map(skinsIn));
  for (const use of uses.flat()) {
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
