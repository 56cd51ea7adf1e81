import { later } from '#engine';
import type { LoadItem } from './LoadItem';
import { LoadPriority } from './LoadPriority';
import type { wqResManager } from './wqResManager';

/** What asks for one tile of a map's picture. */
export interface MapTile {
  readonly url: string;
  /** The resource id of its map. */
  readonly mapId: number | string;
  readonly c: number;
  readonly r: number;
  /** It belongs to the main scene's map. */
  readonly isMain: boolean;
  /** It is not seen yet. */
  readonly isPreload: boolean;
  setBmp(item: LoadItem<'image'>): void;
}

/** The main scene's map, as far as the order of its tiles depends on it. */
export interface TiledView {
  readonly mapVO: { readonly tileWidth: number } | null | undefined;
  readonly screenposx: number;
  readonly screenposy: number;
  readonly offScreenWidth: number;
  readonly offScreenHeight: number;
}

interface Span {
  readonly first: number;
  /** Not included. */
  readonly end: number;
  readonly middle: number;
}

/** Tiles farther from the middle wait until they are asked for again. */
const FARTHEST = 12;

function spanOf(position: number, length: number, tile: number): Span {
  const first = Math.floor(position / tile);
  const count = Math.ceil(length / tile);
  return { first, end: first + count, middle: first + Math.floor(count / 2) };
}

const within = (place: number, { first, end }: Span) => place >= first && place < end;

/** How far round its ring a tile stands, clockwise from the upper left corner. */
function turn(x: number, y: number, ring: number): number {
  if (y === -ring) return ring + x;
  if (x === ring) return 3 * ring + y;
  if (y === ring) return 5 * ring - x;
  return 7 * ring - y;
}

/** Asks for map tiles from the middle of the view outwards, and knows which tiles belong to which map. */
export class TileQueue {
  /** The urls of the tiles that were asked for, by their map's resource id. */
  readonly mapDict = new Map<string, Set<string>>();
  /** The main scene's map; without one, tiles load as they are asked for. */
  view: TiledView | null = null;
  #waiting = new Set<MapTile>();
  /** How many tiles of this round have gone to each priority. They go before those that were asked for earlier. */
  readonly #places = new Map<number, number>();

  constructor(private readonly manager: wqResManager) {}

  setMapImg(tile: MapTile): void {
    const item = this.manager.loaded<'image'>(tile.url);
    if (item) {
      tile.setBmp(item);
      return;
    }
    if (tile.isMain) this.#waiting.add(tile);
    else this.#ask(tile, LoadPriority.OTHER_MAP);
    later.add(this, this.#endRound);
  }

  #endRound(): void {
    const tiles = this.#waiting;
    this.#waiting = new Set();
    for (const [tile, priority] of this.#ordered([...tiles])) this.#ask(tile, priority);
    this.#places.clear();
  }

  #ordered(tiles: readonly MapTile[]): [tile: MapTile, priority: number][] {
    const { view } = this;
    if (!view?.mapVO) return tiles.map(tile => [tile, LoadPriority.NEAR_MAP]);
    const columns = spanOf(view.screenposx, view.offScreenWidth, view.mapVO.tileWidth);
    const rows = spanOf(view.screenposy, view.offScreenHeight, view.mapVO.tileWidth);
    const priorityOf = ({ isPreload, c, r }: MapTile) => {
      if (isPreload) return LoadPriority.LIVETHING_MOVIE;
      return within(c, columns) && within(r, rows) ? LoadPriority.NEAR_MAP : LoadPriority.OTHER_MAP;
    };
    return tiles
      .map(tile => {
        const x = tile.c - columns.middle;
        const y = tile.r - rows.middle;
        const ring = Math.max(Math.abs(x), Math.abs(y));
        return { tile, ring, turn: turn(x, y, ring) };
      })
      .filter(({ ring }) => ring <= FARTHEST)
      .sort((a, b) => a.ring - b.ring || a.turn - b.turn)
      .map(({ tile }) => [tile, priorityOf(tile)]);
  }

  #ask(tile: MapTile, priority: number): void {
    const place = this.#places.get(priority) ?? 0;
    this.#places.set(priority, place + 1);
    const id = String(tile.mapId);
    let urls = this.mapDict.get(id);
    if (!urls) this.mapDict.set(id, (urls = new Set()));
    urls.add(tile.url);
    this.manager.add(tile.url, 'image', priority, tile.setBmp, tile, null, place);
  }
}
