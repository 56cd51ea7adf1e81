import { TextInput } from '#engine';

/** Shows a whole number that the program sets. It takes no typing, since it would call up the keyboard of a phone. */
export class NumberInput extends TextInput {
  minNum = 0;
  maxNum = 999_999;

  constructor() {
    super();
    Object.assign(this, { allowed: '0-9', maxChars: 10, editable: false, mouseEnabled: false });
    this.on('input', this, this.#keepInRange);
  }

  #keepInRange(): void {
    const num = Number(this.text);
    if (num > this.maxNum) this.text = this.maxNum;
    else if (num < this.minNum) this.text = this.minNum;
  }
}
