import { Texture } from 'pixi.js';
import { DisplayNode } from '../display/DisplayNode';
import type { DrawCommand } from '../display/DrawList';
import { Skin, textures } from '../loading/index';
import { START_SHARE } from './layOut';
import type { Align } from './TextStyle';

/** A character with its picture. */
export interface Digit {
  readonly char: string;
  readonly texture: Texture;
}

/** A short text in characters that are cut from one picture. Those that the picture lacks are left out. */
export class DigitText extends DisplayNode {
  readonly #commands: DrawCommand[] = [];
  readonly #skin = new Skin(() => this.textChanged());
  #chars = '';
  #text = '';
  #gap = 0;
  #align: Align = 'left';
  #digits: readonly Digit[] | undefined;

  /** The picture that holds the characters side by side, all equally wide. */
  get skin(): string {
    return this.#skin.url;
  }
  set skin(value: string) {
    this.#skin.url = value;
    this.textChanged();
  }

  /** The characters in the picture, from left to right. */
  get chars(): string {
    return this.#chars;
  }
  set chars(value: string) {
    this.#chars = value;
    this.textChanged();
  }

  get text(): string {
    return this.#text;
  }
  set text(value: string | number | null | undefined) {
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.textChanged();
  }

  /** Between two characters; often less than 0. */
  get gap(): number {
    return this.#gap;
  }
  set gap(value: number) {
    this.#gap = value;
    this.textChanged();
  }

  /** Where the text stands when it has a width of its own. */
  get align(): Align {
    return this.#align;
  }
  set align(value: Align) {
    this.#align = value;
    this.textChanged();
  }

  /** To be called when what is drawn has changed. */
  protected textChanged(): void {
    this.#digits = undefined;
    this.resized();
  }

  /** The characters of the text that the picture holds. */
  protected get digits(): readonly Digit[] {
    this.#digits ??= this.cutDigits();
    return this.#digits;
  }

  /** Hook: finds the picture of each character. */
  protected cutDigits(): readonly Digit[] {
    const chars = [...this.#chars];
    const cells = chars.length ? textures.cells(this.skin, chars.length) : [];
    return [...this.#text].flatMap(char => {
      const texture = cells[chars.indexOf(char)];
      return texture ? { char, texture } : [];
    });
  }

  /** Hook: the room between two neighbours. */
  protected gapBetween(_left: Digit, _right: Digit): number {
    return this.#gap;
  }

  /** The left edge of each digit when the text begins at 0. */
  protected steps(): number[] {
    const steps: number[] = [];
    let x = 0;
    this.digits.forEach((digit, i, all) => {
      steps.push(x);
      const next = all[i + 1];
      if (next) x += digit.texture.width + this.gapBetween(digit, next);
    });
    return steps;
  }

  /** Hook: the left edge of each digit in the control. */
  protected places(): readonly number[] {
    const start = this.hasWidth ? (this.width - this.measureWidth()) * START_SHARE[this.#align] : 0;
    return this.steps().map(step => start + step);
  }

  protected override measureWidth(): number {
    return (this.steps().at(-1) ?? 0) + (this.digits.at(-1)?.texture.width ?? 0);
  }
  protected override measureHeight(): number {
    return this.digits.at(-1)?.texture.height ?? 0;
  }

  protected override fit(): void {
    const places = this.places();
    this.digits.forEach(({ texture }, i) => {
      const command = (this.#commands[i] ??= this.graphics.texture(texture));
      command.texture = texture;
      command.scale.set(1);
      command.x = places[i]!;
    });
    // With another picture's texture PixiJS would gather the whole scene anew.
    for (const spare of this.#commands.slice(this.digits.length)) {
      spare.texture = this.digits[0]?.texture ?? Texture.EMPTY;
      spare.scale.set(0);
    }
  }

  protected override destroyed(): void {
    this.#skin.url = '';
  }
}
