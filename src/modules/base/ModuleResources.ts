import { log } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { LoadPriority } from '#core/resources/LoadPriority';
import { wqResManager } from '#core/resources/wqResManager';
import { single } from '#core/Singleton';
import { TimerManager } from '#core/schedule/TimerManager';
import { clock, later, reportMistake } from '#engine';
import { GameParams } from '#launch/GameParams';
import { MiniLoading } from '#ui/messages/MiniLoading';

/** What the resources ask of their module. */
interface Owner {
  /** Whether its atlases may go when its window has been closed for a while. */
  readonly disposeOnClose: boolean;
  /** Whether the player sees a circle when loading takes long. */
  readonly isShowLoadBar: boolean;
  /** All that was asked for is there. */
  onModuleLoadComplete(): void;
  /** An atlas is lost. It is asked for again with the next load. */
  onLoadError(): void;
}

const CIRCLE_AFTER_MS = 600;
const IDLE_MS = 10_000;
const IDLE_MS_PER_USE = 1000;
const USES_COUNTED = 14;

const isAtlas = (path: string) => path.includes('.json');

/** "guild" for "res/ui/guild.json": the pictures of the atlas begin with it. */
const atlasName = (path: string) => path.slice(path.lastIndexOf('/') + 1).split('.')[0]!;

/** Tells developers when atlases are used and let go. */
function trace(line: string): void {
  if (GameParams.debug > 0) console.log(line);
}

/** Compiles a section of the protocol, such as "proto/KillDemonTower.proto". It counts as arrived in any case. */
function compileSection(path: string): void {
  const section = atlasName(path);
  const library = Connection.getInstance().protoRoot;
  log('UI_proto', `>>>>开始解析协议：${path}`);
  if (library?.sections.has(section)) {
    library.compile(section);
    log('UI_proto', `${section}协议解析成功`);
    return;
  }
  reportMistake(`A module lists '${path}', but src/proto has no such section.`);
  log('UI_proto', `${section}协议解压出错`);
  console.warn(`${section}协议解压出错`);
}

/** Who uses which atlas. One that several windows share goes when none of them needs it. */
class SharedAtlases {
  readonly #users = new Map<string, Set<ModuleResources>>();

  constructor() {
    wqResManager.instance.releaseModules = now => this.#release(now);
  }

  join(path: string, user: ModuleResources): void {
    const users = this.#users.get(path) ?? new Set();
    this.#users.set(path, users.add(user));
  }

  #release(now: number): void {
    for (const [path, users] of [...this.#users]) {
      const all = [...users];
      if (!all.every(user => user.spares(now)) || !all.some(user => user.wasClosed)) continue;
      const name = atlasName(path);
      const manager = wqResManager.instance;
      if (!manager.isRecoverModuleRes(name) || manager.getModuleResUseCount(name) > 0) continue;
      manager.remove(path);
      trace(`删除模块资源：${path}`);
      this.#users.delete(path);
      for (const user of all) user.isLoaded = false;
    }
  }
}

/** Loads what a module lists, and lets its atlases go once its window has been closed for a while. */
export class ModuleResources {
  isLoaded = false;
  isLoading = false;

  readonly #owner: Owner;
  readonly #awaited = new Set<string>();
  readonly #atlases = new Set<string>();
  #showsCircle = false;
  #isShown = false;
  #uses = 0;
  /** When the atlases may go; 0 while the window is shown and before its first showing. */
  #releaseTime = 0;

  constructor(owner: Owner) {
    this.#owner = owner;
  }

  /** Atlases that were loaded ahead wait for their window. */
  get wasClosed(): boolean {
    return this.#releaseTime > 0;
  }

  /** The window is closed, and has been for long enough. */
  spares(now: number): boolean {
    return !this.#isShown && !this.isLoading && this.#owner.disposeOnClose && this.#releaseTime < now;
  }

  /** Loads atlases and compiles sections of the protocol. More may be asked for while the first are on their way. */
  load(paths: readonly string[]): void {
    this.isLoading = true;
    this.share(paths);
    for (const path of paths) {
      if (isAtlas(path)) this.#request(path);
      else if (path) compileSection(path);
    }
    this.#finishLater();
    if (this.#awaited.size && this.#owner.isShowLoadBar) {
      TimerManager.setTimeout(this.#showCircle, this, CIRCLE_AFTER_MS);
    }
  }

  /** Everything that the module needs is there. */
  complete(): void {
    this.#end(true);
  }

  /** Counts as a user of atlases, whoever loads them. */
  share(paths: readonly string[]): void {
    for (const path of paths.filter(isAtlas)) {
      this.#atlases.add(path);
      single(SharedAtlases).join(path, this);
    }
  }

  /** The window is shown. */
  use(): void {
    this.#isShown = true;
    this.#uses++;
    this.#releaseTime = 0;
    if (this.#hasAtlasesToSpare) trace(`打开界面加载资源：${[...this.#atlases]} ${this.#uses}`);
  }

  /** The window has gone. One that is used often keeps its atlases longer. */
  rest(): void {
    this.#isShown = false;
    const uses = Math.min(this.#uses, USES_COUNTED);
    const idle = GameParams.debug > 0 ? IDLE_MS_PER_USE : IDLE_MS + IDLE_MS_PER_USE * uses;
    this.#releaseTime = clock.steady() + idle;
    if (this.#hasAtlasesToSpare) trace(`关闭界面：${this.#uses} ${idle}毫秒后销毁：${[...this.#atlases]}`);
  }

  get #hasAtlasesToSpare(): boolean {
    return this.#owner.disposeOnClose && this.#atlases.size > 0;
  }

  #request(path: string): void {
    this.#awaited.add(path);
    const { MODULE } = LoadPriority;
    wqResManager.instance.add(path, 'atlas', MODULE, this.#arrived, this, [path], -1, this.#progressed, this.#lost);
  }

  #progressed(path: string, share: number): void {
    log('UI_proto_progress', `${path}加载进度${Math.round(100 * share)}/100`);
  }

  #arrived(path: string): void {
    log('UI_proto', `${path}加载成功`);
    this.#awaited.delete(path);
    this.#finishLater();
  }

  #lost(path: string): void {
    if (!this.#awaited.has(path)) return;
    this.#awaited.clear();
    this.#end(false);
    log('UI_proto', `${path}加载失败`);
    this.#owner.onLoadError();
  }

  #end(isLoaded: boolean): void {
    this.isLoading = false;
    this.isLoaded = isLoaded;
    TimerManager.clearTimeout(this.#showCircle, this);
    if (this.#showsCircle) MiniLoading.instance.hide();
    this.#showsCircle = false;
  }

  #showCircle(): void {
    this.#showsCircle = true;
    MiniLoading.instance.show();
  }

  #finishLater(): void {
    if (this.isLoading && !this.#awaited.size) later.add(this, this.#finish);
  }

  #finish(): void {
    if (this.isLoading && !this.#awaited.size) this.#owner.onModuleLoadComplete();
  }
}
