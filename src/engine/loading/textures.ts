import { DOMAdapter, Rectangle, Texture, type TextureSource } from 'pixi.js';
import { attempt } from '../events/faults';
import { plainUrl } from './content';
import { premultiplied } from './decodePicture';
import { Followers } from './Followers';
import { PictureSource } from './PictureSource';

/** Where a frame lies in the picture it was cut from, before its empty edges were cut away. */
export interface Trim {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** A loaded atlas. */
export interface Atlas {
  readonly url: string;
  /** Prefix and frame name make a frame's url. */
  readonly prefix: string;
  /** The urls of its frames, in the order of the file. */
  readonly frames: readonly string[];
  readonly meta: Readonly<Record<string, unknown>>;
}

export interface LoadedPicture {
  readonly url: string;
  readonly width: number;
  readonly height: number;
  readonly bytes: number;
}

/** Is told when what stands at its url has come or gone. */
export interface TextureFollower {
  refresh(): void;
}

const trims = new WeakMap<Texture, Trim>();
let blank: unknown;

/** PixiJS would add the offset of a trim that it knows; the program adds it itself. */
export function trimOf(texture: Texture): Trim {
  return trims.get(texture) ?? { x: 0, y: 0, width: texture.width, height: texture.height };
}

/** The url of the file or frame that a texture shows or was cut from. */
export function urlOf(texture: Texture): string {
  return texture.label ?? '';
}

/** False once the texture, or the picture it is a part of, has been released. */
export function isReady(texture: Texture): boolean {
  return !texture.destroyed && (blank === undefined || texture.source.resource !== blank);
}

/** A part of a texture, without a copy. Destroying it leaves the whole alone. */
export function cutTexture(whole: Texture, x: number, y: number, width: number, height: number): Texture {
  const frame = new Rectangle(whole.frame.x + x, whole.frame.y + y, width, height);
  return new Texture({ source: whole.source, frame, label: whole.label });
}

/** Makes a texture of a decoded picture. Its size stays when the picture is released. */
export function textureOf(picture: unknown, url: string): Texture<PictureSource> {
  const source = new PictureSource({ resource: picture as ImageBitmap, label: url });
  if (premultiplied.has(url)) source.alphaMode = 'premultiplied-alpha';
  return new Texture({ source, frame: new Rectangle(0, 0, source.width, source.height), label: url });
}

/** Gives up a picture's memory. Whatever still draws it draws nothing. */
function blankOut(source: TextureSource): void {
  blank ??= DOMAdapter.get().createCanvas(1, 1);
  source.unload();
  source.resource = blank;
  source.resize(1, 1);
}

function cutCells(whole: Texture, columns: number, rows: number): Texture[] {
  const width = whole.width / columns;
  const height = whole.height / rows;
  return Array.from({ length: columns * rows }, (_, i) =>
    cutTexture(whole, (i % columns) * width, Math.floor(i / columns) * height, width, height),
  );
}

/** All pictures and atlas frames that are loaded, by url. */
export class Textures {
  readonly followers = new Followers<TextureFollower>();
  /** Shown for pictures that are missing or not there yet. */
  placeholder = Texture.EMPTY;
  /** Takes each picture to the graphics memory as it arrives, or one frame would take all. The renderer sets it. */
  upload: (source: PictureSource) => unknown = () => {};
  readonly #textures = new Map<string, Texture>();
  readonly #atlases = new Map<string, Atlas>();
  /** What each loaded file keeps in the graphics memory. */
  readonly #sources = new Map<string, readonly TextureSource[]>();
  readonly #cells = new Map<string, Map<string, readonly Texture[]>>();

  /** The texture of an atlas frame ("common/btn_1.png") or a picture file ("res/icon/1.png"), when it is loaded. */
  find(url: string): Texture | undefined {
    const texture = this.#textures.get(url) ?? this.#textures.get(plainUrl(url));
    return texture?.destroyed ? undefined : texture;
  }

  atlas(url: string): Atlas | undefined {
    return this.#atlases.get(plainUrl(url));
  }

  /** The urls of an atlas's frames, in the order of the file. */
  frames(atlasUrl: string): readonly string[] | undefined {
    return this.atlas(atlasUrl)?.frames;
  }

  /** A loaded picture cut into equal cells, row by row; empty while it is not loaded. */
  cells(url: string, columns: number, rows = 1): readonly Texture[] {
    const whole = this.find(url);
    if (!whole) return [];
    const key = plainUrl(url);
    let cuts = this.#cells.get(key);
    if (!cuts) this.#cells.set(key, (cuts = new Map()));
    let cells = cuts.get(`${columns},${rows}`);
    if (!cells) cuts.set(`${columns},${rows}`, (cells = cutCells(whole, columns, rows)));
    return cells;
  }

  /** The loaded picture files, those of atlases too, with the bytes of graphics memory that they take. */
  get pictures(): readonly LoadedPicture[] {
    return [...this.#sources].flatMap(([url, sources]) =>
      sources.map(({ label, pixelWidth: width, pixelHeight: height }) => {
        return { url: label || url, width, height, bytes: width * height * 4 };
      }),
    );
  }

  /** Bytes of graphics memory that all of them take. */
  get memory(): number {
    return this.pictures.reduce((sum, { bytes }) => sum + bytes, 0);
  }

  /** Makes a picture known by its url, until it is released. Controls that wait for it show it. */
  add(url: string, texture: Texture): void {
    this.release(url);
    const key = plainUrl(url);
    texture.label = key;
    this.#sources.set(key, [texture.source]);
    this.#textures.set(key, texture);
    this.#tell([key]);
  }

  /** Makes an atlas known, with its frames in order and their trims. */
  addAtlas(atlas: Atlas, pages: readonly Texture[], frames: readonly { texture: Texture; trim: Trim }[]): void {
    this.release(atlas.url);
    this.#sources.set(
      atlas.url,
      pages.map(page => page.source),
    );
    this.#atlases.set(atlas.url, atlas);
    atlas.frames.forEach((url, i) => {
      const { texture, trim } = frames[i]!;
      texture.label = url;
      trims.set(texture, trim);
      this.#textures.set(url, texture);
    });
    this.#tell(atlas.frames);
  }

  /** Drops a picture file, or an atlas with its frames. What shows them falls back to the placeholder. */
  release(url: string): void {
    const key = plainUrl(url);
    const sources = this.#sources.get(key);
    if (!sources) return;
    const gone = this.#atlases.get(key)?.frames ?? [key];
    this.#sources.delete(key);
    this.#atlases.delete(key);
    const mine = gone.filter(one => sources.includes(this.#textures.get(one)?.source as TextureSource));
    for (const one of mine) this.#drop(one);
    for (const source of sources) blankOut(source);
    this.#tell(mine);
  }

  /** Forgets everything. */
  reset(): void {
    for (const url of [...this.#sources.keys()]) this.release(url);
    this.followers.clear();
    this.placeholder = Texture.EMPTY;
  }

  #drop(url: string): void {
    this.#textures.get(url)?.destroy();
    this.#textures.delete(url);
    for (const cells of this.#cells.get(url)?.values() ?? []) for (const cell of cells) cell.destroy();
    this.#cells.delete(url);
  }

  #tell(urls: readonly string[]): void {
    for (const url of urls) {
      for (const follower of this.followers.at(url)) attempt(() => follower.refresh());
    }
  }
}

export const textures = new Textures();
