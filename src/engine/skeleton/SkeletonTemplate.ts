import { Dispatcher } from '../events/Dispatcher';
import { loader, type Resources } from '../loading/index';
import { frames } from '../time/frames';
import { leavePage, takePage } from './pages';
import { readAtlas, readSkeleton } from './readSkeleton';
import type { SkeletonModel } from './SkeletonModel';

function missing(url: string): never {
  throw new Error(`${url} cannot be loaded`);
}

/** The template keeps what it makes of a file, so the loader need not keep the file. */
async function takeData<K extends 'binary' | 'text'>(url: string, kind: K, priority?: number): Promise<Resources[K]> {
  const data = await loader.request(url, kind, priority);
  loader.release(url);
  return data ?? missing(url);
}

/** The files of a skeleton, loaded once for all skeletons made from it. Raises "loaded", or "error" with the reason. */
export class SkeletonTemplate extends Dispatcher {
  /** The address of the skeleton file. */
  url = '';
  /** All that are made from it and not yet destroyed. */
  readonly skeletons = new Set<object>();
  #model: SkeletonModel | null = null;
  #pages: readonly string[] = [];
  /** Tells the present load from one that was given up. */
  #load: object | null = null;

  /** Null until everything is loaded. */
  get model(): SkeletonModel | null {
    return this.#model;
  }

  /** Loads a skeleton file, ".skel" unless the address says otherwise, with the atlas and the pages beside it. */
  load(url: string, priority?: number): void {
    this.#drop();
    this.url = /\.[^/]*$/.test(url) ? url : `${url}.skel`;
    const load = (this.#load = {});
    this.#read(load, priority).then(
      model => this.#finish(load, model),
      fault => this.#fail(load, fault),
    );
  }

  /** Skeletons that are still made from it show nothing any more. */
  destroy(): void {
    this.#drop();
    this.offAll();
  }

  async #read(load: object, priority?: number): Promise<SkeletonModel | null> {
    const atlasUrl = this.url.replace(/\.[^./]*$/, '.atlas');
    const folder = this.url.slice(0, this.url.lastIndexOf('/') + 1);
    const [bytes, text] = await Promise.all([
      takeData(this.url, 'binary', priority),
      takeData(atlasUrl, 'text', priority),
    ]);
    if (load !== this.#load) return null;
    const atlas = readAtlas(text);
    this.#pages = atlas.pages.map(page => folder + page.name);
    const pages = await Promise.all(this.#pages.map((url, i) => takePage(url, atlas.pages[i]!.pma, priority)));
    await frames.giveWay();
    if (load !== this.#load) return null;
    return readSkeleton(
      bytes,
      atlas,
      pages.map((page, i) => page ?? missing(this.#pages[i]!)),
    );
  }

  #finish(load: object, model: SkeletonModel | null): void {
    if (load !== this.#load) return;
    this.#model = model;
    this.raise('loaded');
  }

  #fail(load: object, fault: unknown): void {
    if (load !== this.#load) return;
    this.#drop();
    this.raise('error', fault);
  }

  #drop(): void {
    for (const page of this.#pages) leavePage(page);
    this.#pages = [];
    this.#model = null;
    this.#load = null;
  }
}
