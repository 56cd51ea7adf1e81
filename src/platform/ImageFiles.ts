import { clock, type Fetchers, type FetchRequest, fetchers, localStore, timers } from '#engine';
import { type CachedFile, GameGlobal } from '#launch/GameGlobal';
import { MainVersion } from '#launch/MainVersion';
import type { MiniFiles } from '#launch/MiniPlatform';
import { KeptFiles } from './KeptFiles';
import { askPlayer, tellWait } from './miniDialogs';
import { startAnew } from './startAnew';

const FOLDER = '/keptFiles/';

/** Not every platform has files, and some throw when they are asked. */
function fileSystem(): MiniFiles | undefined {
  try {
    return GameGlobal.swan?.getFileSystemManager?.();
  } catch (fault) {
    console.warn(fault);
    return undefined;
  }
}

/** Takes the pictures of a mini-game from the files that it has kept, and notes those that should be kept. */
export class ImageFiles {
  /** Pictures come from kept files from now on, where the platform has files. */
  static start(): void {
    const path = GameGlobal.swan?.env?.USER_DATA_PATH;
    if (!path) return;
    KeptFiles.folder = MainVersion.wxlocaldir = path + FOLDER;
    try {
      fileSystem()?.mkdirSync(KeptFiles.folder, true);
    } catch {
      // It is there from an earlier start.
    }
    const load = fetchers.image;
    fetchers.image = (address, request) => ImageFiles.#load(load, address, request);
  }

  static deleteNativeFile(file?: CachedFile): void {
    if (!file) return;
    KeptFiles.files.delete(file.readyUrl);
    fileSystem()?.unlink({ filePath: KeptFiles.folder + file.md5 });
  }

  /** Lets the player remove everything that the game keeps on the device. */
  static async onClearCache(): Promise<void> {
    const files = fileSystem();
    if (!files) return ImageFiles.#clearOneByOne();
    if (!(await askPlayer('是否确定清理本地缓存的游戏资源？', { cancelText: '取消' }))) return;
    console.log('开始清理==');
    tellWait('清理中');
    localStore.clear();
    try {
      files.rmdirSync(KeptFiles.folder, true);
      KeptFiles.files.clear();
      console.log('清理完毕==');
      timers.delay(100, ImageFiles.#cleared);
    } catch (fault) {
      console.warn(fault);
      ImageFiles.#clearOneByOne();
    }
  }

  static async #load(load: Fetchers['image'], address: string, request: FetchRequest): Promise<unknown> {
    const { url, signal } = request;
    // Files of other servers, and those on the device, are not the game's to keep.
    if (url.includes(':')) return load(address, request);
    const file = KeptFiles.files.get(url);
    if (file?.v === MainVersion.getVNum(url)) {
      file.times = clock.now();
      if (globalThis.isWXTrial) console.log(`本地加载：${url}`);
      try {
        return await load(KeptFiles.folder + file.md5, request);
      } catch {
        signal.throwIfAborted();
        console.warn(`${url} is damaged on the device`);
      }
    }
    ImageFiles.deleteNativeFile(file);
    GameGlobal.fileNeedCache.add(url);
    return load(address, request);
  }

  static #clearOneByOne(): void {
    for (const file of [...KeptFiles.files.values()]) ImageFiles.deleteNativeFile(file);
    KeptFiles.write();
    timers.delay(2000, ImageFiles.#cleared);
  }

  /** What runs still holds what was removed. */
  static async #cleared(): Promise<void> {
    tellWait();
    const texts = { confirmText: '退出游戏', cancelText: '立即重启' };
    const leaves = await askPlayer('缓存清理完毕，请退出游戏后重新进入', texts);
    if (leaves) GameGlobal.swan?.exitMiniProgram?.({});
    else startAnew();
  }
}
