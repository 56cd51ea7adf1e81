/*
 * Turns one XML entry into controls: a grid of two columns for its own attributes and those of its
 * `special` child, and foldable branches for its other child elements. A row takes its attribute's
 * value when it is built; each edit then goes through the row's callback, which sets the attribute
 * and after that calls `onEdit`. A `Binding` stands between row and element, so that looking at an
 * entry without a `special` child adds nothing to it. Rows don't follow later changes to the
 * elements: the form has to be built again for that.
 */
import { Box, Button, type DisplayNode, TextInput, VBox, XmlElement } from '#engine';
import { wideButton } from '#tools/ui/toolLook';
import { EffectIdComboBox } from './EffectIdComboBox';
import { PropertyTreeItem, type RowShape } from './PropertyTreeItem';
import { BASE, BULLET, type Property, SPECIAL } from './properties';
import { SPECIALS } from './valueLists';

const WIDTH = 580;
const ROW_STEP = 42;
const IN_GRID: RowShape = { width: 285, labelEnd: 108, listWidth: 172, tip: { x: 112, y: -14 } };
const BESIDE_CHECK: RowShape = { ...IN_GRID, labelEnd: 160 };
/**
 * The control begins 4 px after `labelEnd`, so a list here spans 190 to 440, and the tip at 450
 * stands clear of it.
 */
const IN_TREE: RowShape = { width: WIDTH, labelEnd: 186, listWidth: 250, tip: { x: 450, y: 7 } };
const EFFECT_IDS = ['bulletID', 'effectID'];

/** What an attribute is read from, and the element that takes it: that may have to be made first. */
interface Binding {
  readonly shown: XmlElement | undefined;
  written(): XmlElement;
}

const boundTo = (element: XmlElement): Binding => ({ shown: element, written: () => element });

function specialOf(entry: XmlElement): Binding {
  const find = () => entry.find('special').at(0);
  // It looks again at every write: the first edit appends the element, and the next ones find it
  // instead of appending another.
  const written = () => {
    if (!find()) entry.append(new XmlElement('special'));
    return find()!;
  };
  return { shown: find(), written };
}

/** Makes the controls for an entry. They write into its elements as the developer types. */
export class EntryForm {
  readonly effectIds = new EffectIdComboBox();

  constructor(private readonly onEdit: () => void) {}

  /** The entry's own attributes, and those of its special record if its type has one. */
  base(entry: XmlElement): DisplayNode[] {
    const own = this.#grid(BASE, boundTo(entry));
    // A type that has no record in `SPECIALS` gives undefined here, and the entry then gets its
    // own grid alone.
    const offered = SPECIALS[entry.get('magicType') ?? '']?.split(' ');
    if (!offered) return [own];
    const line = Object.assign(new Box(), { width: WIDTH, height: 1, backColor: '#8a8472' });
    const specials = [...BULLET, ...SPECIAL.filter(([attribute]) => offered.includes(attribute))];
    return [own, line, this.#grid(specials, specialOf(entry))];
  }

  /** A branch for each element of a kind. Its head folds it. */
  tree(entry: XmlElement, kind: string, properties: readonly Property[]): DisplayNode[] {
    return entry.elements.filter(({ name }) => name === kind).map(element => this.#branch(element, properties));
  }

  #branch(element: XmlElement, properties: readonly Property[]): DisplayNode {
    const [branch, rows] = [new VBox(), new VBox()];
    const head = branch.addChild(Object.assign(new Button(), wideButton, { x: 10, width: 180 }));
    for (const property of properties) rows.addChild(this.#row(property, IN_TREE, boundTo(element)));
    // The head reads the `label` attribute on each toggle, so a name edited in the branch shows
    // there at the next fold. The call below opens the branch and gives the head its first text.
    const toggle = () => {
      if (rows.parent) rows.removeSelf();
      else branch.addChild(rows);
      head.label = `${rows.parent ? '－' : '＋'} ${element.get('label') ?? ''}`;
    };
    head.clickHandler = toggle;
    toggle();
    return branch;
  }

  #grid(properties: readonly Property[], binding: Binding): DisplayNode {
    const grid = new Box();
    for (const [index, property] of properties.entries()) {
      const shape = property[2] === 'check' ? BESIDE_CHECK : IN_GRID;
      grid.addChild(this.#row(property, shape, binding)).move((index % 2) * (WIDTH / 2), 8 + (index >> 1) * ROW_STEP);
    }
    return grid;
  }

  #row(property: Property, shape: RowShape, binding: Binding): PropertyTreeItem {
    const [attribute] = property;
    const row = new PropertyTreeItem(property, shape, binding.shown?.get(attribute), value => {
      binding.written().set(attribute, value);
      this.onEdit();
    });
    if (EFFECT_IDS.includes(attribute) && row.control instanceof TextInput) this.effectIds.serve(row.control);
    return row;
  }
}
