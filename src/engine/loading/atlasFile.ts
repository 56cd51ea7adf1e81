import { Rectangle, Texture } from 'pixi.js';
import type { Atlas, Trim } from './textures';

interface FrameEntry {
  readonly frame: {
    readonly x: number;
    readonly y: number;
    readonly w: number;
    readonly h: number;
    readonly idx?: number;
  };
  readonly spriteSourceSize?: { readonly x: number; readonly y: number };
  readonly sourceSize?: { readonly w: number; readonly h: number };
}

/** The description of an atlas as it stands in its file. */
export interface AtlasFile {
  readonly frames: Readonly<Record<string, FrameEntry>>;
  readonly meta?: Readonly<Record<string, unknown>>;
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

export function readAtlasFile(text: string): AtlasFile {
  const file: unknown = JSON.parse(text);
  if (!isRecord(file) || !isRecord(file['frames'])) throw new Error('The atlas has no frames');
  return file as unknown as AtlasFile;
}

export function nameOf(url: string): string {
  return url.slice(url.lastIndexOf('/') + 1).replace(/\.[^.]*$/, '');
}

/** The files of an atlas's pictures, which lie beside its description. */
export function pageUrls(url: string, { meta }: AtlasFile): string[] {
  const folder = url.slice(0, url.lastIndexOf('/') + 1);
  const images = String(meta?.['image'] ?? `${nameOf(url)}.png`);
  return images.split(',').map(image => folder + image.trim());
}

/**
 * Frames are named after their atlas. Animations of different folders share names such as "1_0.json" and are never
 * named by hand, so theirs bear the whole path.
 */
function defaultPrefix(url: string): string {
  const isAnimation = /(^|\/)res\/(atlas|animation)\//.test(url);
  return isAnimation ? url.replace(/\.[^./]*$/, '/') : `${nameOf(url)}/`;
}

export function describeAtlas(url: string, { frames, meta = {} }: AtlasFile): Atlas {
  const prefix = String(meta['prefix'] || defaultPrefix(url));
  return { url, prefix, frames: Object.keys(frames).map(name => prefix + name), meta };
}

/** The textures know nothing of the trim: PixiJS would add its offset to the place that the program works out. */
export function cutFrames({ frames }: AtlasFile, pages: readonly Texture[]): { texture: Texture; trim: Trim }[] {
  return Object.entries(frames).map(([name, { frame, spriteSourceSize, sourceSize }]) => {
    const page = pages[frame?.idx ?? 0];
    if (!frame || !page) throw new Error(`The frame ${name} has no place in the atlas`);
    const texture = new Texture({ source: page.source, frame: new Rectangle(frame.x, frame.y, frame.w, frame.h) });
    const trim = {
      x: spriteSourceSize?.x ?? 0,
      y: spriteSourceSize?.y ?? 0,
      width: sourceSize?.w ?? frame.w,
      height: sourceSize?.h ?? frame.h,
    };
    return { texture, trim };
  });
}
