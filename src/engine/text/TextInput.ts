import { Plate, type SizeGrid } from '../display/Plate';
import type { PointerInfo } from '../display/Pointer';
import { stage } from '../display/Stage';
import { Skin } from '../loading/index';
import { timers } from '../time/Timers';
import { acceptTyping } from './acceptTyping';
import { type KeyInfo, keyboards } from './Keyboard';
import { linesOf } from './Label';
import type { Paragraph } from './layOut';
import { TextBox } from './TextBox';
import { textDefaults } from './textDefaults';

/**
 * A field to type in. Raises "input" when the player has changed its text, "enterKey", "keyDown" and "keyUp" with the
 * key, "focus" and "blur".
 */
export class TextInput extends TextBox {
  /** Characters that may be typed, such as "0-9/"; empty for all. */
  allowed = '';
  /** How many characters can be typed; 0 for any number. A longer text that the program sets is kept. */
  maxChars = 0;
  /** Whether the player can type. */
  editable = true;

  readonly #plate = this.addBack(new Plate());
  readonly #skin = new Skin(texture => {
    this.#plate.texture = texture;
    this.resized();
  });
  #text = '';
  #prompt = '';
  #promptColor = textDefaults.promptColor;
  #password = false;
  #multiline = false;
  #caret = 0;
  /** Enter went down here and has yet to come up. */
  #isEntering = false;

  constructor() {
    super();
    this.surface.setChildIndex(this.#plate, 0);
    this.valign = 'middle';
    this.overflow = 'hidden';
  }

  get text(): string {
    return this.#text;
  }
  set text(value: string | number | null | undefined) {
    this.#write(String(value ?? ''));
    this.caret = this.#text.length;
  }

  /** Shown while the field is empty. */
  get prompt(): string {
    return this.#prompt;
  }
  set prompt(value: string) {
    this.#prompt = value;
    this.textChanged();
  }
  get promptColor(): string {
    return this.#promptColor;
  }
  set promptColor(value: string) {
    this.#promptColor = value;
    this.textChanged();
  }

  /** Shows dots in place of the text. */
  get password(): boolean {
    return this.#password;
  }
  set password(value: boolean) {
    this.#password = value;
    this.textChanged();
  }

  /** Takes several lines, from the top. */
  get multiline(): boolean {
    return this.#multiline;
  }
  set multiline(value: boolean) {
    this.#multiline = this.wordWrap = value;
    this.valign = value ? 'top' : 'middle';
  }

  /** Before which character the next one is typed. */
  get caret(): number {
    return this.#caret;
  }
  set caret(value: number) {
    this.#moveCaret(value);
    keyboards.current?.update(this);
  }

  get skin(): string {
    return this.#skin.url;
  }
  set skin(value: string) {
    this.#skin.url = value;
  }
  get sizeGrid(): SizeGrid {
    return this.#plate.grid;
  }
  set sizeGrid(value: SizeGrid) {
    this.#plate.grid = value;
  }

  get focused(): boolean {
    return stage.focus === this;
  }
  set focused(value: boolean) {
    if (value === this.focused || (value && !(this.editable && this.onStage))) return;
    if (value && stage.focus) stage.focus.focused = false;
    stage.focus = value ? this : undefined;
    this.#isEntering = false;
    if (value) {
      stage.on('press', this, this.#pressedOn);
      timers.frameLoop(1, this, this.#checkSight);
      keyboards.current?.open(this);
    } else {
      stage.off('press', this, this.#pressedOn);
      timers.clear(this, this.#checkSight);
      keyboards.current?.close(this);
    }
    this.#showText();
    this.raise(value ? 'focus' : 'blur');
  }

  /**
   * The keyboard has changed the text. While a word is being composed, it counts already, but the keyboard goes on
   * showing it as the player composes it.
   */
  typed(text: string, caret = text.length, isComposing = false): void {
    const accepted = acceptTyping(this.#text, text, { allowed: this.allowed, most: this.maxChars });
    const changed = accepted !== this.#text;
    this.#write(accepted);
    this.#moveCaret(caret + accepted.length - text.length);
    if (!isComposing) keyboards.current?.update(this);
    if (changed) this.raise('input');
  }

  /**
   * A key went down or up on the keyboard. An Enter that only comes up here was pressed elsewhere, or has told the
   * input method which word is meant: it does not count.
   */
  pressed(type: 'keyDown' | 'keyUp', key: KeyInfo): void {
    const isDown = type === 'keyDown';
    const isEnter = key.key === 'Enter';
    if (isEnter && !isDown && !this.#isEntering) return;
    if (isEnter) this.#isEntering = isDown;
    this.raise(type, key);
    if (isEnter && isDown) this.raise('enterKey');
  }

  protected override paragraphs(): readonly Paragraph[] {
    if (this.#text) return linesOf(this.#password ? '●'.repeat(this.#text.length) : this.#text);
    return [{ pieces: [{ text: this.#prompt, style: { color: this.#promptColor } }] }];
  }

  protected override pointed(event: PointerInfo): void {
    super.pointed(event);
    if (event.type === 'click') this.focused = true;
  }

  protected override tellOnStage(onStage: boolean): void {
    if (!onStage) this.focused = false;
    super.tellOnStage(onStage);
  }

  protected override measureWidth(): number {
    return this.#skin.texture?.width ?? super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.#skin.texture?.height ?? super.measureHeight();
  }

  protected override fit(): void {
    this.#plate.fill(this.width, this.height);
    super.fit();
  }

  protected override destroyed(): void {
    super.destroyed();
    this.#skin.url = '';
  }

  #write(text: string): void {
    if (text === this.#text) return;
    this.#text = text;
    this.#showText();
    this.textChanged();
  }

  #moveCaret(place: number): void {
    this.#caret = Math.max(0, Math.min(place, this.#text.length));
  }

  /** While the keyboard shows the text, only the prompt is drawn here. */
  #showText(): void {
    this.textLayer.visible = !(this.focused && keyboards.current) || !this.#text;
  }

  /** The keyboard shows the text above everything, also above a window or a fight that has come up since. */
  #checkSight(): void {
    if (!stage.reaches(this)) this.focused = false;
  }

  #pressedOn({ target }: PointerInfo): void {
    if (!this.contains(target)) this.focused = false;
  }
}
