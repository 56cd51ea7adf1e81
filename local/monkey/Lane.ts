import { clock } from '#engine';

/** What travels one way, by the test's clock. Nothing overtakes. */
export class Lane {
  readonly #underWay: { due: number; readonly arrive: () => unknown }[] = [];

  get isEmpty(): boolean {
    return !this.#underWay.length;
  }

  add(ms: number, arrive: () => unknown): void {
    this.#underWay.push({ due: clock.steady() + ms, arrive });
  }

  /** What is under way has come too. */
  hurry(): void {
    for (const one of this.#underWay) one.due = clock.steady();
  }

  /** What has come by now, with all that is added meanwhile and due at once. */
  *takeDue(): Generator<() => unknown> {
    while (this.#underWay[0] && this.#underWay[0].due <= clock.steady()) yield this.#underWay.shift()!.arrive;
  }
}
