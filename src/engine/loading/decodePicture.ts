import { DOMAdapter, type TextureSource } from 'pixi.js';

/** By then whatever was loaded with a picture has come too. */
const DECODED_MS = 5000;

/** The plain urls of pictures whose colours are multiplied by their alpha already. To be told before they load. */
export const premultiplied = new Set<string>();

/** The files of the bitmaps. */
const files = new WeakMap<object, Blob>();

function elementOf(file: Blob): Promise<HTMLImageElement> {
  const address = URL.createObjectURL(file);
  return new Promise<HTMLImageElement>((resolve, reject) => {
    const image = DOMAdapter.get().createImage() as HTMLImageElement;
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('Load image failed'));
    image.src = address;
  }).finally(() => URL.revokeObjectURL(address));
}

/** A bitmap is decoded beside the game, an image element in the frame that first draws it. Older browsers have only that. */
export async function decodePicture(file: Blob, url: string): Promise<unknown> {
  try {
    const bitmap = await createImageBitmap(file, { premultiplyAlpha: premultiplied.has(url) ? 'none' : 'premultiply' });
    files.set(bitmap, file);
    return bitmap;
  } catch {
    return elementOf(file);
  }
}

/** A bitmap holds its pixels beside those in the graphics memory. An element need not, so it takes over after a while. */
export function shedPixelsLater(source: TextureSource): void {
  const bitmap: ImageBitmap = source.resource;
  const file = files.get(bitmap);
  if (!file) return;
  const replace = (element: HTMLImageElement) => {
    if (source.resource === bitmap) source.resource = element;
    bitmap.close();
  };
  setTimeout(() => elementOf(file).then(replace, () => {}), DECODED_MS);
}
