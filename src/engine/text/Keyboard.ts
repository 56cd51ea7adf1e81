import type { TextInput } from './TextInput';

/** A key that was pressed while a field had the focus. A page's own key event is one. */
export interface KeyInfo {
  readonly key: string;
  /** Whoever answers to the key keeps the page from doing what it would with it, such as moving the caret. */
  preventDefault?(): void;
}

/** Where typing comes from. It is told which field has the focus and calls that field's `typed` and `pressed`. */
export interface Keyboard {
  /** The field has the focus now. From here on the keyboard shows its text. */
  open(field: TextInput): void;
  /** The program has written to the field. */
  update(field: TextInput): void;
  close(field: TextInput): void;
}

/** What the running program types with. Without one, as in tests, fields show their text themselves. */
export const keyboards: { current: Keyboard | undefined } = { current: undefined };
