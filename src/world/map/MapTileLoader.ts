/*
 * Works out a tile's address from its layer and cell, queues the tile with the resource manager,
 * and draws the picture into whichever slot holds the tile by then.
 */
import { ResPath } from '#core/resources/ResPath';
import type { MapTile } from '#core/resources/TileQueue';
import { wqResManager } from '#core/resources/wqResManager';
import { textures } from '#engine';
import type { LayerPlan } from './layerPlans';
import type { TileSlot } from './TileSlot';

/** Gets one tile of a layer. */
export class MapTileLoader implements MapTile {
  readonly url: string;
  readonly mapId: number;
  readonly isMain: boolean;
  /** The slot that shows it, or waits for it. */
  tileBmp: TileSlot | undefined;

  constructor(
    { resId, res_suffix, isMainMap }: LayerPlan,
    readonly c: number,
    readonly r: number,
  ) {
    // Cells count from 0 but file names from 1, row first: column 0, row 2 of resId 7 gives
    // "7/7_r3_c1" and the suffix.
    this.url = `${ResPath.Map_URL}${resId}/${resId}_r${r + 1}_c${c + 1}${res_suffix}`;
    this.mapId = resId;
    this.isMain = isMainMap;
  }

  get isPreload(): boolean {
    // Read afresh each time, so it changes as soon as a slot takes or drops the tile.
    return !this.tileBmp;
  }

  load(): void {
    wqResManager.instance.setMapImg(this);
  }

  /** Its map has gone. */
  leave(): void {
    wqResManager.instance.removeEnd(this.url, this.setBmp, this);
  }

  setBmp(): void {
    this.tileBmp?.draw(textures.find(this.url));
  }
}
