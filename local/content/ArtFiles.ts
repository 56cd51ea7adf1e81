import { type Atlas, atlas, type FrameRequest, movie, picture, sharedPictures, skeleton } from '../art';
import { currentLayoutPictures } from '../source';

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/') + 1);
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1).replace(/\.\w+$/, '');

/** Atlases of controls, by the address of their description. All other descriptions are frame animations. */
const ATLAS = /^(res\/ui\/|login\/res\/|res\/icon\/).+\.json$/;

/** Pictures, atlases, animations and skeletons, drawn when they are asked for. */
export class ArtFiles {
  /** What came with a description: atlas pages and the like. */
  readonly #pages = new Map<string, Uint8Array>();

  /** `named` are the pictures that only code or data name. */
  constructor(private readonly named: readonly FrameRequest[]) {}

  find(path: string): Promise<Uint8Array> | Uint8Array | undefined {
    if (this.#pages.has(path)) return this.#pages.get(path);
    if (path.endsWith('.skel')) return this.#skeleton(path);
    if (path.endsWith('.atlas')) return this.#skeletonAtlas(path);
    if (path.endsWith('.json')) return this.#description(path);
    return /\.(png|jpg|webp)$/.test(path) ? this.#picture(path) : undefined;
  }

  /** It may be asked for before the skeleton that it belongs to. */
  #skeletonAtlas(path: string): Uint8Array | undefined {
    this.#skeleton(path.replace(/atlas$/, 'skel'));
    return this.#pages.get(path);
  }

  #skeleton(path: string): Uint8Array {
    const drawn = skeleton(path);
    const stem = path.slice(0, -'.skel'.length);
    this.#pages.set(`${stem}.atlas`, Buffer.from(drawn.atlas));
    this.#pages.set(`${stem}.png`, drawn.page);
    return Buffer.from(drawn.skeleton);
  }

  async #description(path: string): Promise<Uint8Array> {
    const drawn = await (ATLAS.test(path) ? this.#atlas(path) : movie(path));
    const names: string[] = JSON.parse(drawn.description).meta.image.split(',');
    for (const [i, name] of names.entries()) this.#pages.set(folderOf(path) + name, drawn.pages[i]!);
    return Buffer.from(drawn.description);
  }

  /** What all windows share comes first, then what features name, then what layouts show: the first request counts. */
  async #atlas(path: string): Promise<Atlas> {
    const name = nameOf(path);
    const prefix = `${name}/`;
    const own = [...this.named, ...(await currentLayoutPictures())].filter(one => one.name.startsWith(prefix));
    return atlas(name, [...sharedPictures(name), ...own.map(one => ({ ...one, name: one.name.slice(prefix.length) }))]);
  }

  async #picture(path: string): Promise<Uint8Array> {
    const known = this.named.find(one => one.name === path);
    return picture(path, known ?? (await currentLayoutPictures()).find(one => one.name === path));
  }
}
