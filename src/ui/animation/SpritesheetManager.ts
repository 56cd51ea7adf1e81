import type { KeptPictures } from '#core/resources/MemoryWatch';
import { wqResManager } from '#core/resources/wqResManager';
import { single } from '#core/Singleton';
import type { SheetData } from './SheetData';
import { Spritesheet } from './Spritesheet';

/** More than so many directions at once would be felt. */
const MOST_RELEASED = 5;

/** Keeps the sprite sheets, and releases their pictures when memory is short. */
export class SpritesheetManager implements KeptPictures {
  static get instance(): SpritesheetManager {
    return single(SpritesheetManager);
  }

  /** By the sheet's address. */
  readonly sheetDic = new Map<string, Spritesheet>();
  /** Those that are never released. */
  readonly baseSheetDic = new Map<string, Spritesheet>();
  readonly sheetVect: Spritesheet[] = [];
  /** Where the next pass goes on; each goes from the last sheet to the first. */
  #cursor = 0;

  constructor() {
    wqResManager.instance.memory.kept = this;
  }

  get disposeDec(): number {
    return Spritesheet.disposeDec;
  }
  set disposeDec(value: number) {
    Spritesheet.disposeDec = value;
  }

  /** The sheet of an address. A new one begins to load a direction if one is named. */
  getSpritesheet(sheetData: SheetData, direction = -1): Spritesheet {
    const { url, isBase } = sheetData;
    const known = this.sheetDic.get(url) ?? this.baseSheetDic.get(url);
    if (known) return known;
    const sheet = new Spritesheet({ ...sheetData });
    if (isBase) this.baseSheetDic.set(url, sheet);
    else this.addSpritesheet(url, sheet);
    if (direction >= 0) sheet.loadSheet(direction);
    return sheet;
  }

  isLoadedSpritesheet(url: string): boolean {
    return this.sheetDic.has(url);
  }

  addSpritesheet(url: string, sheet: Spritesheet): void {
    this.sheetDic.set(url, sheet);
    if (!this.sheetVect.includes(sheet)) this.sheetVect.push(sheet);
  }

  updateMyResDisTime(): void {
    for (const sheet of this.sheetVect) sheet.updateMyResDisTime();
  }

  batchDispose(): void {
    this.#pass(sheet => sheet.checkDispose(), 0);
  }

  onWarningDispose(): void {
    this.#pass(sheet => sheet.onWarnDispose(), MOST_RELEASED);
  }

  /** Goes on until more than so many directions are gone, or the first sheet has been asked. */
  #pass(release: (sheet: Spritesheet) => number, most: number): void {
    if (this.#cursor < 0) this.#cursor = this.sheetVect.length - 1;
    let released = 0;
    while (this.#cursor >= 0 && released <= most) {
      const sheet = this.sheetVect[this.#cursor--];
      if (sheet) released += release(sheet);
    }
  }
}
