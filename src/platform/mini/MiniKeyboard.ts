import type { Keyboard, TextInput } from '#engine';
import type { MiniDevice } from './MiniDevice';

/** Platforms want a limit. */
const LONGEST = 10_000;

/** Types with the keyboard of a mini-game platform. */
export class MiniKeyboard implements Keyboard {
  readonly #device: MiniDevice;
  #field: TextInput | undefined;
  /** What the keyboard's own line holds. */
  #shown = '';

  constructor(device: MiniDevice) {
    this.#device = device;
    device.onKeyboardInput(({ value }) => this.#typed(value));
    device.onKeyboardConfirm(({ value }) => {
      this.#typed(value);
      for (const type of ['keyDown', 'keyUp'] as const) this.#field?.pressed(type, { key: 'Enter' });
    });
    device.onKeyboardComplete(() => {
      if (this.#field) this.#field.focused = false;
    });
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
    this.#device.hideKeyboard({});
  }

  #typed(value: string): void {
    this.#shown = value;
    this.#field?.typed(value, value.length);
  }
}
