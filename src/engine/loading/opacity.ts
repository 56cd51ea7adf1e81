import { DOMAdapter, type Texture } from 'pixi.js';

interface Mask {
  readonly width: number;
  readonly height: number;
  /** One bit for each pixel. */
  readonly bits: Uint8Array;
}

const masks = new WeakMap<Texture, Mask | null>();

function readMask(texture: Texture): Mask | null {
  const { x, y } = texture.frame;
  const width = Math.ceil(texture.width);
  const height = Math.ceil(texture.height);
  const context = DOMAdapter.get().createCanvas(width, height).getContext('2d') as unknown as CanvasRenderingContext2D;
  try {
    context.drawImage(texture.source.resource, x, y, width, height, 0, 0, width, height);
    const pixels = context.getImageData(0, 0, width, height).data;
    const bits = new Uint8Array(Math.ceil((width * height) / 8));
    for (let i = 0; i < width * height; i++) if (pixels[i * 4 + 3]) bits[i >> 3]! |= 1 << (i & 7);
    return { width, height, bits };
  } catch {
    // A picture of another site, or one without pixels of its own.
    return null;
  }
}

/** Whether a texture shows anything at a point of its own pixels. What cannot be looked into counts as opaque. */
export function isOpaque(texture: Texture, x: number, y: number): boolean {
  if (!(x >= 0 && y >= 0 && x < texture.width && y < texture.height)) return false;
  let mask = masks.get(texture);
  if (mask === undefined) masks.set(texture, (mask = readMask(texture)));
  if (!mask) return true;
  const pixel = Math.floor(y) * mask.width + Math.floor(x);
  return (mask.bits[pixel >> 3]! & (1 << (pixel & 7))) !== 0;
}
