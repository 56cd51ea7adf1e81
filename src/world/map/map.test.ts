/*
 * Runs the map scenes headless, from table rows to the places of drawn tiles and pictures. Before
 * each test the core is started afresh, the tables are filled and image fetches are replaced by a
 * stub that notes the file names. The helpers then build a map on the stage, move an actor for its
 * camera to follow, and read back what a layer draws. Time moves on only through `passTime`, which
 * is synchronous, so a picture still being fetched can't arrive until a test awaits something.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { DebugAlert } from '#core/DebugAlert';
import { startCore } from '#core/headless';
import { ConfigManager } from '#core/resources/ConfigManager';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { MapManager } from '#data/map/MapManager';
import { MapVO } from '#data/map/MapVO';
import { startGameData } from '#data/startGameData';
import { type DisplayNode, DrawCommand, fetchers, loader, stage, urlOf } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LiveThing } from '#world/things/LiveThing';
import { BitmapSceneMap } from './BitmapSceneMap';
import { ImageMap } from './ImageMap';
import { LiftMap } from './LiftMap';
import { layerPlans } from './layerPlans';
import type { SceneMap } from './SceneMap';
import { TileMap3 } from './TileMap3';
import { TileSceneMap } from './TileSceneMap';

const [PLAIN, LAYERED, STAGE, FLOATING] = [1, 2, 3, 4];
/**
 * Each id is also the map's `resourceId`, so the entry of `resIds` that equals it becomes the main
 * layer: the third for LAYERED, the first for STAGE, the second for FLOATING. PLAIN has no row
 * here and is one picture in tiles.
 */
const manyMap = [
  {
    id: LAYERED,
    resIds: '21|22|2|23|24',
    types: '2|3|1|9|1',
    relativeSpeed: '0.5|0|1|1|2',
    resPos: 'left:0,top:0|left:5,centerX:10,top:20||left:0|left:0,top:null',
    resSize: '256,256|320,256|0,0|0,0|256,256',
    resSuffix: 'jpg|png|png|png|png',
  },
  { id: STAGE, resIds: '3|31', relativeSpeed: '0|1', resSuffix: 'jpg|png', layer: '0|3' },
  {
    id: FLOATING,
    resIds: '41|4',
    types: '5|1',
    relativeSpeed: '0|1',
    resPos: 'centerX:0,top:0|',
    resSize: '500,400|0,0',
  },
];

/** The files that were fetched, by the end of their names: "r1_c2". */
let fetched: string[];
/**
 * Cuts all up to the digit and underscore before the "r", and the suffix: "res/map/1/1_r1_c1.jpg"
 * gives "r1_c1". The name of a whole picture loses its suffix alone.
 */
const short = (url: string) => url.replace(/^.*\d_(?=r)|\.\w+$/g, '');

beforeEach(() => {
  startCore();
  startGameData();
  const map = [PLAIN, LAYERED, STAGE, FLOATING].map(id => ({ id, resourceId: id }));
  ConfigManager.openLibrary(library({ map, manyMap, npcList: [] }));
  MapManager.getInstance().resolveMapJson();
  fetched = [];
  fetchers.image = async (_, { url }) => {
    fetched.push(short(url));
    // Tiles are known by the "_r" in their names. Other pictures get 500 by 400, on which the
    // edges and slides expected further down are reckoned.
    return url.includes('_r') ? { width: 256, height: 256 } : { width: 500, height: 400 };
  };
});

function run<Shown extends SceneMap>(map: Shown, id: number): Shown {
  stage.addChild(map).setMapId(id);
  FrameManager.getInstance().addFrameHandler(map.onEnterFrameEvent, map);
  return map;
}

/** A view of 400 by 200 pixels, so a window of 3 by 2 tiles. The first cells are hidden, safe water, and rock. */
function mainMap(id = PLAIN, cols = 32, rows = 24): TileSceneMap {
  // The instance is set before the map runs, since its setter also hands the map to the tile
  // loader as the view to load around.
  const map = run((TileSceneMap.instance = new TileSceneMap(400, 200)), id);
  const blockMask = [[3, 13, -125]];
  // A cell is 64 pixels wide and high, so 32 by 24 cells make 2048 by 1536 pixels, or 8 by 6
  // tiles. The type must be the one with cells, or no backgrounds are made.
  map.initMapVO(Object.assign(new MapVO(id, ''), { mapType: 4, cols, rows, blockMask }));
  return map;
}

async function fightMap(id: number): Promise<BitmapSceneMap> {
  const map = run(new BitmapSceneMap(400, 400), id);
  map.initMap(await loader.request(layerPlans(map.mapMode!)[0]!.url, 'image'));
  return map;
}

function follow(map: SceneMap, x: number, y: number): LiveThing {
  // The actor already followed is moved on, so that later calls shift the same one. The time
  // passed at the end lets the camera take up the new place.
  const actor = map.RSRole ?? new LiveThing();
  actor.setPix(x, y);
  map.RSRole = actor;
  passTime(40);
  return actor;
}

const arrival = () => until(() => wqResManager.instance.isIdle, 'the tiles');
const placeOf = ({ x, y }: { x: number; y: number }) => [x, y];

/** The tiles that a layer draws, each of which must lie where its name says. */
function tilesOf(layer: DisplayNode): string {
  // An empty texture is one pixel wide, so this leaves out slots without a picture and the unused
  // mosaic.
  const drawn = layer.graphics.children.filter(one => one instanceof DrawCommand).filter(one => one.width > 1);
  const names = drawn.map(({ texture }) => short(urlOf(texture)));
  // Names count rows and columns from 1: a tile at x 256, y 0 must be "r1_c2". This comes before
  // the sort, which would part the names from their places.
  expect(names).toEqual(drawn.map(({ x, y }) => `r${y / 256 + 1}_c${x / 256 + 1}`));
  return names.sort().join(' ');
}

describe('tiles', () => {
  test('the window follows the view, and what it comes to was loaded ahead', async () => {
    const map = mainMap();
    follow(map, 200, 100);
    await arrival();
    expect(tilesOf(map.ground)).toBe('r1_c1 r1_c2 r1_c3 r2_c1 r2_c2 r2_c3');
    // The window's own six tiles are asked for first. The rest are column 4 and row 3 with their
    // shared corner; nothing lies to the left or above.
    expect(fetched.slice(6).sort().join(' ')).toBe('r1_c4 r2_c4 r3_c1 r3_c2 r3_c3 r3_c4');
    // The view now begins at 369, 313 and ends at 769, 513, one pixel beyond the window's 768,
    // 512, so the window moves by one tile both ways. Nothing is awaited, so the new tiles can
    // only be those loaded ahead.
    follow(map, 569, 413);
    expect(tilesOf(map.ground)).toBe('r2_c2 r2_c3 r2_c4 r3_c2 r3_c3 r3_c4');
  });

  test('a tile that comes after the view has jumped away fills nothing, and the window stops at the edge', async () => {
    const map = mainMap();
    follow(map, 200, 100);
    follow(map, 9000, 9000);
    await arrival();
    expect([map.screenposx, map.screenposy, map.x]).toEqual([2048 - 400, 1536 - 200, 400 - 2048]);
    // The view begins in the seventh column, but a window of three must begin at the sixth to end
    // on the eighth, the last.
    expect(tilesOf(map.ground)).toBe('r5_c6 r5_c7 r5_c8 r6_c6 r6_c7 r6_c8');
  });

  // 39 columns are 2496 pixels, within the 2500 of the far rule, and 40 are 2560. The window's
  // middle then lies eight columns from the first tile, well over the limit of three.
  test.each([
    [39, true],
    [40, false],
  ])('on a map of %i columns far tiles stay: %s', async (cols, stay) => {
    const map = mainMap(PLAIN, cols);
    follow(map, 200, 100);
    await arrival();
    follow(map, 2000, 100);
    expect(!!loader.held('res/map/1/1_r1_c1.jpg', 'image')).toBe(stay);
  });

  test('a map that has ended draws and asks for nothing, and takes the next', async () => {
    const map = mainMap();
    follow(map, 200, 100);
    // Taken before the end, as the map no longer leads to its old background afterwards.
    const { ground } = map;
    map.dispose();
    await arrival();
    expect([ground.parent, tilesOf(ground), map.children]).toEqual([null, '', map.elementsVect]);
    map.initMapVO(map.mapVO!);
    passTime(40);
    // No wait comes before this, so the tile must have stayed loaded through `dispose`.
    expect(tilesOf(map.ground)).toContain('r1_c1');
  });

  test('a layer of tile nodes is held by its middle alone', async () => {
    const map = mainMap(LAYERED);
    const layer = new TileMap3(map, layerPlans(map.mapMode!)[1]!);
    layer.initRender(0, 0);
    await arrival();
    // The layer is 320 wide in a view of 400, so its middle puts it at (400 - 320) / 2 + 10 = 50.
    // Its `top` of 20 is dropped, hence the 0.
    expect([placeOf(layer), layer.children.map(tilesOf)]).toEqual([
      [50, 0],
      ['r1_c1', 'r1_c2'],
    ]);
  });
});

describe('the camera', () => {
  test('tells of its first place, and then of each move beyond 143 pixels', () => {
    const moves = vi.fn();
    DispatchManager.addEventListener(ModuleCommand.CHANGE_MAP_TILE, moves, {});
    const map = mainMap();
    // The view begins at 300, 443 and 444. A move of exactly 143 is not told, one of 144 is.
    for (const x of [500, 643, 644]) follow(map, x, 300);
    // A move is told a frame late, so the last one needs this time to go out.
    passTime(40);
    expect(moves.mock.calls.map(([x]) => x)).toEqual([300, 444]);
    // Left of the view's edge a whole cell more is taken off: -10 - 444 - 64 = -518.
    expect([map.globalXtoRender(10), map.globalXtoRender(-10)]).toEqual([-434, -518]);
  });

  test('pans while it follows nobody, and follows again where the pan ends', () => {
    const map = mainMap();
    const actor = follow(map, 500, 300);
    map.onActiveFieldMove(0, 2);
    passTime(200);
    expect(map.screenposy).toBeGreaterThan(210);
    map.onActiveFieldMove(0, 0);
    // The middle of cell 0,0 is 32,32, so half-way lies at (968 + 32) / 2 = 500 and (600 + 32) / 2
    // = 316.
    map.setFieldMidNodes(968, 600, 0, 0);
    passTime(1100);
    expect(placeOf(map.fieldPoint)).toEqual([500, 316]);
    map.setFieldTo(500, 400, actor);
    passTime(2000);
    // The pan ends at 400, where the view would begin at 300. It begins at 200 because the actor,
    // followed again, still stands at 300.
    expect([map.RSRole, map.screenposy]).toEqual([actor, 200]);
  });

  test('a shake swings to both sides, outlasts its time, and leaves the map where it belongs', () => {
    const map = mainMap();
    follow(map, 500, 300);
    map.shake(5, 200, 50);
    const offsets: number[] = [];
    while (map.shaking) {
      passTime();
      offsets.push(map.x + 300);
    }
    expect([Math.max(...offsets), Math.min(...offsets), offsets.at(-1)]).toEqual([5, -5, 0]);
  });

  test.each([PLAIN, LAYERED])('the mask covers the view of map %i under its things, for its time', id => {
    const map = mainMap(id);
    map.showMapMask(true, 300);
    follow(map, 500, 300);
    expect(placeOf(map.sceneMask.toStage({ x: 0, y: 0 }))).toEqual([0, 0]);
    expect(map.childAt(map.indexOf(map.floorLayer) - 1)).toBe(map.sceneMask);
    passTime(400);
    expect(map.sceneMask.parent).toBeNull();
  });
});

describe('layers', () => {
  test('each moves at its own speed from its anchors; an unknown kind is left out; none is shaken', () => {
    const alert = vi.spyOn(DebugAlert, 'alert_message');
    const map = mainMap(LAYERED);
    follow(map, 300, 200);
    follow(map, 400, 300);
    map.shake();
    // The second is centred, so its `left` of 5 is passed over. The fourth has speed 2 and goes
    // twice as far as the ground, but "top:null" leaves its y at 0. The fifth is no background and
    // moves with the ground.
    expect(map.children.slice(0, 5).map(placeOf)).toEqual([
      [-50, -50],
      [50, 20],
      [-200, -200],
      [-400, 0],
      [-200, -200],
    ]);
    expect([map.x, map.shaking]).toEqual([0, false]);
    expect(alert.mock.calls).toEqual([['不存在地图层类型9']]);
  });

  test('a whole picture is at least as wide as the view of a land, and keeps its size in a fight', async () => {
    const maps = [mainMap(FLOATING), await fightMap(STAGE)];
    const pictures = maps.map(map => map.mapVect.find(layer => layer instanceof ImageMap)!.picture);
    await until(() => pictures.every(({ loaded }) => loaded), 'the pictures');
    const edges = (sceneWidth: number) => {
      for (const map of maps) Object.assign(map, { sceneWidth }).adjustSize();
      return pictures.map(picture => `${[0, picture.width].map(x => picture.toStage({ x, y: 0 }).x)}`);
    };
    // At 600 the land's picture narrows again from 1000, so the width is reckoned anew and not
    // from the last stretch.
    expect([400, 1000, 600].map(edges)).toEqual([
      ['-50,450', '0,500'],
      ['0,1000', '0,500'],
      ['0,600', '0,500'],
    ]);
  });

  test('a lift slides once for each storey and tells its end once, unless the map ends first', () => {
    const map = mainMap(LAYERED);
    follow(map, 400, 300);
    const lift = map.getMapLayer(LiftMap)!;
    const ended = vi.fn();
    lift.startLiftUp(2, ended, 1000);
    passTime(1500);
    // Half-way through the second storey. A precision of -1.5 allows about 16 pixels either way,
    // as frames don't fall exactly on the time.
    expect(lift.y).toBeCloseTo(120, -1.5);
    passTime(2000);
    expect(lift.y).toBe(20);
    lift.startLiftUp(1, ended, 1000);
    map.dispose();
    passTime(2000);
    // The second ride was cut off by `dispose`, so the one call is from the first.
    expect(ended).toHaveBeenCalledOnce();
  });
});

test('cells tell their flags, and things are see-through or hidden as the map says', () => {
  const map = mainMap();
  // The methods are taken off the map, so each needs it back as `this`; the plus turns the answers
  // into digits.
  const flags = (col: number) =>
    [map.cellAble, map.cellAlpha, map.cellSafe, map.cellWater].map(ask => +ask.call(map, col, 0));
  // -125 has the same two lowest bits as 3 and yet can't be walked on. The fourth column lies past
  // the end of the row and has no flags.
  expect([0, 1, 2, 3].map(col => flags(col).join(''))).toEqual(['1100', '1011', '0100', '0000']);
  const thing = new LiveThing();
  map.checkAlpha(thing);
  GlobalFlags.isTurnFight = true;
  map.checkAddToFieldAndMap(thing);
  expect([thing.alpha, thing.visible]).toEqual([0.6, false]);
  map.setAllThingVisible(true);
  expect(thing.visible).toBe(true);
});

test('the overlay shows the cells in view and a way, until it is switched off', () => {
  const map = mainMap();
  const { gridShape } = map;
  GlobalFlags.showTile = GlobalFlags.showPath = true;
  gridShape.setPath('a', [{ x: 0, y: 0 }], [[{ x: 1, y: 0 }]]);
  passTime(1100);
  expect(gridShape.parent).toBe(map.ground);
  // The view of 400 by 200 holds 6 by 3 whole cells of 64 pixels, and the way adds two shapes.
  expect(gridShape.graphics.children).toHaveLength(6 * 3 + 2);
  GlobalFlags.showTile = GlobalFlags.showPath = false;
  passTime(40);
  expect(gridShape.parent).toBeNull();
});

describe("a fight's map", () => {
  test('slides by the share of the view at which its target stands, also when its picture comes late', async () => {
    const map = run(new BitmapSceneMap(400, 400), PLAIN);
    map.initMap(undefined);
    await until(() => loader.running === 0);
    follow(map, 100, 0);
    // The picture is 100 wider than the view and the target stands at a quarter of it, so it
    // slides by 25. Its height equals the view's, which leaves no room to slide.
    expect(placeOf(map)).toEqual([-25, 0]);
  });

  test('has pictures between its things, of which one can be shaken and comes back', async () => {
    const map = await fightMap(STAGE);
    const [front, back] = map.mapVect;
    // `mapVect` begins with the foremost. The `layer` list "0|3" puts one picture at the bottom
    // and the other just above the element layer.
    expect([map.indexOf(back!), map.indexOf(front!) - map.indexOf(map.elementLayer)]).toEqual([0, 1]);
    map.shake(6, 100, 50, 11);
    passTime(50);
    expect([back!.x > 0, front!.x, map.x]).toEqual([true, 0, 0]);
    // While the back picture swings, a still one with the same file lies directly beneath the map.
    const still = map.parent!.childAt(map.parent!.indexOf(map) - 1)!;
    expect([still, placeOf(still)]).toMatchObject([{ skin: back!.plan.url }, [0, 0]]);
    map.shake(6, 100, 50, 5);
    // The second call, with another last argument, starts no shake here, but it ends the running
    // one: the still picture goes and the back one returns to 0, 0.
    expect([map.shaking, still.onStage, ...placeOf(back!)]).toEqual([false, false, 0, 0]);
  });
});
