import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { madeUpScore, people, ranking } from '#local/people';
import { logFight } from './rivals';

/** The scores of a contest: made up for the people, and changed by the role's fights. */
export class ScoreBoard {
  /** `best` is about what the strongest has. */
  constructor(
    private readonly contest: string,
    private readonly best: number,
  ) {}

  scoreOf(player: Player, person: Readonly<Person> = player.role): number {
    const isFresh = person === player.role && !player.role.isGrown;
    const first = isFresh ? 0 : madeUpScore(person, this.contest, this.best);
    // The role's power changes; its score must not follow.
    const scores = this.#scores(player);
    if (!scores.has(person.userId)) scores.set(person.userId, first);
    return scores.get(person.userId)!;
  }

  /** No score falls below 0. */
  change(player: Player, person: Readonly<Person>, by: number): { userId: string; score: number; change: number } {
    const before = this.scoreOf(player, person);
    const score = Math.max(before + by, 0);
    this.#scores(player).set(person.userId, score);
    return { userId: person.userId, score, change: score - before };
  }

  /** The winner gains the stake and the loser gives up half of it. The fight goes into the log. */
  settle(player: Player, rival: Readonly<Person>, isWin: boolean, stake: number) {
    const loss = -Math.floor(stake / 2);
    const own = this.change(player, player.role, isWin ? stake : loss);
    const other = this.change(player, rival, isWin ? loss : stake);
    logFight(player, this.contest, { rival, isWin, change: own.change, rivalChange: other.change });
    return { own, other };
  }

  ranking(player: Player, among = people): ReturnType<typeof ranking> {
    return ranking(player, person => this.scoreOf(player, person), { among });
  }

  /** By user id. */
  #scores({ store }: Player): Map<string, number> {
    return store.part(`${this.contest}Scores`, () => new Map());
  }
}
