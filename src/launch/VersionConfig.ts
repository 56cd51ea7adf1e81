import { GameParams } from './GameParams';
import { MainVersion, type VersionTable } from './MainVersion';

/** "version.json" of the content server. */
interface VersionFile {
  v?: string | number;
  files: VersionTable;
  paths: VersionTable;
  cache?: VersionTable;
}

const LIBRARY = 'res/xmllib/xmllib.lib';

function parse(text: string): Partial<VersionFile> | null {
  try {
    return JSON.parse(text);
  } catch (fault) {
    console.error('版本号文件解析出错:', fault);
    return null;
  }
}

/** A new login client brings a new configuration library, whatever the version file says. */
function renewLibrary(table: VersionTable): void {
  if (table[LIBRARY]) table[LIBRARY] = `${table[LIBRARY]}_${GameParams.loginVersion}`;
}

/** Reads which version each file of the content server has. */
export class VersionConfig {
  static #instance?: VersionConfig;

  static getInstance(): VersionConfig {
    VersionConfig.#instance ??= new VersionConfig();
    return VersionConfig.#instance;
  }

  verTxt = '';

  /** Takes the file's text and says whether it could be used. If not, all versions stay as they were. */
  init(text: string): boolean {
    this.verTxt = text;
    const { v, files, paths, cache } = parse(text) ?? {};
    if (!files || !paths) {
      console.error(text ? '版本号文件格式错误' : '版本文件加载出错');
      return false;
    }
    if (v) {
      MainVersion.v = String(v);
      MainVersion.version = `?v=${v}`;
    }
    for (const table of [files, cache ?? {}]) renewLibrary(table);
    MainVersion.fileVerDict = files;
    MainVersion.pathVerDict = paths;
    if (cache) MainVersion.cacheVerDict = cache;
    return true;
  }
}
