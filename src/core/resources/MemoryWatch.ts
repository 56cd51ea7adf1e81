import { runGuarded } from '#core/schedule/runGuarded';
import { loader, textures } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { GlobalFlags } from '#tables/GlobalFlags';

/** Pictures that their owner keeps for the next time, such as the sheets of actors and effects. */
export interface KeptPictures {
  /** The share of their usual time for which they are kept while memory is short. */
  disposeDec: number;
  /** Releases some that have not been used for long. */
  batchDispose(): void;
  /** Releases as much as can be missed. */
  onWarningDispose(): void;
}

const USUAL_SHARE = 0.5;
const PATIENCE = 10;

/** Looks once a second at the graphics memory that the pictures take, and has some released above two levels. */
export class MemoryWatch {
  WARN_MEMORY = 1_500_000_000;
  RECOVER_MEMORY = 500_000_000;
  /** Put here by their owner. */
  kept: KeptPictures | null = null;
  #seconds = 0;
  /** For how many seconds memory has been short, and after how many more is given up. */
  #warnedFor = 0;
  #patience = PATIENCE;

  constructor() {
    if (!GameParams.onMobile) return;
    this.WARN_MEMORY = GlobalFlags.isIOS ? 900_000_000 : 1_024_000_000;
    this.RECOVER_MEMORY = 400_000_000;
  }

  check(): void {
    this.#seconds++;
    const { memory } = textures;
    if (memory > this.WARN_MEMORY) this.#warn();
    else if (this.#seconds % 4 === 1) this.#recover(memory);
  }

  /** The platform says that memory is short. */
  lower(): void {
    console.warn('内存预警===');
    GameGlobal.writeLog(51);
    this.RECOVER_MEMORY = 300_000_000;
    loader.releaseUnused();
    GameGlobal.swan?.triggerGC?.();
  }

  #warn(): void {
    const { kept } = this;
    if (++this.#warnedFor > this.#patience) {
      this.#patience += PATIENCE;
      if (kept) kept.disposeDec /= 2;
    }
    this.#release(() => kept?.onWarningDispose());
  }

  #recover(memory: number): void {
    this.#warnedFor = 0;
    this.#patience = PATIENCE;
    if (this.kept) this.kept.disposeDec = USUAL_SHARE;
    if (memory > this.RECOVER_MEMORY) this.#release(() => this.kept?.batchDispose());
  }

  #release(release: () => void): void {
    loader.releaseUnused();
    runGuarded(release, GameParams.debug);
  }
}
