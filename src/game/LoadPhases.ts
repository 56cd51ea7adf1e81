/*
 * Brings in the start-up files in two phases that share #load, #awaited and #next. The data files
 * come first, then their readers run, then the atlases load, and last the items are set up. Each
 * step hands the next one on as a callback, and #end sets isLoaded before it tells the owner.
 */
import { ConfigManager } from '#core/resources/ConfigManager';
import type { LoadItem } from '#core/resources/LoadItem';
import { LoadPriority } from '#core/resources/LoadPriority';
import { ResPath } from '#core/resources/ResPath';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { ItemConfig } from '#data/items/ItemConfig';
import { MapManager } from '#data/map/MapManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import { Handler, loader, parseXml, type ResourceKind, textures } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { ModuleCommand } from '#tables/ModuleCommand';
import { PlatformConst } from '#tables/PlatformConst';
import { TableNames } from '#tables/TableNames';
import { SharedTextures } from '#ui/animation/SharedTextures';
import { configReaders } from './configReaders';

type Files = readonly (readonly [url: string, kind: ResourceKind, isWhole?: (file: unknown) => boolean])[];

/** What arrives may be cut off, or a page that says why there is no file. */
function isXml(file: unknown): boolean {
  // Text that is cut off makes parseXml throw. A well-formed error page parses, so it is told by
  // its root name.
  try {
    return parseXml(file as string).name.toLowerCase() !== 'html';
  } catch {
    return false;
  }
}

/** An empty file may have been cut off. One that stays empty has no rows: all texts may stand in the tables. */
const EMPTY_TIMES = 3;

function isLanguage(): (file: unknown) => boolean {
  // The count belongs to one call of dataFiles(). Empty answers 1 and 2 are refused and the third
  // is taken; other broken text is refused without being counted.
  let emptyTimes = 0;
  return file => ConfigManager.isRowList(file) || (/^\s*$/.test(file as string) && ++emptyTimes >= EMPTY_TIMES);
}

/**
 * A function and not a constant, so the addresses are read from ResPath when loading starts, after
 * they have been fitted to the platform.
 */
export const dataFiles = (): Files => [
  [ResPath.MAP_BIN, 'binary', MapManager.isBundle],
  [ResPath.LANGUAGE_XML, 'text', isLanguage()],
  [ResPath.REDPOINT_XML, 'text', isXml],
  [ResPath.XML_LIB_URL, 'binary', ConfigManager.isLibrary],
  [ResPath.MAGIC_XML, 'text', isXml],
];

/** The pictures that all windows and scenes share. */
export function sharedAtlases(): Files {
  const urls = [ResPath.sceneRes, ResPath.MAINUI_URL, ResPath.Common_URL, 'res/ui/itemRes.json', ResPath.equipIcon];
  if (GameParams.platform === PlatformConst.PF_QQ) {
    urls.push(GameParams.pf === PlatformConst.QQ_QQGAME ? 'res/ui/bz.json' : 'res/ui/yz.json');
  }
  return urls.map(url => [url, 'atlas'] as const);
}

function reportMissingTables(): void {
  for (const name of Object.values(TableNames)) {
    if (!ConfigManager.xmlData.has(name)) console.log('需删除的功能配置', name);
  }
}

/** Loads what the main screen needs: the tables, then the shared pictures. Lost files are asked for again. */
export class LoadPhases {
  isLoaded = false;
  readonly #onLoaded: () => void;
  /** The files of the present phase that have not arrived. */
  readonly #awaited = new Set<string>();
  #next = () => {};

  constructor(onLoaded: () => void) {
    this.#onLoaded = onLoaded;
  }

  start(): void {
    this.#load(dataFiles(), LoadPriority.MIN_MAP, () => this.#readTables());
    GameGlobal.loadBar?.show();
  }

  #load(files: Files, priority: number, next: () => void): void {
    this.#next = next;
    loader.on('error', this, this.#reportLoss);
    // All addresses are noted before the first request. Otherwise a file that arrived at once
    // would empty the set and end the phase early.
    for (const [url] of files) this.#awaited.add(url);
    const arrived = (item: LoadItem) => this.#arrived(item);
    for (const [url, kind, isWhole] of files) {
      wqResManager.instance.addNeeded(url, kind, priority, arrived, isWhole);
    }
  }

  #arrived({ url }: LoadItem): void {
    // delete gives false for a file that is not awaited, so a second arrival cannot end a phase
    // twice. With five files, four arrivals return here and the fifth goes on.
    if (!this.#awaited.delete(url) || this.#awaited.size) return;
    // Taken off before #next, which may start another phase and put the listener on again.
    loader.off('error', this, this.#reportLoss);
    this.#next();
  }

  #reportLoss(url: string): void {
    // A loss is only reported. The address stays in #awaited, so the phase goes on waiting for it.
    console.warn(`load error --> ${url}`);
    if (GameParams.isCreate) GameGlobal.writeLog(40);
  }

  #readTables(): void {
    // The library is unpacked first, because the check for missing tables and the readers look
    // into it.
    ConfigManager.parseJsonFile(ResPath.XML_LIB_URL);
    if (GameParams.debugMode) reportMissingTables();
    const readers = configReaders.map(read => new Handler(null, read));
    SeparateFrame.eachFrameCallOne(readers, new Handler(this, this.#loadPictures));
  }

  #loadPictures(): void {
    DispatchManager.dispatchEvent(ModuleCommand.CONFIG_RESOLVE_END);
    if (GameParams.platform === PlatformConst.PF_QQ) console.log('登入加载qq平台资源');
    this.#load(sharedAtlases(), LoadPriority.NEAR_MAP, () => this.#readItems());
  }

  #readItems(): void {
    SharedTextures.init();
    SharedTextures.init2();
    textures.placeholder = SharedTextures.blackAlpha;
    AttrConfig.init();
    const items = ItemConfig.getInstance();
    // Set before init(), so that the end is heard even if the items are ready at once.
    items.callBack = new Handler(this, this.#end);
    items.init();
  }

  #end(): void {
    // Must come before the callback: GameMain reads isLoaded there and would otherwise turn back.
    this.isLoaded = true;
    if (GameParams.isCreate) GameGlobal.writeLog(24);
    this.#onLoaded();
  }
}
