import { entriesOf } from '#core/resources/rows';
import type { Chance } from '#local/Chance';
import type { XmExtAttrVO } from '#proto';
import { STAGES, type TowerStage, xmtChapter, xmtExtraAtt, xmtExtraAttPlace } from './tower';

const OFFERS = 3;
const QUALITIES = { least: 2, most: 5 };
/** What a bonus gives for each grade of quality and each level, in hundredths of a percent. */
const STEP = 100;

const bonusOf = (key: string, quality: number, level: number, id = 0): XmExtAttrVO => {
  return { key, quality, level, id, value: `${STEP * quality * level}` };
};

/** How far a role is in the tower, and with which bonuses. */
export class Climb {
  /** How many stages it has passed since the last reset, and at the most. */
  passed = 0;
  best = 0;
  held: XmExtAttrVO[] = [];
  /** How many choices are due. */
  due = 0;
  set = '';
  isAuto = 0;
  #offer: XmExtAttrVO[] | undefined;

  constructor(private readonly chance: Chance) {}

  /** After the last stage that one stays. */
  get stage(): TowerStage {
    return xmtChapter[this.passed] ?? xmtChapter.at(-1)!;
  }

  /** The whole floors that were passed before the reset, and not since. */
  get sweepable(): TowerStage[] {
    return xmtChapter.slice(this.passed, this.best).filter(({ chapterId }) => chapterId === STAGES);
  }

  /** It stays the same until it is taken or given up. */
  get offer(): XmExtAttrVO[] {
    const draw = ({ extraAttKey }: { extraAttKey: string }) =>
      bonusOf(extraAttKey, this.chance.between(QUALITIES.least, QUALITIES.most), 1);
    return this.due ? (this.#offer ??= this.chance.some(xmtExtraAtt, OFFERS).map(draw)) : [];
  }

  get freeSlot(): number | undefined {
    const isFree = (slot: number) => !this.held.some(({ id }) => id === slot);
    return xmtExtraAttPlace.find(slot => slot.chapter <= this.stage.id && isFree(slot.extraAttPlaceID))
      ?.extraAttPlaceID;
  }

  /** Every second stage of a floor brings a choice. */
  climbTo(passed: number): void {
    this.due += xmtChapter.slice(this.passed, passed).filter(({ chapterId }) => chapterId % 2 === 0).length;
    this.passed = passed;
    this.best = Math.max(this.best, passed);
  }

  /** Raises its like, or puts it into a free slot, or in the place of another. Tells whether there was room. */
  take({ key, quality }: XmExtAttrVO, replaced?: XmExtAttrVO): boolean {
    const like = this.held.find(one => one.key === key && one.quality === quality);
    const slot = like?.id ?? this.freeSlot ?? replaced?.id;
    if (!slot) return false;
    this.held = [...this.held.filter(({ id }) => id !== slot), bonusOf(key, quality, 1 + (like?.level ?? 0), slot)];
    this.giveUp();
    return true;
  }

  giveUp(): void {
    this.due--;
    this.#offer = undefined;
  }

  /** Makes all choices that are due: by the preferences, else by quality. Only a lesser bonus gives way. */
  chooseByItself(): void {
    const liked = entriesOf(this.set).map(([, key]) => key);
    const worth = ({ key, quality }: XmExtAttrVO) =>
      (liked.includes(key) ? 10 * (liked.length - liked.indexOf(key)) : 0) + quality;
    while (this.due) {
      const best = [...this.offer].sort((a, b) => worth(b) - worth(a))[0]!;
      const lesser = [...this.held].sort((a, b) => worth(a) - worth(b)).find(one => worth(one) < worth(best));
      if (!this.take(best, lesser)) this.giveUp();
    }
  }

  /** Who has passed a floor begins anew each day, and may sweep up to there. */
  reset(): void {
    if (this.best < STAGES) return;
    Object.assign(this, { passed: 0, held: [], due: 0 });
    this.#offer = undefined;
  }
}
