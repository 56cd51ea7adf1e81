import { DebugAlert } from '#core/DebugAlert';
import { catalogText } from '#core/globals';
import { ResPath } from '#core/resources/ResPath';
import { FrameManager } from '#core/schedule/FrameManager';
import type { ByteBuffer } from '#engine';
import { SceneConst } from '#tables/SceneConst';
import { MapManager } from './MapManager';
import { MapVO } from './MapVO';

const RECENT_MAPS = 2;
/** The sizes of a file's parts in bytes: its type, what stands between that and the runs, and a run. */
const [TYPE, HEAD, RUN] = [2, 13, 3];

/** The values of the runs, row after row. What a damaged file lacks is blocked. */
function readCells(block: ByteBuffer, count: number): Int8Array {
  const values = new Int8Array(count);
  const runs = Math.ceil(block.readInt32() / 2);
  for (let run = 0, filled = 0; run < runs && block.left >= RUN; run++) {
    const value = block.readInt8();
    const end = filled + Math.max(block.readInt16(), 0);
    values.fill(value, filled, end);
    filled = end;
  }
  return values;
}

/** Decodes block files, and keeps the maps that were used last. */
export class MapoLoader {
  readonly #decoded = new Map<string, MapVO>();
  /** The newest first. */
  #recent: MapVO[] = [];

  /** Calls back before it returns. */
  quickLoad(resourceId: number, handler: (map: MapVO | undefined) => void): void {
    handler(this.getMapVO(resourceId));
  }

  /** None without a block file. One that holds no cells gives a map without a mask. */
  getMapVO(resourceId: number): MapVO | undefined {
    const url = ResPath.Mapo_Url + resourceId;
    const kept = this.#decoded.get(url);
    const map = kept?.blockMask ? kept : this.#decode(resourceId, url);
    if (map) this.#use(map);
    return map;
  }

  /** Reads what follows the type. A last column or row that the picture does not cover is dropped. */
  fillVO4(block: ByteBuffer, map: MapVO): void {
    if (block.left < HEAD) return;
    const size = () => Math.max(block.readInt16(), 0);
    const [width, height, cols, rows] = [size(), size(), size(), size()];
    map.tileWidth = block.readInt8() ? 512 : 256;
    const covered = { cols: Math.floor(width / SceneConst.GridW), rows: Math.floor(height / SceneConst.GridH) };
    const fits = covered.cols >= cols - 1 && covered.rows >= rows - 1;
    if (!fits) DebugAlert.alert_message(catalogText(3174));
    map.cols = fits ? Math.min(cols, covered.cols) : cols;
    map.rows = fits ? Math.min(rows, covered.rows) : rows;
    const values = readCells(block, cols * rows);
    map.blockMask = Array.from({ length: map.rows }, (_, row) =>
      Array.from(values.subarray(row * cols, row * cols + map.cols), value => value || undefined),
    );
  }

  #decode(resourceId: number, url: string): MapVO | undefined {
    const block = MapManager.getInstance().getBinSource(url);
    if (!block) return undefined;
    block.position = 0;
    const map = new MapVO(resourceId, url);
    if (block.left >= TYPE) map.mapType = block.readInt16();
    if (map.mapType === MapVO.WITH_CELLS) this.fillVO4(block, map);
    this.#decoded.set(url, map);
    return map;
  }

  #use(map: MapVO): void {
    map.lastUseTime = FrameManager.currentTimer;
    this.#recent = [map, ...this.#recent.filter(({ url }) => url !== map.url)];
    for (const old of this.#recent.splice(RECENT_MAPS)) {
      if (MapManager.getInstance().getMapModeByResId(old.resId)?.gridMap === 1) continue;
      this.#decoded.delete(old.url);
      old.dispose();
    }
  }
}
