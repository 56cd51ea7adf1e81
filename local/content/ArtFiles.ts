import {
  type Artwork,
  type Atlas,
  atlas,
  type Body,
  type FrameRequest,
  idOf,
  movie,
  picture,
  sharedPictures,
  skeleton,
} from '../art';
import { doubtAbout } from '../art/doubts';
import { currentLayoutPictures } from '../source';

const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/') + 1);

/** Atlases of controls, by the address of their description. All other descriptions are frame animations. */
const ATLAS = /^(res\/ui\/|login\/res\/|res\/icon\/).+\.json$/;

/** What features have named for an address: by the address itself, else by a pattern with "*". */
function makerFor<Maker>(path: string, named: readonly (Record<string, Maker> | undefined)[]): Maker | undefined {
  const all: Record<string, Maker> = Object.assign({}, ...named);
  const fits = (pattern: string) => new RegExp(`^${pattern.replaceAll('.', '\\.').replaceAll('*', '.*')}$`).test(path);
  return all[path] ?? Object.entries(all).find(([pattern]) => fits(pattern))?.[1];
}

/** Pictures, atlases, animations and skeletons, drawn when they are asked for. */
export class ArtFiles {
  /** What came with a description: atlas pages and the like. */
  readonly #pages = new Map<string, Uint8Array>();

  constructor(private readonly features: readonly Artwork[]) {}

  find(path: string): Promise<Uint8Array> | Uint8Array | undefined {
    if (this.#pages.has(path)) return this.#pages.get(path);
    if (path.endsWith('.skel')) return this.#skeleton(path);
    if (path.endsWith('.atlas')) return this.#skeletonAtlas(path);
    if (path.endsWith('.json')) return this.#description(path);
    return /\.(png|jpg|webp)$/.test(path) ? this.#picture(path) : undefined;
  }

  /** What had to be made up for a skin, if anything. */
  async doubtAbout(skin: string): Promise<string | undefined> {
    const folder = folderOf(skin);
    if (sharedPictures(folder.slice(0, -1)).some(({ name }) => folder + name === skin)) return undefined;
    const [request] = await this.#requests(name => name === skin);
    return doubtAbout(request ?? { name: skin });
  }

  /** It may be asked for before the skeleton that it belongs to. */
  async #skeletonAtlas(path: string): Promise<Uint8Array> {
    await this.#skeleton(path.replace(/atlas$/, 'skel'));
    return this.#pages.get(path)!;
  }

  async #skeleton(path: string): Promise<Uint8Array> {
    const named = this.features.map(({ skeletons }) => skeletons);
    const drawn = await skeleton(path, makerFor(path, named), this.#bodyIn(path));
    const stem = path.slice(0, -'.skel'.length);
    this.#pages.set(`${stem}.atlas`, Buffer.from(drawn.atlas));
    this.#pages.set(`${stem}.png`, drawn.page);
    return Buffer.from(drawn.skeleton);
  }

  async #description(path: string): Promise<Uint8Array> {
    const named = this.features.map(({ movies }) => movies);
    const own = makerFor(path, named);
    const drawn = await (ATLAS.test(path) && !own ? this.#atlas(path) : movie(path, own));
    const names: string[] = JSON.parse(drawn.description).meta.image.split(',');
    for (const [i, name] of names.entries()) this.#pages.set(folderOf(path) + name, drawn.pages[i]!);
    return Buffer.from(drawn.description);
  }

  /** What all windows share comes first, then what features name, then what layouts show: the first request counts. */
  async #atlas(path: string): Promise<Atlas> {
    const name = idOf(path);
    const prefix = `${name}/`;
    const own = await this.#requests(skin => skin.startsWith(prefix));
    return atlas(name, [...sharedPictures(name), ...own.map(one => ({ ...one, name: one.name.slice(prefix.length) }))]);
  }

  async #picture(path: string): Promise<Uint8Array> {
    const [request] = await this.#requests(name => name === path);
    return picture(path, { body: this.#bodyIn(path), ...request, name: path });
  }

  /** The body whose number a file bears. */
  #bodyIn(path: string): Body | undefined {
    const id = Number(/\d{5,}/.exec(idOf(path))?.[0]);
    return this.features.find(({ bodies }) => bodies?.[id])?.bodies?.[id];
  }

  /** What features name, then what layouts show. Emblems, backdrops and own paintings take their layout's size. */
  async #requests(isWanted: (name: string) => boolean): Promise<FrameRequest[]> {
    const named = this.features.flatMap(({ pictures = [] }) => pictures).filter(({ name }) => isWanted(name));
    const shown = (await currentLayoutPictures()).filter(({ name }) => isWanted(name));
    const fitted = (one: FrameRequest) =>
      one.shape || one.place || one.paint ? { ...shown.find(({ name }) => name === one.name), ...one } : one;
    return [...named.map(fitted), ...shown];
  }
}
