/*
 * Builds a small running world for tests. startMaps starts the core and the data, makes the
 * fetchers answer from memory and opens both maps; put then places things on one of them.
 * startMaps has to come first, because put enters its record in the sceneVO that startMaps gives
 * to the map.
 */
import { startCore } from '#core/headless';
import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import { ConfigManager } from '#core/resources/ConfigManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import { MapVO } from '#data/map/MapVO';
import { ClothHeightConfig } from '#data/roles/ClothHeightConfig';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { startGameData } from '#data/startGameData';
import { fetchers } from '#engine';
import { open } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { skeletonFiles } from '#ui/animation/headless';
import { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import type { SceneMap } from '#world/map/SceneMap';
import { TileSceneMap } from '#world/map/TileSceneMap';
import type { LiveThing } from '#world/things/LiveThing';
import { Avatar } from './Avatar';

const OPEN_FIELD = Array.from({ length: 12 }, () => '.'.repeat(12));
const BODY = skeletonFiles({ stand: 1, run: 1, attack: 0.3, hit: 0.3, die: 0.3 });
const FRAME = { frame: { x: 0, y: 0, w: 8, h: 8 }, spriteSourceSize: { x: 0, y: 0 }, sourceSize: { w: 8, h: 8 } };

function fileAt(url: string): string {
  // Whatever its name, a JSON file is a sheet with the two frames "0" and "1", both 8 by 8.
  if (url.endsWith('.json')) return JSON.stringify({ frames: { 0: FRAME, 1: FRAME }, meta: {} });
  return url.endsWith('.atlas') ? BODY.atlas : BODY.skeleton;
}

/** Two running maps without backgrounds; "#" in the rows is rock. Every picture, atlas and skeleton is there. */
export function startMaps(rows = OPEN_FIELD, tables = {}): { main: TileSceneMap; fight: BitmapSceneMap } {
  startCore();
  startGameData();
  // Id 11 is the clothId that put gives by default. A clothHeight among the tables replaces this
  // row, as they are spread after it.
  ConfigManager.openLibrary(library({ clothHeight: [{ id: 11, width: 140, height: 210 }], ...tables }));
  ClothHeightConfig.init();
  GameData.roleUUID = 'me';
  fetchers.image = async () => ({ width: 100, height: 100 });
  fetchers.bytes = async (_, { url }) => new TextEncoder().encode(fileAt(url));

  const main = Object.assign(open(new TileSceneMap(720, 980)), { sceneVO: GameData.mainSceneVO });
  const fight = Object.assign(open(new BitmapSceneMap(720, 1280)), { sceneVO: GameData.fightSceneVO });
  // Rock becomes 0 and other cells 1, so ".#." gives [1, 0, 1].
  const blockMask = rows.map(row => [...row].map(cell => (cell === '#' ? 0 : 1)));
  // The width is that of the first row, so there must be at least one row and they should be
  // equally long. The fight map gets no mask.
  main.initMapVO(Object.assign(new MapVO(1, ''), { cols: rows[0]!.length, rows: rows.length, blockMask }));
  for (const map of [main, fight]) FrameManager.instance.addFrameHandler(map.onEnterFrameEvent, map);
  return { main, fight };
}

/** Puts a thing on a map with all that a scene does for it. Its record has 100 life points unless it says otherwise. */
export function put<T extends LiveThing>(
  kind: PooledClass<T>,
  map: SceneMap,
  key: string,
  fields: Partial<LiveThingVO> = {},
): T {
  const record = Object.assign(ObjectPool.getObject(LiveThingVO), { hp: 100, hpMax: 100, name: key, clothId: 11 });
  record.setUUID(key, 'p');
  // Comes after the defaults and the UUID, so that a test can override them.
  Object.assign(record, fields);
  map.sceneVO!.playerDic.set(key, record);
  const thing = ObjectPool.getObject(kind);
  thing.init(record);
  thing.setBG(map);
  thing.setPos(record.mX, record.mY);
  map.checkAddToFieldAndMap(thing);
  // On the main map an avatar also takes its cell and is listed in ctrlAvatars under its key.
  // Other things are merely added to the map.
  if (thing instanceof Avatar && thing.onMainMap) {
    thing.occupy(record.mX, record.mY);
    GameData.ctrlAvatars.set(key, thing);
  }
  return thing;
}
