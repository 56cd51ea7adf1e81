import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { FrameManager } from '#core/schedule/FrameManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { loader, stage } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';
import type { wqResManager } from './wqResManager';

/** A map, as far as the release of its pictures depends on it. */
export interface MapPictures {
  readonly resourceId: number | string;
  /** Above 0 it is made of tiles, which the player will probably see again. */
  readonly gridMap: number;
}

const REST_MS = 2000;

function keptFor(): number {
  if (GameGlobal.onMiniGame && GlobalFlags.isIOS) return 5000;
  return GameGlobal.onMiniGame || GameParams.onMobile ? 8000 : 20_000;
}

/** Releases the tiles of maps that the player has left: those of tiled maps later, and one in each frame. */
export class LeftMaps {
  /** How long a tile must have been unused, in ms. */
  MAPTIMEOUT_TIME = keptFor();
  /** Whether the map with this resource id is a tiled one whose tiles are kept. */
  isGridMap: (resourceId: string) => boolean = () => true;
  #leaving: string[] = [];
  #leftAt = 0;

  constructor(private readonly manager: wqResManager) {}

  /** Another fight's map is shown now. `inUse` has the resource ids of the layers that stay behind it. */
  start(previous?: MapPictures | null, current?: MapPictures | null, inUse: readonly number[] = []): void {
    const shown = String(current?.resourceId);
    for (const id of [...this.manager.tiles.mapDict.keys()]) {
      if (id !== shown && !inUse.includes(Number(id)) && !this.isGridMap(id)) this.#releaseMap(id);
    }
    const left = String(previous?.resourceId);
    if (previous && previous.gridMap > 0 && left !== shown) {
      TimerManager.setTimeout(this.#leave, this, REST_MS, null, true).push(left);
    }
  }

  stop(): void {
    this.#leaving = [];
    TimerManager.clearTimeout(this.#leave, this);
    TimerManager.clearTimeout(this.#begin, this);
    FrameManager.getInstance().removeFrameHandler(this.#releaseNext, this);
  }

  #releaseMap(id: string): void {
    for (const url of this.manager.tiles.mapDict.get(id) ?? []) this.manager.remove(url);
    this.manager.tiles.mapDict.delete(id);
    const minimap = `res/map/minimap/${id}.jpg`;
    loader.release(minimap);
    if (DebugLog.isOpenPanel) log('销毁', `销毁大小地图:${minimap}`);
  }

  #leave(id: string): void {
    const tiles = [...(this.manager.tiles.mapDict.get(id) ?? [])];
    const { pictures } = stage;
    if (tiles.some(url => pictures.has(url))) return;
    this.#leaving = tiles.filter(url => this.manager.loaded(url));
    for (const url of tiles) if (!this.#leaving.includes(url)) this.manager.remove(url);
    this.#leftAt = FrameManager.currentTimer;
    TimerManager.setTimeout(this.#begin, this, this.MAPTIMEOUT_TIME, null, true);
  }

  #begin(): void {
    FrameManager.getInstance().addFrameHandler(this.#releaseNext, this);
  }

  /** A tile that was used meanwhile belongs to a map that is shown again. */
  #releaseNext(): void {
    const url = this.#leaving.shift();
    if (url === undefined) this.stop();
    else if ((this.manager.hasResItem(url)?.lastUseTime ?? 0) <= this.#leftAt) this.manager.remove(url);
  }
}
