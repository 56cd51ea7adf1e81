import { Texture } from 'pixi.js';
import { LoaderEvent } from '#core/resources/LoaderEvent';
import { wqResManager } from '#core/resources/wqResManager';
import { BaseMap, type LayerHost } from './BaseMap';
import type { LayerPlan } from './layerPlans';
import { MapTileLoader } from './MapTileLoader';
import { TileSlot } from './TileSlot';
import { TileSpan } from './TileSpan';

/** On maps beyond one of these sizes, tiles are let go from so many columns or rows off the window's middle. */
export interface FarRule {
  readonly width: number;
  readonly height: number;
  readonly cols: number;
  readonly rows: number;
}

type Place = readonly [col: number, row: number];

const crossed = (cols: readonly number[], rows: readonly number[]) =>
  cols.flatMap(col => rows.map((row): Place => [col, row]));

/**
 * A picture in tiles, of which only a window round the view is drawn. Slots that the view leaves take the tiles that it
 * comes to, and those just beyond are loaded ahead. The window of any but the main layer holds all its tiles.
 */
export class TileMap extends BaseMap {
  static override readonly classType: string = 'com.scene.sceneElement.map.TileMap';

  protected readonly farRule: FarRule = { width: 2500, height: 4000, cols: 3, rows: 4 };
  protected readonly slotClass: typeof TileSlot = TileSlot;

  /** Lies under the tiles, for as long as they are missing. */
  readonly #mosaic = this.graphics.texture(Texture.EMPTY);
  /** Both by column and row, a slot by their remainders. */
  readonly #tiles = new Map<string, MapTileLoader>();
  readonly #slots = new Map<string, TileSlot>();
  /** None while it waits to be built. */
  #window?: { readonly cols: TileSpan; readonly rows: TileSpan };

  constructor(host: LayerHost, plan: LayerPlan) {
    super(host, plan);
    wqResManager.instance.on(LoaderEvent.ALL_COMPLETE, this, this.checkAndSetBmp);
  }

  get #tileSize(): number {
    return this.host.mapVO?.tileWidth ?? 256;
  }

  /** Stretches a small picture of the whole map under the tiles. */
  setMosaic(texture: Texture | undefined): void {
    this.#mosaic.texture = texture ?? Texture.EMPTY;
    this.#mosaic.setSize(this.pixWidth, this.pixHeight);
  }

  override initRender(x: number, y: number): void {
    if (this.#window) return;
    const { isMainMap } = this.plan;
    const cols = new TileSpan(this.#tileSize, this.pixWidth, isMainMap ? this.host.sceneWidth : this.pixWidth);
    const rows = new TileSpan(this.#tileSize, this.pixHeight, isMainMap ? this.host.sceneHeight : this.pixHeight);
    cols.startAt(x);
    rows.startAt(y);
    this.#window = { cols, rows };
    if (this.host.mutiLayer) this.place(x, y);
    this.#dropSlots();
    this.checkAndSetBmp();
    this.preLoadMap([-1, 1], [-1, 1]);
  }

  /** A view that has jumped gets a new window. */
  override renderUpdate(x: number, y: number): void {
    if (this.host.mutiLayer) this.place(x, y);
    if (!this.#window) return;
    const { cols, rows } = this.#window;
    const [across, down] = [cols.lag(x), rows.lag(y)];
    if (Math.abs(across) > 1 || Math.abs(down) > 1) this.resetMap();
    else if (across || down) {
      cols.begin += across;
      rows.begin += down;
      this.checkAndSetBmp();
      this.preLoadMap([across], [down]);
    }
  }

  override resetMap(): void {
    this.#window = undefined;
  }

  /** Gives every slot its tile, and asks again for those that are missing. */
  checkAndSetBmp(): void {
    if (!this.#window) return;
    const { cols, rows } = this.#window;
    for (const [col, row] of crossed(cols.inside, rows.inside)) {
      const key = `${col % cols.size},${row % rows.size}`;
      const slot = this.#slots.get(key) ?? new this.slotClass(this);
      this.#slots.set(key, slot);
      slot.show(this.#tileAt([col, row]), this.#tileSize);
    }
  }

  /** Its tiles stay loaded, for a return to the map. */
  override dispose(): void {
    wqResManager.instance.off(LoaderEvent.ALL_COMPLETE, this, this.checkAndSetBmp);
    this.resetMap();
    this.#dropSlots();
    for (const tile of this.#tiles.values()) tile.leave();
    this.#tiles.clear();
    super.dispose();
  }

  /** Asks for the tiles beside the window on some sides, and lets far ones go. */
  protected preLoadMap(across: readonly number[], down: readonly number[]): void {
    const { cols, rows } = this.#window!;
    const next = [
      ...down.flatMap(side => crossed(cols.around, rows.beside(side))),
      ...across.flatMap(side => crossed(cols.beside(side), down.some(Boolean) ? rows.inside : rows.around)),
    ];
    for (const place of next) if (!this.#isFar(place)) this.#tileAt(place).load();
    for (const [key, tile] of this.#tiles) {
      if (tile.tileBmp || !this.#isFar([tile.c, tile.r])) continue;
      wqResManager.instance.remove(tile.url);
      this.#tiles.delete(key);
    }
  }

  #isFar([col, row]: Place): boolean {
    const { farRule, host } = this;
    const { cols, rows } = this.#window!;
    if (host.pixWidth <= farRule.width && host.pixHeight <= farRule.height) return false;
    return Math.abs(col - cols.middle) >= farRule.cols || Math.abs(row - rows.middle) >= farRule.rows;
  }

  #tileAt(place: Place): MapTileLoader {
    const tile = this.#tiles.get(`${place}`) ?? new MapTileLoader(this.plan, ...place);
    this.#tiles.set(`${place}`, tile);
    return tile;
  }

  #dropSlots(): void {
    for (const slot of this.#slots.values()) slot.dispose();
    this.#slots.clear();
  }
}
