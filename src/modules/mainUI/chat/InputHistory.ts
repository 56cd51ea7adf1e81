/** What the player has sent, to be called up again with the arrow keys. */
export class InputHistory {
  readonly #texts: string[] = [];
  /** How far back the player has gone: 0 is the newest text. */
  #back = -1;

  add(text: string): void {
    if (text !== this.#texts.at(-1)) this.#texts.push(text);
    this.#back = -1;
  }

  older(): string | undefined {
    return this.#goTo(this.#back + 1);
  }

  newer(): string | undefined {
    return this.#goTo(this.#back - 1);
  }

  #goTo(back: number): string | undefined {
    this.#back = Math.max(0, Math.min(back, this.#texts.length - 1));
    return this.#texts.at(-1 - this.#back);
  }
}
