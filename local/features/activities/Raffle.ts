/*
 * Draws weighted prizes for tickets and keeps for each player the number of draws, the draws since
 * the first prize and the wins of each place. Each single draw updates that record before the next
 * one begins, so limits and the guarantee also hold within a draw of ten. The milestones count the
 * same draws, and the replies are worked out from the record each time.
 */
import { bagOf } from '#local/Bag';
import { listOf } from '#local/goods';
import type { Player } from '#local/Player';
import { TaskList } from '#local/TaskList';
import { mustRun } from './season';

/** The odds are in hundredths of a percent. */
type Prize = readonly [goods: string, odds: number, limit?: number];

/** The first prize comes at the latest with this draw. */
const GUARANTEE = 50;
const GOALS = [10, 30, 60, 100, 200];
/**
 * A grown role begins with these draws, and they count towards the guarantee too: its 15th own
 * draw is number 50 and brings the first prize at the latest.
 */
const HEAD_START = 35;

/** Ten prizes that are drawn for a ticket each, and five rewards for the number of draws. */
export class Raffle {
  readonly #milestones: TaskList;

  constructor(
    private readonly name: string,
    private readonly ticket: number,
    private readonly prizes: readonly Prize[],
    rewards: readonly string[],
  ) {
    const counts = (player: Player) => this.#kept(player).draws;
    this.#milestones = new TaskList(
      `${name}Milestones`,
      rewards.map((reward, index) => {
        // The id equals the number of draws needed, so claim can use the client's number as the
        // id.
        return { id: GOALS[index]!, need: GOALS[index]!, counts, reward, atFirst: index ? undefined : 'claimed' };
      }),
    );
  }

  get baseRows() {
    return [{ id: 1, csm: `${this.ticket},1` }];
  }

  get prizeRows() {
    return this.prizes.map(([rewProps, oddsShow], index) => ({ id: index + 1, rewProps, oddsShow }));
  }

  state(player: Player) {
    const { draws, sinceFirstPrize, won } = this.#kept(player);
    const propsVO = this.prizes.map(([goods, , num = 0], place) => {
      // Without a limit both numbers are 0. With a limit of 20 and 3 won, currentNum is 17.
      return { id: place + 1, index: place + 1, num, currentNum: num && num - won[place]!, reward: listOf(goods)[0] };
    });
    const assure = this.#isLeft(player, 0) ? GUARANTEE : 0;
    const haveNum = bagOf(player).balanceOf(this.ticket);
    return { num: draws, haveNum, propsVO, assure, currentAssure: sinceFirstPrize };
  }

  track(player: Player) {
    return this.#milestones.of(player).map(({ need, state, reward }) => {
      return { num: need, state: state === 'claimed' ? 2 : 0, reward: listOf(reward)[0] };
    });
  }

  /** Of several prizes the rarest is the one that is pointed at. */
  draw(player: Player, times: number) {
    mustRun(player);
    if (times !== 1 && times !== 10) player.refuse('数量有误');
    player.pay(`${this.ticket},1`, times);
    const places = Array.from({ length: times }, () => this.#drawOne(player));
    const reward = places.flatMap(place => player.grant(this.prizes[place]![0]));
    // The sort changes places itself, so the rewards are granted before it, in the order of the
    // draws.
    const [rarest] = places.sort((a, b) => this.prizes[a]![1] - this.prizes[b]![1]);
    return { ...this.state(player), reward, gridId: rarest! + 1 };
  }

  claim(player: Player, num: number) {
    const reward = this.#milestones.claim(player, num);
    return { num, reward, rewardVO: this.track(player) };
  }

  canClaim(player: Player): boolean {
    return this.#milestones.canClaim(player);
  }

  #drawOne(player: Player): number {
    const kept = this.#kept(player);
    // Exhausted prizes drop out, so at least one prize must have no limit, or there would be
    // nothing to pick from.
    const left = [...this.prizes.keys()].filter(place => this.#isLeft(player, place));
    const isGuaranteed = ++kept.sinceFirstPrize >= GUARANTEE && left.includes(0);
    const place = isGuaranteed ? 0 : player.chance.pick(left, one => this.prizes[one]![1]);
    // Place 0 is the first prize; won by luck or by guarantee, it restarts the count.
    if (!place) kept.sinceFirstPrize = 0;
    kept.draws++;
    kept.won[place]!++;
    return place;
  }

  #isLeft(player: Player, place: number): boolean {
    return this.#kept(player).won[place]! < (this.prizes[place]![2] ?? Number.POSITIVE_INFINITY);
  }

  #kept({ store, role }: Player) {
    const draws = role.isGrown ? HEAD_START : 0;
    return store.part(this.name, () => ({ draws, sinceFirstPrize: draws, won: this.prizes.map(() => 0) }));
  }
}
