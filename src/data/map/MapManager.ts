import { notice1 } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { ResPath } from '#core/resources/ResPath';
import { indexBy, numberOf, type TableRow } from '#core/resources/rows';
import { wqResManager } from '#core/resources/wqResManager';
import { refuseSecond, single } from '#core/Singleton';
import { ByteBuffer, loader } from '#engine';
import { enterRefusal } from './enterRules';
import { MapMode } from './MapMode';

const BUNDLE_MARK = 67;
const INT32 = 4;

/** The named files of a bundle, up to where it is damaged. Returns true when it is not. */
function* filesOf(bundle: ByteBuffer): Generator<[name: string, file: ByteBuffer], true | undefined> {
  if (bundle.left <= INT32 || bundle.readInt8() !== BUNDLE_MARK) return;
  for (let left = bundle.readInt32(); left > 0; left--) {
    const length = bundle.left && bundle.readInt8();
    if (length < 1 || bundle.left < length + INT32) return;
    const name = bundle.readText(length);
    const size = bundle.readInt32();
    const isCut = size > bundle.left;
    if (size > 0 && bundle.left) yield [name, bundle.readSlice(Math.min(size, bundle.left))];
    if (isCut) return;
  }
  return true;
}

/** Of rows that share a key, the upper one counts. */
const firstRowsBy = (table: string, column: string) =>
  indexBy(ConfigManager.getJsonList<TableRow>(table).reverse(), column);

/** Knows all maps: their settings, their block files, and who may enter them. */
export class MapManager {
  static getInstance(): MapManager {
    return single(MapManager);
  }

  /** Whether a map is drawn in layers. */
  static isSuperMapDic(mode: MapMode | undefined): boolean {
    return !!mode && MapManager.getInstance().superMapDic.has(mode.id);
  }

  mapDic: ReadonlyMap<number, TableRow> = new Map();
  superMapDic: ReadonlyMap<number, TableRow> = new Map();
  npcMapDic: ReadonlyMap<number, TableRow> = new Map();
  readonly #blocks = new Map<string, ByteBuffer>();
  readonly #modes = new Map<number, MapMode>();

  constructor() {
    refuseSecond(MapManager, '请采用单例模式创建实例!');
  }

  /** Whether a file is a bundle with all that it announces. */
  static isBundle(file: unknown): boolean {
    const files = filesOf(new ByteBuffer(file as Uint8Array<ArrayBuffer>));
    let step = files.next();
    while (!step.done) step = files.next();
    return !!step.value;
  }

  /** Splits the bundle of all block files. */
  resolveMapBiz(bundle = loader.held(ResPath.MAP_BIN, 'binary')): void {
    for (const [name, file] of filesOf(new ByteBuffer(bundle))) this.#blocks.set(ResPath.Mapo_Url + name, file);
  }

  resolveMapJson(): void {
    this.mapDic = firstRowsBy(ConfigManager.MAP_XML, 'id');
    this.superMapDic = firstRowsBy(ConfigManager.MANY_MAP, 'id');
    this.npcMapDic = firstRowsBy(ConfigManager.npcList, 'show');
    wqResManager.instance.leftMaps.isGridMap = id => this.getMapModeByResId(Number(id))?.gridMap === 1;
  }

  getBinSource(path: string): ByteBuffer | undefined {
    return this.#blocks.get(path);
  }

  onGetNpcMapVO(show: number): TableRow | undefined {
    return this.npcMapDic.get(show);
  }

  getMapMode(id: number): MapMode | undefined {
    const row = this.mapDic.get(id);
    if (!row) {
      if (id) console.warn(`不存在的地图${id}`);
      return undefined;
    }
    const mode = this.#modes.get(id) ?? new MapMode(row, this.superMapDic.get(id));
    this.#modes.set(id, mode);
    mode.init();
    return mode;
  }

  /** Of the maps that share these pictures, the one with the lowest id. */
  getMapModeByResId(resourceId: number): MapMode | undefined {
    const ids = [...this.mapDic].filter(([, row]) => numberOf(row['resourceId']) === resourceId).map(([id]) => id);
    return ids.length ? this.getMapMode(Math.min(...ids)) : undefined;
  }

  isCanEnter(mode: MapMode | undefined, withNotice = false): boolean {
    if (!mode) return false;
    const refusal = enterRefusal(mode);
    if (withNotice && refusal) notice1(refusal);
    return refusal === undefined;
  }

  isEnterAndConditionTip(mode: MapMode | undefined): boolean {
    return this.isCanEnter(mode, true);
  }
}
