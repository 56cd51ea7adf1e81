import { clock, type Keyboard, type TextInput } from '#engine';
import type { MiniDevice } from './MiniDevice';

/** Platforms want a limit. */
const LONGEST = 10_000;
/** So late a platform may tell that the game has closed the keyboard. By then another field may have it. */
const NEWS_MS = 1000;

/** Types with the keyboard of a mini-game platform. */
export class MiniKeyboard implements Keyboard {
  readonly #device: MiniDevice;
  #field: TextInput | undefined;
  /** What the keyboard's own line holds. */
  #shown = '';
  /** When the game has closed it, until the platform tells. */
  #closedAt = Number.NEGATIVE_INFINITY;

  constructor(device: MiniDevice) {
    this.#device = device;
    device.onKeyboardInput(({ value }) => this.#typed(value));
    device.onKeyboardConfirm(({ value }) => {
      this.#typed(value);
      for (const type of ['keyDown', 'keyUp'] as const) this.#field?.pressed(type, { key: 'Enter' });
    });
    device.onKeyboardComplete(() => this.#gone());
  }

  open(field: TextInput): void {
    this.#field = field;
    this.#shown = field.text;
    const maxLength = field.maxChars || LONGEST;
    this.#device.showKeyboard({ defaultValue: field.text, maxLength, multiple: field.multiline, confirmType: 'done' });
  }

  update(field: TextInput): void {
    if (field !== this.#field || field.text === this.#shown) return;
    this.#shown = field.text;
    this.#device.updateKeyboard?.({ value: field.text });
  }

  close(field: TextInput): void {
    if (field !== this.#field) return;
    this.#field = undefined;
    this.#closedAt = clock.steady();
    this.#device.hideKeyboard({});
  }

  #gone(): void {
    const isByPlayer = clock.steady() - this.#closedAt > NEWS_MS;
    if (isByPlayer && this.#field) this.#field.focused = false;
    this.#closedAt = Number.NEGATIVE_INFINITY;
  }

  #typed(value: string): void {
    this.#shown = value;
    this.#field?.typed(value, value.length);
  }
}
