import { DebugAlert } from '#core/DebugAlert';
import { DebugLog } from '#core/DebugLog';
import { log } from '#core/globals';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import { type Atlas, type DrawCommand, loader, textures, trimOf } from '#engine';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SceneConst } from '#tables/SceneConst';
import type { FrameData } from './FrameData';
import { SharedTextures } from './SharedTextures';
import type { SheetData } from './SheetData';
import { SheetDirData } from './SheetDirData';

const NEVER = Number.POSITIVE_INFINITY;
const EFFECT_MS = 100_000;
const WINDOW_BODY_MS = 5000;
const MONSTER_MS = 30_000;
const BODY_MS = 70_000;
const OTHER_MS = 65_000;
const LEAST_MS = 5000;
/** So many may be lost before a lost one rests: some effects are over in less than a second. */
const ATTEMPTS = 3;

/** An animation that is drawn anew for each direction: one atlas each, loaded when it is first drawn. */
export class Spritesheet {
  /** The share of its time for which a direction is kept while memory is short. */
  static disposeDec = 0.5;
  static readonly effStr = 'atlas/eff/';
  static readonly humStr = '/hum/';
  static readonly panelHumStr = '/panelHum/';

  /** By direction. */
  readonly frameDatas: (SheetDirData | undefined)[] = [];
  /** How long each frame shows, in ms; the same for all directions. */
  frames: readonly number[] = [];
  /** How many frames a direction has; 0 while none has been loaded. */
  endFrame = 0;
  scale = 1;
  bodyHeight = SceneConst.DefaultBodyHeight;
  /** How long a direction is kept after it was last drawn, in ms. */
  disposeTime: number;
  #errors = 0;

  constructor(readonly sheetData: SheetData) {
    this.disposeTime = this.#keepTime();
  }

  /** Draws a frame, mirrored with a horizontal scale of -1. False while it is not loaded: then nothing is seen. */
  play(direction: number, frame: number, cmd: DrawCommand, scaleX: number, offsetY = 0): boolean {
    const placed = this.#framesOf(direction)?.[frame];
    if (!placed) {
      cmd.texture = SharedTextures.headEmpty;
      return false;
    }
    cmd.texture = placed.bmpd;
    cmd.position.set(placed.left, placed.top + offsetY);
    cmd.setSize(placed.width, placed.height);
    if (cmd.matrix) cmd.matrix.a = scaleX;
    return true;
  }

  /** Begins to load a direction. One that is there is ready at once; a lost one rests between two requests. */
  loadSheet(direction: number): void {
    if (this.frameDatas[direction]) return;
    const { url, fileex, proType } = this.sheetData;
    const atlasUrl = `${url}${direction}${fileex}`;
    if (this.#errors >= ATTEMPTS && loader.lost.rests(atlasUrl)) return;
    this.frameDatas[direction] = new SheetDirData(atlasUrl, FrameManager.currentTimer);
    const manager = wqResManager.instance;
    manager.add(atlasUrl, 'atlas', proType, this.#resolve, this, [direction], -1, null, this.#lose);
  }

  /** The own role wears other clothes now. */
  updateMyResDisTime(): void {
    if (this.#isMine()) this.disposeTime = NEVER;
    else if (this.disposeTime === NEVER) this.disposeTime = MONSTER_MS;
  }

  /** Releases the directions that have not been drawn for long, and says how many. */
  checkDispose(): number {
    return this.#releaseAfter(this.disposeTime);
  }

  /** The same while memory is short. */
  onWarnDispose(): number {
    return this.#releaseAfter(Math.max(LEAST_MS, this.disposeTime * Spritesheet.disposeDec));
  }

  #framesOf(direction: number): SheetDirData['frameDataList'] {
    const present = this.frameDatas[direction];
    if (present?.frameDataList && !textures.frames(present.url)) this.frameDatas[direction] = undefined;
    this.loadSheet(direction);
    const drawn = this.frameDatas[direction];
    if (!drawn) return null;
    drawn.lastUseTime = FrameManager.currentTimer;
    return drawn.frameDataList;
  }

  #resolve(direction: number): void {
    const record = this.frameDatas[direction];
    const atlas = record && textures.atlas(record.url);
    if (!atlas) return;
    this.#readMeta(atlas);
    record.frameDataList = atlas.frames.slice(0, this.endFrame).map(url => this.#frameOf(url));
    DispatchManager.dispatchEvent(ModuleCommand.BODY_RES_LOAD_COMPLETE, this.sheetData.resId);
  }

  /** Without a time for each frame the sheet has no frames. */
  #readMeta({ frames, meta }: Atlas): void {
    const times = String(meta['frameGap'] ?? '')
      .split(',')
      .map(Number);
    if (times.length === frames.length && this.frames.length !== frames.length) {
      this.frames = times;
      this.endFrame = times.length;
    }
    this.scale = 100 / Number(meta['scale'] || 100);
    this.bodyHeight = Number.parseInt(String(meta['bodyHeight']), 10) || SceneConst.DefaultBodyHeight;
  }

  #frameOf(url: string): FrameData | null {
    const texture = textures.find(url);
    if (!texture) {
      DebugAlert.alert_message(`${url}纹理不存在`);
      return null;
    }
    const { x, y, width, height } = trimOf(texture);
    const scaled = (pixels: number) => Math.trunc(pixels * this.scale);
    return {
      bmpd: texture,
      left: scaled(x - width / 2),
      top: scaled(y - height / 2),
      width: scaled(texture.width),
      height: scaled(texture.height),
    };
  }

  /** For as long as it is drawn, it is asked for again. */
  #lose(url: string, isDropped: boolean): void {
    if (!isDropped) {
      this.#errors++;
      log('IOError', `资源结果异常 ${url}`);
    }
    this.frameDatas[this.frameDatas.findIndex(record => record?.url === url)] = undefined;
  }

  #releaseAfter(limit: number): number {
    const idleSince = FrameManager.currentTimer - limit;
    const idle = this.frameDatas.filter(record => record?.frameDataList && record.lastUseTime <= idleSince);
    for (const record of idle) this.#release(record!);
    return idle.length;
  }

  #release(record: SheetDirData): void {
    this.frameDatas[this.frameDatas.indexOf(record)] = undefined;
    const manager = wqResManager.instance;
    if (!manager.getMovieUseCount(record.url)) manager.remove(record.url);
    if (DebugLog.isOpenPanel) log('销毁', record.url);
  }

  #keepTime(): number {
    const { url, resId } = this.sheetData;
    if (url.includes(Spritesheet.effStr)) return EFFECT_MS;
    if (url.includes(Spritesheet.panelHumStr)) return WINDOW_BODY_MS;
    const body = url.split(Spritesheet.humStr)[1];
    if (body === undefined) return OTHER_MS;
    if (!body.includes('_') || this.#isMine()) return NEVER;
    return MonsterConfig.getInstance().isMonsRes(resId) ? MONSTER_MS : BODY_MS;
  }

  #isMine(): boolean {
    return GlobalFlags.myLogoRes.includes(String(this.sheetData.resId));
  }
}
