import { layOver } from '../host/layOver';
import { timers } from '../time/Timers';
import { cssFamilies } from './fonts';
import type { Keyboard } from './Keyboard';
import { LINE_HEIGHT } from './layOut';
import type { TextInput } from './TextInput';

type Element = HTMLInputElement | HTMLTextAreaElement;

/** Keys that only tell the input method which word is meant have this code, even when that has finished the word. */
const TAKEN_BY_INPUT_METHOD = 229;

const BARE = 'margin:0;border:0;outline:0;background:none;resize:none;box-sizing:border-box;overflow:hidden;';

function elementFor(field: TextInput): Element {
  if (field.multiline) return document.createElement('textarea');
  const element = document.createElement('input');
  element.type = field.password ? 'password' : 'text';
  return element;
}

/** Lays an input element of the page over the field that has the focus. */
export class PageKeyboard implements Keyboard {
  #element: Element | undefined;
  #field: TextInput | undefined;

  open(field: TextInput): void {
    const element = elementFor(field);
    this.#field = field;
    this.#element = element;
    element.autocomplete = 'off';
    // Phones would begin an account or a code with a capital.
    element.autocapitalize = 'off';
    element.style.cssText = BARE;
    this.#listen(element, field);
    this.update(field);
    this.#follow();
    document.body.append(element);
    element.focus();
    element.setSelectionRange(field.caret, field.caret);
    timers.frameLoop(1, this, this.#follow);
  }

  update(field: TextInput): void {
    const element = this.#element;
    if (!element || field !== this.#field) return;
    if (element.value !== field.text) element.value = field.text;
    if (element.selectionStart !== field.caret) element.setSelectionRange(field.caret, field.caret);
  }

  close(field: TextInput): void {
    if (field !== this.#field) return;
    const element = this.#element;
    this.#field = this.#element = undefined;
    timers.clear(this);
    element?.remove();
  }

  #listen(element: Element, field: TextInput): void {
    const typed = (event: Event) => {
      // Some browsers end a composition only when the field has been left, and emptied by whoever took its text.
      if (element !== this.#element) return;
      const isComposing = (event as InputEvent).isComposing === true;
      field.typed(element.value, element.selectionStart ?? element.value.length, isComposing);
    };
    element.addEventListener('input', typed);
    element.addEventListener('compositionend', typed);
    element.addEventListener('blur', () => {
      field.focused = false;
    });
    for (const [heard, type] of [
      ['keydown', 'keyDown'],
      ['keyup', 'keyUp'],
    ] as const) {
      element.addEventListener(heard, event => {
        event.stopPropagation();
        const key = event as KeyboardEvent;
        if (key.keyCode !== TAKEN_BY_INPUT_METHOD) field.pressed(type, key);
      });
    }
  }

  /** The field may move while the player types. */
  #follow(): void {
    const field = this.#field;
    const element = this.#element;
    if (!field || !element) return;
    const zoom = layOver(element, field);
    const { style } = element;
    style.padding = (field.padding || '0')
      .split(',')
      .map(edge => `${Number(edge) * zoom}px`)
      .join(' ');
    style.font = `${field.bold ? 'bold ' : ''}${field.fontSize * zoom}px/${LINE_HEIGHT} ${cssFamilies(field.font)}`;
    style.color = field.color;
    style.textAlign = field.align;
  }
}
