import { entriesOf, numberPairsOf, numbersOf } from '#core/resources/rows';
import type { Chance } from '#local/Chance';
import { type Given, listOf } from '#local/goods';
import { stacksOf } from '#local/itemRows';
import { WHOLE } from '#local/power';
import type { animalVo } from '#proto';
import { huntingAnimal, huntingBase, huntingBaseXy, type huntingGameLevels, MEAT } from './grounds';

type Ground = (typeof huntingGameLevels)[number];
type Kind = (typeof huntingAnimal)[number];

/** How many prey the scene holds at most, and how many come in a second. */
const MOST = 7;
const AT_ONCE = { least: 1, most: 2 };
/** The card's bait draws the qualities from this one on. */
const RARE = 4;

/** One game: the prey that stands in the scene, and what has become of the rest. */
export class Chase {
  /** By quality, from the lowest. */
  readonly killed = huntingAnimal.map(() => 0);
  readonly escaped = huntingAnimal.map(() => 0);
  readonly #standing = new Map<number, { kind: Kind; point: number }>();
  readonly #booty: Given[] = [];
  #lastId = 0;

  constructor(
    private readonly ground: Ground,
    private readonly chance: Chance,
    private readonly hasCard: boolean,
  ) {}

  get rewards(): Given[] {
    return listOf(this.#booty);
  }

  /** New prey, on points that are free. */
  spawn(count = this.chance.between(AT_ONCE.least, AT_ONCE.most)): animalVo[] {
    const taken = [...this.#standing.values()].map(({ point }) => point);
    const free = huntingBaseXy.filter(({ uId }) => !taken.includes(uId));
    return this.chance.some(free, Math.min(count, MOST - taken.length)).map(({ uId: point }) => {
      const kind = this.chance.pick(huntingAnimal, ({ quality }) => this.#weightOf(quality));
      this.#standing.set(++this.#lastId, { kind, point });
      return { uid: this.#lastId, templateId: kind.id, point };
    });
  }

  /** Prey that does not stand there counts for nothing. */
  remove(uid: number, isKilled: boolean): void {
    const kind = this.#standing.get(uid)?.kind;
    if (!kind) return;
    this.#standing.delete(uid);
    (isKilled ? this.killed : this.escaped)[kind.quality - 1]!++;
    if (isKilled) this.#booty.push(...stacksOf(kind.rew), ...this.#dropsOf(kind));
  }

  #weightOf(quality: number): number {
    const bait = this.hasCard && quality >= RARE ? huntingBase.animalWeightShow : 0;
    return numberPairsOf(this.ground.animalWeightShow).get(quality)! * (WHOLE + bait);
  }

  #dropsOf({ endRew, endRewBaseNum }: Kind): Given[] {
    return numbersOf(endRew).map((templateId, place) => {
      const [least = 0, most = least] = entriesOf(endRewBaseNum)[place]!.map(Number);
      const count = Math.ceil(
        this.chance.between(least, most) + (numberPairsOf(this.ground.rewUp).get(templateId) ?? 0),
      );
      return {
        templateId,
        count: this.hasCard && templateId === MEAT ? count * (1 + huntingBase.rewUp / WHOLE) : count,
      };
    });
  }
}
