import { DongTianData } from '#data/home/DongTianData';
import type { DTTreasureVO } from '#proto';
import { ownWorkersAt } from './landRules';

/** How many of the player's workers a treasure is to have: those that it starts from, and those that he has added. */
export class WorkerChoice {
  readonly limit: number;
  #base: number;
  #added = 0;

  constructor(private readonly slot: DTTreasureVO) {
    this.limit = DongTianData.getInstance().sendNumDic.get(slot.level) ?? 0;
    this.#base = ownWorkersAt(slot);
  }

  get count(): number {
    return this.#base + this.#added;
  }

  /** Workers may have left for other treasures since he chose. */
  get shown(): number {
    return this.#idle > 0 && this.slot.myFuwaNum === 0 ? Math.min(this.count, this.#idle) : this.count;
  }

  get hasNobody(): boolean {
    return this.#base === 0 && this.#idle === 0;
  }

  get #idle(): number {
    return DongTianData.getInstance().msg?.freeNum ?? 0;
  }

  /** A first worker is chosen by himself. */
  begin(): void {
    if (this.count === 0 && this.#idle > 0) this.#base = 1;
  }

  /** Tells whether there was one to add. */
  add(): boolean {
    const areAllChosen = this.#added >= this.#idle || (this.slot.myFuwaNum === 0 && this.count >= this.#idle);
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
