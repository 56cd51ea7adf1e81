/*
 * Runs the cache against a stubbed download and planted records. The stub answers at once and
 * notes the url, so `saved` shows what was fetched and in which order, and `deleted` does the same
 * for removals. `keep` plants a record of a chosen size and age, and `passTime` brings on the
 * ticks of the timer.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { FrameManager } from '#core/schedule/FrameManager';
import { clock } from '#engine';
import { passTime } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { KeptFiles } from '#platform/KeptFiles';
import { FileCache } from './FileCache';

const MEGABYTE = 2 ** 20;
const DAY = 86_400_000;
let saved: string[];
let deleted: string[];

beforeEach(() => {
  startCore();
  KeptFiles.reset();
  saved = [];
  deleted = [];
  Object.assign(GameGlobal, {
    onMiniGame: true,
    openCacheFile: true,
    deleteNativeFile: ({ readyUrl }: { readyUrl: string }) => deleted.push(readyUrl),
    swan: {
      downloadFile({ url, success }: { url: string; success: (reply: object) => void }) {
        saved.push(url);
        success({ statusCode: 200, header: { 'Content-Length': '100' } });
      },
    },
  });
  FrameManager.getInstance().gameInited = true;
  passTime(3000);
});

function keep(readyUrl: string, size: number, times = clock.now()): void {
  KeptFiles.files.set(readyUrl, { readyUrl, size, times, md5: readyUrl, v: '', encoding: '' });
}

test('copies are kept one at a time in idle moments, first of what each start needs', () => {
  let idle = true;
  GameParams.loginVersion = '7';
  const cache = new FileCache(() => idle);
  cache.init();
  GameGlobal.fileNeedCache.add('res/icon/1.PNG');
  keep('login/res/atlas1/selectService.png', 30 * MEGABYTE);
  // Just over the 20,000 ms that `start` wants since the cache was made; with less, no interval
  // would be set.
  passTime(20_100);
  cache.start();
  // Two ticks, at 7,000 and 14,000 ms. The second goes on to comp2.png because selectService.png
  // was planted as already kept.
  passTime(14_300);
  expect(saved).toEqual(['login/res/bg.jpg', 'login/res/atlas1/comp2.png']);
  idle = false;
  passTime(10_000);
  expect(saved.length).toBe(2);
  idle = true;
  passTime(60_000);
  expect([saved.length, saved[6], cache.config.saveUrls]).toEqual([7, 'res/icon/1.PNG', []]);

  const file = KeptFiles.files.get('res/icon/1.PNG');
  expect(file).toMatchObject({ size: 100, md5: `${GameGlobal.md5('res/icon/1')}.png`, encoding: '', v: '7' });
  KeptFiles.reset();
  expect(KeptFiles.files.get('res/icon/1.PNG')).toEqual(file);
});

test('a full store loses its oldest copies, but none that each start needs', () => {
  const cache = new FileCache(() => true);
  cache.init();
  keep('new.png', 30 * MEGABYTE);
  keep('res/ui/common.webp', 10 * MEGABYTE, clock.now() - 9 * DAY);
  for (const age of [2, 3, 4]) keep(`${age}.png`, 3 * MEGABYTE, clock.now() - age * DAY);
  // 49 MB are kept, more than the 46 at which room is made. The oldest, common.webp, is spared, so
  // 4.png and 3.png go: 6 MB for the 4 wanted. With 43 left, the second call downloads again.
  cache.onMiniGameSave();
  cache.onMiniGameSave();
  expect([deleted, saved]).toEqual([['4.png', '3.png'], ['login/res/bg.jpg']]);
});
