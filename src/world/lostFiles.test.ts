/*
 * Counts how often a lost file is requested while something shows it, and after nothing does. The
 * table gives for each kind a watched address and a way to show it, which returns a probe and a
 * way to hide it. The test wraps the fetchers so that they fail until isAway is cleared, then
 * moves time on in steps and compares the count.
 */
import { expect, test } from 'vitest';
import { wqResManager } from '#core/resources/wqResManager';
import { DrawCommand, fetchers, loader, stage, timers, urlOf } from '#engine';
import { open, passTime, until } from '#engine/headless/headless';
import { MovieAnim } from '#ui/animation/MovieAnim';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { MovieBone } from '#ui/animation/MovieBone';
import { SheetData } from '#ui/animation/SheetData';
import { SpritesheetManager } from '#ui/animation/SpritesheetManager';
import { put, startMaps } from './actors/headless';
import type { LayerPlan } from './map/layerPlans';
import { TileMap } from './map/TileMap';
import type { TileSceneMap } from './map/TileSceneMap';
import { DropItem } from './things/DropItem';

interface Shown {
  isSeen(): unknown;
  hide(): void;
}

const TILES = { resId: 7, res_suffix: '.jpg', pixWidth: 256, pixHeight: 256, relativeSpeed: 0, anchors: {} };

/** Each shows a file of its kind. */
const KINDS: [kind: string, url: string, show: (map: TileSceneMap, url: string) => Shown][] = [
  [
    'a skeleton',
    'res/atlas/eff/7.skel',
    () => {
      const bone = Object.assign(open(MovieBone), { source: 'res/atlas/eff/7' });
      return { isSeen: () => bone.numChildren, hide: () => bone.destroy() };
    },
  ],
  [
    'a frame movie',
    'res/animation/7.json',
    () => {
      const movie = Object.assign(open(MovieBitmap), { source: 'res/animation/7.json' });
      return { isSeen: () => movie.totalFrame, hide: () => movie.destroy() };
    },
  ],
  [
    'a sheet of an effect',
    'res/atlas/eff/7_0.json',
    () => {
      const movie = open(MovieAnim);
      // The sheet is named without its number; the first file it asks for is the watched
      // "7_0.json".
      movie.sheet = SpritesheetManager.instance.getSpritesheet(new SheetData({ url: 'res/atlas/eff/7_' }));
      movie.startPlay(0, 1);
      return { isSeen: () => movie.sheet?.frameDatas[0]?.frameDataList, hide: () => movie.destroy() };
    },
  ],
  [
    'the icon of a dropped item',
    'res/icon/big/11.png',
    map => {
      // The number of things on the map serves as the key, so a drop shown beside another gets its
      // own record.
      const drop = put(DropItem, map, `${map.allMapThing.size}`);
      return { isSeen: () => drop.dropImg.loaded, hide: () => drop.removeFromScene() };
    },
  ],
  [
    'a tile of a map',
    'res/map/7/7_r1_c1.jpg',
    (map, url) => {
      const layer = stage.addChild(new TileMap(map, TILES as unknown as LayerPlan));
      layer.initRender(0, 0);
      const drawn = () => layer.graphics.children.filter(one => one instanceof DrawCommand);
      // Other tiles are drawn too, so the texture has to be that of the watched address.
      return { isSeen: () => drawn().some(({ texture }) => urlOf(texture) === url), hide: () => layer.dispose() };
    },
  ],
];

test.each(KINDS)('%s that is lost is asked for until it comes, no more often than it must', async (kind, url, show) => {
  const { main } = startMaps();
  const { bytes, image } = fetchers;
  // One showing of a lost skeleton asks three times, the other kinds once.
  const tries = kind === 'a skeleton' ? 3 : 1;
  let asked = 0;
  let isAway = true;
  const unlessAway = <Args extends [string, { readonly url: string }], File>(get: (...args: Args) => Promise<File>) => {
    return async (...args: Args) => {
      if (args[1].url === url) asked++;
      // While away, every file fails, but the count above is for the watched one alone.
      if (isAway) throw new Error('away');
      return get(...args);
    };
  };
  // Needs no undoing, since startMaps sets both fetchers anew for the next case.
  Object.assign(fetchers, { bytes: unlessAway(bytes), image: unlessAway(image) });
  const pass = async (seconds: number, showAnew = false) => {
    for (let left = seconds; left > 0; left--) {
      const other = showAnew && show(main, url);
      passTime(1000 * Math.min(1, left), 100);
      // Promises do not settle by the simulated time, so real turns of the event loop must pass
      // before the next step.
      await new Promise(setImmediate);
      await until(() => loader.running === 0 && wqResManager.instance.isIdle);
      if (other) other.hide();
    }
  };

  const before = timers.names();
  const shortly = show(main, url);
  await pass(0.5);
  shortly.hide();
  await pass(65);
  // Once hidden, the file is not asked for again, and no timer is left behind.
  expect([asked, timers.names()]).toEqual([tries, before]);

  const shown = show(main, url);
  await pass(66, true);
  // Six repeats in 66 seconds, although another copy is shown in each of them: 12 requests for a
  // skeleton, 8 for the others.
  expect([asked, !!shown.isSeen()]).toEqual([2 * tries + 6, false]);
  isAway = false;
  await pass(62);
  // One more request brings the file, and the thing that was waiting shows it without being
  // started again.
  expect([asked, !!shown.isSeen()]).toEqual([2 * tries + 7, true]);
});
