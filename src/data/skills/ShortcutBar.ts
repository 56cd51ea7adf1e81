import { numbersOf } from '#core/resources/rows';
import { HangUpConfig } from '#data/HangUpConfig';
import type { SkillVO } from '#proto';
import { LearnedSkills } from './LearnedSkills';
import { ShortcutVO } from './ShortcutVO';
import { SkillConfig } from './SkillConfig';

const SLOTS = 12;
const ITEM_SLOTS = 3;
/** The first of the quick items stands on the tenth slot. */
const ITEMS_START = 9;
const EMPTY = '0,0';

const startText = () => Array<string>(SLOTS).fill(EMPTY).join('|');
/** Where the tables put a skill, from 0; below that nowhere. */
const placeOf = (id: number) => (SkillConfig.getInstance().getSkillListVO(id)?.shortcuts || 0) - 1;

/** The shortcut bar: skills, then quick items. Its stored text reads "id,type" for each slot, joined by "|". */
export class ShortcutBar extends LearnedSkills {
  static readonly shortLen = SLOTS;
  static readonly propStartIndx = ITEMS_START;

  currShortList: (ShortcutVO | undefined)[] = Array(SLOTS).fill(undefined);
  _shortkeyData = startText();
  /** Whether the bar was restored with all its items. */
  shorcutInited = false;

  /** Restores the bar: the items from its text, the skills from their places in the tables. */
  initShortcutData(text: string, skillList: readonly SkillVO[]): void {
    if (!text || this.shorcutInited) return;
    this._shortkeyData = text;
    const entries = text.split('|');
    const end = Math.max(entries.length, SLOTS);
    const places = Array.from({ length: ITEM_SLOTS }, (_, index) => end - ITEM_SLOTS + index);
    for (const place of places) {
      const [id = 0, type = 0] = numbersOf(entries[place]);
      if (id > 0) this.#put(place, type, id);
    }
    this.shorcutInited = places.every(place => this.currShortList[place]);
    for (const { id } of skillList) this.#addSkill(id);
  }

  /** The bar of a new role. */
  newPlayerInitShortcut(): void {
    this.clearShortcuts();
    for (const id of [...this.zhudongSkillDic.keys()].sort((a, b) => a - b)) {
      const place = placeOf(id);
      if (place >= 0) this.#put(this.#freePlaceFrom(place), ShortcutVO.SKILL, id);
    }
    for (const { slot, id } of HangUpConfig.getInstance().quickProps) {
      if (slot) this.#put(slot + ITEMS_START - 1, ShortcutVO.ITEM, id);
    }
  }

  /** A slot by its number, from 1. */
  getShortcutByGridId(gridId: number): ShortcutVO | undefined {
    return this.currShortList[gridId - 1];
  }

  getShortcutVoByIdx(index: number): ShortcutVO | undefined {
    return this.currShortList[index];
  }

  /** The first slot with a skill or item. */
  getShortcutVo(id: number): ShortcutVO | undefined {
    return this.currShortList.find(shortcut => shortcut?.id === id);
  }

  /** Puts a skill where the tables want it. */
  updateShortcutData({ id }: { readonly id: number }): void {
    const place = placeOf(id);
    if (place >= 0) this.#put(place, ShortcutVO.SKILL, id);
  }

  /** Puts something on its slot. If it stood on another one, the two change places. */
  updateShortcutsReplace(shortcut: ShortcutVO): void {
    const source = this.getShortcutVo(shortcut.id)?.index;
    const replaced = this.currShortList[shortcut.index];
    if (source !== undefined) this.clearSingleShortcuts(source);
    if (source !== undefined && replaced) this.#put(source, replaced.type, replaced.id);
    this.currShortList[shortcut.index] = shortcut;
  }

  /** Takes off the skills that are no longer learned. */
  refershShortList(): void {
    for (const shortcut of this.currShortList) {
      if (shortcut?.type !== ShortcutVO.SKILL || this.getSkillData(shortcut.id)?.learn) continue;
      this.clearSingleShortcuts(shortcut.index);
    }
  }

  clearShortcuts(): void {
    this.currShortList = Array(SLOTS).fill(undefined);
  }

  clearSingleShortcuts(index: number): void {
    this.currShortList[index] = undefined;
  }

  /** The text under which the bar is stored. */
  getSaveShortKeyData(): string {
    const entries = Array.from(this.currShortList, shortcut => (shortcut ? `${shortcut.id},${shortcut.type}` : EMPTY));
    return (this._shortkeyData = entries.join('|'));
  }

  #put(index: number, type: number, id: number): void {
    this.currShortList[index] = new ShortcutVO(index, type, id);
  }

  /** Puts a skill on its place or the next free one. The bar grows if it must. */
  #addSkill(id: number): void {
    let place = placeOf(id);
    if (place < 0) return;
    while (this.currShortList[place]) place++;
    this.#put(place, ShortcutVO.SKILL, id);
  }

  /** The next free slot, going round; the last one on the way if all are taken. */
  #freePlaceFrom(start: number): number {
    const places = Array.from({ length: SLOTS }, (_, step) => (start + step) % SLOTS);
    return places.find(place => !this.currShortList[place]) ?? places.at(-1)!;
  }
}
