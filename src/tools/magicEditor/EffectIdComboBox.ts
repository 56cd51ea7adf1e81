/*
 * Offers effect files under a text field and previews the one pointed at. A single box serves many
 * fields: on focus it moves into the field, opens shortly after and scrolls to the file that
 * matches the text. Choosing a file types its id into that field.
 */
import { ComboBox, stage, type TextInput, timers } from '#engine';
import { smallCombo } from '#tools/ui/toolLook';
import { AnimEffect } from '#ui/effects/AnimEffect';

const OPEN_MS = 20;
const LINGER_MS = 500;
const PREVIEW_Y = 400;
const FOR_EVER = 999_999;

/** The effect files that were imported, offered under whichever field for an effect id has the focus. */
export class EffectIdComboBox extends ComboBox {
  /** The files' names: "id_direction.json". */
  effectIDLabels: readonly string[] = [];

  #field: TextInput | undefined;
  #preview: AnimEffect | undefined;

  constructor() {
    super();
    Object.assign(this, smallCombo, { width: 200, visibleNum: 15, visible: false });
    // Only the part before the first underscore is typed: "1001_3.json" gives "1001".
    this.selectHandler = () => this.#field?.typed(this.selectedLabel.split('_')[0]!);
    this.on('hover', this, this.#show);
    this.list.on('out', this, this.#hideSoon).on('leave', this, this.#hideSoon);
  }

  serve(field: TextInput): void {
    field.on('focus', this, this.#offer, [field]).on('blur', this, this.#hideSoon);
  }

  #offer(field: TextInput): void {
    // Without imported files the box never opens.
    if (!this.effectIDLabels.length) return;
    this.#field = field;
    field.addChild(this);
    this.labels = this.effectIDLabels;
    this.intSelectIndex = -1;
    timers.once(OPEN_MS, this, this.#openAt, [
      this.effectIDLabels.findIndex(name => name.startsWith(`${field.text}_`)),
    ]);
  }

  #openAt(index: number): void {
    this.open();
    // No file fits the field's text, so the list opens without a preview.
    if (index < 0) return;
    this.list.scrollTo(index);
    this.#show(index);
  }

  #show(index: number): void {
    // A hide still pending from the entry just left would otherwise remove the new preview.
    timers.clear(this, this.#hide);
    this.#hide();
    // Splits at the last underscore: "1001_3.json" gives id 1001 and direction 3. A direction that
    // is not a digit becomes 0, and a name that does not fit shows nothing.
    const [, resId, direction] = /^(.*)_(.)[^_]*$/.exec(this.effectIDLabels[index] ?? '') ?? [];
    if (!resId) return;
    const effect = Object.assign(new AnimEffect(), {
      dir: Number(direction) || 0,
      hasDir: 1,
      frameGap: 1,
      waitLoad: true,
      timeOut: FOR_EVER,
    });
    effect.init(resId);
    this.#preview = stage.addChild(effect).move(stage.width / 2, PREVIEW_Y);
    effect.start();
  }

  #hideSoon(): void {
    // The delay lets the pointer pass from one entry to the next, where #show cancels the hiding.
    timers.once(LINGER_MS, this, this.#hide);
  }

  #hide(): void {
    this.#preview?.dispose();
    this.#preview = undefined;
  }
}
