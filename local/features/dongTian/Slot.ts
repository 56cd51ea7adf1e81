import type { Player } from '#local/Player';
import { personOf } from '#local/people';
import type { DTTreasureVO, Part } from '#proto';
import { secondsFor } from './rows';

export interface Treasure {
  readonly templateId: number;
  readonly count: number;
  readonly level: number;
  /** Until then only its owner may take it. After that it is gone. */
  readonly specialUntil?: number;
}

/** The workers of one player at a treasure. All moments are seconds. */
export interface Crew {
  readonly userId: string;
  readonly workers: number;
  readonly from: number;
  readonly until: number;
  /** The share of the way that lay behind them at `from`. */
  readonly done: number;
}

const SECONDS = { least: 20, most: 90 };

const progressOf = ({ from, until, done }: Crew, now: number) =>
  Math.min(1, done + ((1 - done) * (now - from)) / (until - from));

/** A place of a land, with its treasure and those who pull at it. */
export class Slot {
  treasure?: Treasure;
  owner?: Crew;
  robber?: Crew;
  /** When an empty one gets a new treasure. */
  growsAt = 0;

  constructor(
    readonly landId: string,
    readonly index: number,
  ) {}

  /** Those who finish first. A tie goes to the owner. */
  get leader(): Crew | undefined {
    return this.robber && this.robber.until < (this.owner?.until ?? Infinity) ? this.robber : this.owner;
  }

  crewOf(userId: string): Crew | undefined {
    return [this.owner, this.robber].find(crew => crew?.userId === userId);
  }

  /** What so many workers would do from now on. They keep what the player's have done so far. */
  plan(userId: string, workers: number, now: number, slowness = 1): Crew {
    const before = this.crewOf(userId);
    if (before?.workers === workers) return before;
    const done = before ? progressOf(before, now) : 0;
    const alone = secondsFor(this.treasure?.level ?? 1) * slowness;
    const seconds = Math.min(SECONDS.most, Math.max(SECONDS.least, (2 * alone) / (workers + 1)));
    return { userId, workers, done, from: now, until: now + Math.max(1, Math.round(seconds * (1 - done))) };
  }

  place(userId: string, crew: Crew | undefined): void {
    if (userId === this.landId) this.owner = crew;
    else this.robber = crew;
  }

  fill(treasure: Treasure | undefined, growsAt = 0): void {
    Object.assign(this, { treasure, growsAt, owner: undefined, robber: undefined });
  }

  record(player: Player): Part<DTTreasureVO> {
    const { landId: userId, index, treasure, owner, robber, leader } = this;
    if (!treasure) return { userId, index };
    const { templateId, count, level, specialUntil: specialTime } = treasure;
    const { head: myHead, nickName: myName } = personOf(player, userId);
    const thief = robber && personOf(player, robber.userId);
    const pull = leader ? Math.round(100 * progressOf(leader, player.clock.seconds)) : 0;
    return {
      ...{ userId, index, level, specialTime, item: { templateId, count }, pos: leader === owner ? pull : -pull },
      ...{ myHead, myName, myFuwaNum: owner?.workers, myRemainTime: owner?.until },
      ...{ robUserId: thief?.userId, robHead: thief?.head, robName: thief?.nickName },
      ...{ robFuwaNum: robber?.workers, robRemainTime: robber?.until },
    };
  }
}
