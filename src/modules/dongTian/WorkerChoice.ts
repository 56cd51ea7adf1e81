import { DongTianData } from '#data/home/DongTianData';
import type { DTTreasureVO } from '#proto';
import { ownWorkersAt } from './landRules';

/** How many of the player's workers a treasure is to have: those that it starts from, and those that he has added. */
export class WorkerChoice {
  readonly limit: number;
  #base: number;
  #added = 0;

  /** Where he has none, a first one is chosen by himself. */
  constructor(private readonly slot: DTTreasureVO) {
    this.limit = DongTianData.getInstance().sendNumDic.get(slot.level) ?? 0;
    this.#base = ownWorkersAt(slot) || Math.min(1, this.#idle);
  }

  get count(): number {
    return this.#base + this.#added;
  }

  /** Workers may have left for other treasures since he chose. */
  get shown(): number {
    return this.#idle > 0 && this.#isUntouched ? Math.min(this.count, this.#idle) : this.count;
  }

  get hasNobody(): boolean {
    return this.#base === 0 && this.#idle === 0;
  }

  /** Neither its owner's workers nor the player's are there. */
  get #isUntouched(): boolean {
    return this.slot.myFuwaNum === 0 && ownWorkersAt(this.slot) === 0;
  }

  get #idle(): number {
    return DongTianData.getInstance().msg?.freeNum ?? 0;
  }

  /** Tells whether there was one to add. */
  add(): boolean {
    const areAllChosen = this.#added >= this.#idle || (this.#isUntouched && this.count >= this.#idle);
    if (areAllChosen || this.count >= this.limit) return false;
    this.#added++;
    return true;
  }

  /** The last one stays. */
  remove(): boolean {
    if (this.count <= 1) return false;
    if (this.#added > 0) this.#added--;
    else this.#base--;
    return true;
  }
}
