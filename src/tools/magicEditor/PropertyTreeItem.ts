/*
 * Builds one row of the form: a label, a control chosen by the property's kind, and a hidden tip
 * with the attribute's name. Three helper functions turn the attribute's text into the state of a
 * combo box, check box or text field, and pass text back through `write`. The row itself knows no
 * XML element; its maker decides where the text goes.
 */
import { Box, CheckBox, ComboBox, Label, TextInput } from '#engine';
import { small, smallCheck, smallCombo, smallInput } from '#tools/ui/toolLook';
import type { Property } from './properties';
import { VALUE_LISTS } from './valueLists';

/** Where a row has its parts. */
export interface RowShape {
  readonly width: number;
  readonly labelEnd: number;
  readonly listWidth: number;
  /** Of the attribute's name, which shows under the pointer. */
  readonly tip: { readonly x: number; readonly y: number };
}

const GAP = 4;

/** One attribute with its label and the control that edits it. It shows a value once, and tells of every edit. */
export class PropertyTreeItem extends Box {
  readonly control: TextInput | ComboBox | CheckBox;

  constructor(
    [attribute, label, kind]: Property,
    shape: RowShape,
    value: string | undefined,
    write: (value: string) => void,
  ) {
    super();
    Object.assign(this, { name: attribute, width: shape.width, height: 32 });
    const caption = { text: label, width: shape.labelEnd, align: 'right', centerY: 0 };
    this.addChild(Object.assign(new Label(), small, caption));

    if (kind === 'list') this.control = listFor(attribute, value, write);
    else this.control = kind === 'check' ? checkFor(value, write) : fieldFor(value, write);
    // Only lists take their width from the shape; `fieldFor` gives text fields a fixed one.
    if (kind === 'list') this.control.width = shape.listWidth;
    this.addChild(Object.assign(this.control, { x: shape.labelEnd + GAP, centerY: 0 }));

    // The tip ignores the mouse, so it can't take the pointer from what lies beneath it.
    const tip = this.addChild(
      Object.assign(new Label(), small, shape.tip, { text: attribute, visible: false, mouseEnabled: false }),
    );
    this.on('over', this, () => (tip.visible = true)).on('out', this, () => (tip.visible = false));
  }
}

function listFor(attribute: string, value: string | undefined, write: (value: string) => void): ComboBox {
  const entries = VALUE_LISTS[attribute] ?? {};
  // Keys and labels come from the same object in the same order, so an index into the labels also
  // finds the value to write.
  const values = Object.keys(entries);
  const list = Object.assign(new ComboBox(), smallCombo, {
    labels: Object.values(entries),
    visibleNum: 14,
    itemWidth: 560,
  });
  list.caption.overflow = 'hidden';
  // A missing or unknown value gives -1, which selects nothing. The handler is set only
  // afterwards, so showing the value doesn't count as an edit.
  list.intSelectIndex = values.indexOf(value ?? '');
  list.selectHandler = index => write(values[Math.max(0, index)]!);
  return list;
}

function checkFor(value: string | undefined, write: (value: string) => void): CheckBox {
  // Only a value that reads as the number 1 ticks the box; a missing one or `true` becomes NaN and
  // leaves it empty. A click writes `1` or `0`, and never removes the attribute.
  const check = Object.assign(new CheckBox(), smallCheck, { selected: Number(value) === 1 });
  check.clickHandler = () => write(`${Number(check.selected)}`);
  return check;
}

function fieldFor(value: string | undefined, write: (value: string) => void): TextInput {
  const field = Object.assign(new TextInput(), smallInput, { text: value ?? '', width: 150, height: 30 });
  field.on('input', field, () => write(field.text));
  return field;
}
