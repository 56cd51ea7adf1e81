/*
 * Checks that pictures of a mini-game come from kept files while these are current, and that the
 * player can clear them. The platform, its files and the image loader are replaced by recorders,
 * and ImageFiles.start wraps that loader. Tests put entries into KeptFiles, load or clear, and
 * compare what was loaded and called.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { startCore } from '#core/headless';
import { addressOf, clock, type FetchRequest, fetchers, localStore } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { MainVersion } from '#launch/MainVersion';
import type { MiniFiles, MiniPlatform } from '#launch/MiniPlatform';
import { ImageFiles } from './ImageFiles';
import { KeptFiles } from './KeptFiles';

const FOLDER = 'device://user/keptFiles/';
const URL = 'res/ui/common.webp';

/** Addresses from which pictures were loaded. */
let loaded: string[];
/**
 * Addresses whose loading fails.
 */
let broken: string[];
/** What was done to the platform and its files. */
let calls: string[];
let platform: MiniPlatform;

/**
 * Notes a kept copy of the picture under version `v`; it is current only when that equals the
 * login version, 678.
 */
function keep(v: string): void {
  KeptFiles.files.set(URL, { readyUrl: URL, md5: 'digest.webp', size: 10, times: 0, v, encoding: '' });
}

/**
 * Goes through whatever loader is installed, so through the wrapper of ImageFiles.
 */
function load(url: string): Promise<unknown> {
  const request: FetchRequest = { url, signal: new AbortController().signal, report: () => {} };
  return fetchers.image(addressOf(url), request);
}

beforeEach(() => {
  startCore();
  KeptFiles.reset();
  loaded = [];
  broken = [];
  calls = [];
  const files: MiniFiles = {
    // The folder exists from an earlier start, which must not stop the start.
    mkdirSync: () => {
      throw new Error('It exists');
    },
    rmdirSync: path => void calls.push(`remove ${path}`),
    unlink: ({ filePath }) => void calls.push(`unlink ${filePath}`),
  };
  platform = {
    env: { USER_DATA_PATH: 'device://user' },
    getFileSystemManager: () => files,
    // The player agrees to everything, so clearing goes ahead and ends with leaving, not with a
    // restart.
    showModal: ({ content, success }) => {
      calls.push(content);
      success!({ confirm: true });
    },
    exitMiniProgram: () => void calls.push('exit'),
  };
  GameGlobal.swan = platform;
  GameParams.cdnPath = 'https://content/';
  GameParams.loginVersion = '678';
  MainVersion.init();
  fetchers.image = async address => {
    loaded.push(address);
    if (broken.includes(address)) throw new Error('Load image failed');
    return address;
  };
  // Must follow the assignment of fetchers.image: it wraps the loader that it finds, and a later
  // assignment would replace the wrapper.
  ImageFiles.start();
  onTestFinished(() => {
    KeptFiles.reset();
    MainVersion.wxlocaldir = '';
  });
});

test('pictures come from the device while they are the newest, else they are loaded and noted', async () => {
  const network = addressOf(URL);
  await load(URL);
  await load('https://elsewhere/1.png');
  keep('677');
  await load(URL);
  // The copy of version 677 is out of date, so the network is used again. Only the game's own
  // picture is noted for keeping; the full address of another server is not.
  expect([loaded, [...GameGlobal.fileNeedCache]]).toEqual([[network, 'https://elsewhere/1.png', network], [URL]]);
  expect([calls, KeptFiles.files.size]).toEqual([[`unlink ${FOLDER}digest.webp`], 0]);

  GameGlobal.fileNeedCache.clear();
  keep('678');
  expect(await load(URL)).toBe(`${FOLDER}digest.webp`);
  expect([KeptFiles.files.get(URL)!.times, GameGlobal.fileNeedCache.size]).toEqual([clock.now(), 0]);
});

test('a damaged copy is removed and the picture loaded once more', async () => {
  keep('678');
  broken = [`${FOLDER}digest.webp`];
  expect(await load(URL)).toBe(addressOf(URL));
  // Two loads: the damaged copy, then the network.
  expect([loaded.length, calls, KeptFiles.files.size]).toEqual([2, [`unlink ${FOLDER}digest.webp`], 0]);
  // No copy is left to fall back on, so the network's failure reaches the caller.
  broken = [addressOf(URL)];
  await expect(load(URL)).rejects.toThrow('Load image failed');
});

test('the player clears everything that the game keeps, and leaves', async () => {
  const question = '是否确定清理本地缓存的游戏资源？';
  const farewell = ['缓存清理完毕，请退出游戏后重新进入', 'exit'];
  const clear = async () => {
    calls = [];
    localStore.set('Account', 'ann');
    keep('678');
    await ImageFiles.onClearCache();
    // Longer than both waits before the farewell: 100 after removing the folder, 2000 after
    // removing file by file.
    passTime(2100);
    await until(() => calls.includes('exit'), 'the exit');
    return [localStore.get('Account'), KeptFiles.files.size];
  };
  expect([await clear(), calls]).toEqual([
    [undefined, 0],
    [question, `remove ${FOLDER}`, ...farewell],
  ]);
  platform.getFileSystemManager!().rmdirSync = () => {
    throw new Error('denied');
  };
  // The folder cannot be removed, so its files go one by one; the account was cleared before that.
  expect([await clear(), calls]).toEqual([
    [undefined, 0],
    [question, `unlink ${FOLDER}digest.webp`, ...farewell],
  ]);
  platform.getFileSystemManager = vi.fn(() => {
    throw new Error('unknown');
  });
  // Without a file system there is no question and no unlinking. The table is emptied, but the
  // stored account stays.
  expect([await clear(), calls]).toEqual([['ann', 0], farewell]);
});
