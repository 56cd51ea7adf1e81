import { localStore } from '#engine';
import type { CachedFile } from '#launch/GameGlobal';

const KEY = 'keptFiles';

/** What a mini-game has kept as files of its own from earlier starts, by plain url. */
class FileTable {
  /** The platform's folder for them; ends in "/". */
  folder = '';
  #files?: Map<string, CachedFile>;

  get files(): Map<string, CachedFile> {
    this.#files ??= new Map(Object.entries((localStore.getJson(KEY) as Record<string, CachedFile> | undefined) ?? {}));
    return this.#files;
  }

  /** In bytes. */
  get usedSize(): number {
    return [...this.files.values()].reduce((sum, file) => sum + file.size, 0);
  }

  /** Remembers the table for the next start. */
  write(): void {
    localStore.setJson(KEY, Object.fromEntries(this.files));
  }

  /** Back to the start values, for tests. */
  reset(): void {
    this.folder = '';
    this.#files = undefined;
  }
}

export const KeptFiles = new FileTable();
