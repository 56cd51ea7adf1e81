import { Dispatcher } from '../events/Dispatcher';
import { attempt } from '../events/faults';
import { content, plainUrl } from './content';
import { LostFiles } from './LostFiles';
import { makeResource, type ResourceKind, type Resources, shareReports } from './resources';
import { textures } from './textures';

export interface LoadOptions<R> {
  /** Smaller numbers load first. */
  priority?: number;
  /** Called after a failure too, then without a resource. */
  complete?: (resource?: R) => void;
  /** Takes the share that has arrived, 0 to 1. */
  progress?: (share: number) => void;
  /** Called in place of "complete" when somebody gives the load up. */
  cancelled?: () => void;
}

type Options = LoadOptions<never>;

interface Load {
  readonly name: string;
  readonly url: string;
  readonly kind: ResourceKind;
  readonly callers: Options[];
  readonly control: AbortController;
  priority: number;
  begun: boolean;
}

const LOADS_AT_ONCE = 8;
const PRIORITY = 1;

function finish(options: Options, resource: unknown): void {
  attempt(() => options.complete?.(resource as never));
}

/**
 * Loads files and keeps what they became, by url.
 *
 * A failed load raises "error" with the url, the reason and whether it is the first failure in a row, and is complete
 * all the same. When a lost file has rested, "again" is raised with its url: whoever still needs it may ask for it.
 */
export class Loader extends Dispatcher {
  /** How many loads run at once. */
  limit = LOADS_AT_ONCE;
  /** Whatever is asked for at each showing waits for files that rest. */
  readonly lost = new LostFiles(url => this.#askAgain(url));
  /** Every load that is asked for, by kind and url. */
  readonly #loads = new Map<string, Load>();
  /** Those that have not begun, the most urgent first. */
  #waiting: Load[] = [];
  #running = 0;
  /** What files became that are neither pictures nor atlases. */
  readonly #data = new Map<string, { kind: ResourceKind; resource: unknown }>();
  /** Pictures that only controls asked for. */
  readonly #worn = new Set<string>();

  get running(): number {
    return this.#running;
  }

  /** What stands in front of relative addresses; ends in "/". */
  get root(): string {
    return content.root;
  }
  set root(value: string) {
    content.root = value;
  }

  /** Turns a url into what is requested, for instance with a version behind. */
  get address(): (url: string) => string {
    return content.address;
  }
  set address(value: (url: string) => string) {
    content.address = value;
  }

  load<K extends ResourceKind>(url: string, kind: K, options: LoadOptions<Resources[K]> = {}): void {
    this.#worn.delete(plainUrl(url));
    this.#load(plainUrl(url), kind, options);
  }

  /** Loads several files. It is complete when all are in or have failed; a failed one leaves its place empty. */
  loadAll<K extends ResourceKind>(
    urls: readonly string[],
    kind: K,
    { priority, complete, progress }: LoadOptions<(Resources[K] | undefined)[]> = {},
  ): void {
    const reports = shareReports(urls.length, share => progress?.(share));
    const loads = urls.map(
      (url, i) =>
        new Promise<Resources[K] | undefined>(resolve =>
          this.load(url, kind, {
            priority,
            complete: resolve,
            progress: reports[i],
            cancelled: () => resolve(undefined),
          }),
        ),
    );
    void Promise.all(loads).then(resources => attempt(() => complete?.(resources)));
  }

  /** The same as a promise. A failure gives undefined. */
  request<K extends ResourceKind>(url: string, kind: K, priority?: number): Promise<Resources[K] | undefined> {
    return new Promise(resolve =>
      this.load(url, kind, { priority, complete: resolve, cancelled: () => resolve(undefined) }),
    );
  }

  /** Loads a picture that a control wears. It may go when no control wears it any more. */
  loadForSkin(url: string): void {
    const key = plainUrl(url);
    if (this.lost.rests(key)) return;
    if (!this.#loads.has(`image ${key}`)) this.#worn.add(key);
    this.#load(key, 'image', {});
  }

  /** What a loaded file became. */
  held<K extends ResourceKind>(url: string, kind: K): Resources[K] | undefined {
    const key = plainUrl(url);
    if (kind === 'image') return textures.find(key) as Resources[K] | undefined;
    if (kind === 'atlas') return textures.atlas(key) as Resources[K] | undefined;
    const data = this.#data.get(key);
    return data?.kind === kind ? (data.resource as Resources[K]) : undefined;
  }

  /** Gives up a load. It is neither complete nor an error. */
  cancel(url: string): void {
    const key = plainUrl(url);
    const given = [...this.#loads.values()].filter(load => load.url === key);
    for (const load of given) this.#end(load);
    for (const { callers } of given) for (const { cancelled } of callers) attempt(() => cancelled?.());
    this.#startNext();
  }

  /** Drops what a file became: its textures too, when it is a picture or an atlas. */
  release(url: string): void {
    const key = plainUrl(url);
    this.#data.delete(key);
    this.#worn.delete(key);
    textures.release(key);
  }

  /** Drops the pictures that controls have asked for and no control wears any more. */
  releaseUnused(): void {
    for (const url of this.#worn) if (!textures.followers.has(url)) this.release(url);
  }

  /** Gives up all loads and forgets everything. */
  reset(): void {
    for (const load of this.#loads.values()) this.#end(load);
    this.#data.clear();
    this.#worn.clear();
    this.lost.clear();
    this.offAll();
    this.limit = LOADS_AT_ONCE;
    content.root = '';
    content.address = url => url;
  }

  #load(url: string, kind: ResourceKind, options: Options): void {
    const held = this.held(url, kind);
    if (held !== undefined) {
      queueMicrotask(() => finish(options, held));
      return;
    }
    const { priority = PRIORITY } = options;
    const name = `${kind} ${url}`;
    const known = this.#loads.get(name);
    const load = known ?? { name, url, kind, callers: [], control: new AbortController(), priority, begun: false };
    load.callers.push(options);
    if (load.begun || (known && known.priority <= priority)) return;
    this.#loads.set(name, load);
    load.priority = priority;
    this.#queue(load);
    this.#startNext();
  }

  #queue(load: Load): void {
    this.#waiting = this.#waiting.filter(other => other !== load);
    const place = this.#waiting.findIndex(other => other.priority > load.priority);
    this.#waiting.splice(place < 0 ? this.#waiting.length : place, 0, load);
  }

  #startNext(): void {
    while (this.#running < this.limit && this.#waiting.length) void this.#run(this.#waiting.shift()!);
  }

  async #run(load: Load): Promise<void> {
    const { url, kind, callers, control } = load;
    load.begun = true;
    this.#running++;
    let resource: unknown;
    let fault: unknown;
    try {
      resource = await makeResource(kind, {
        url,
        signal: control.signal,
        report: share => {
          for (const { progress } of callers) attempt(() => progress?.(share));
        },
      });
    } catch (thrown) {
      fault = thrown;
    }
    if (control.signal.aborted) return;
    this.#end(load);
    if (fault === undefined) {
      if (kind !== 'image' && kind !== 'atlas') this.#data.set(url, { kind, resource });
      this.lost.delete(url);
    } else {
      const isFirst = this.lost.add(url);
      this.raise('error', url, fault, isFirst);
    }
    for (const options of callers) finish(options, resource);
    this.#startNext();
  }

  /** Nobody but the loader knows which pictures are worn. */
  #askAgain(url: string): void {
    if (textures.followers.has(url) && !textures.find(url)) this.loadForSkin(url);
    this.raise('again', url);
  }

  #end(load: Load): void {
    this.#loads.delete(load.name);
    if (load.begun) this.#running--;
    else this.#waiting = this.#waiting.filter(other => other !== load);
    load.control.abort();
  }
}

export const loader = new Loader();
