import { Button, DigitText, type DisplayNode, HtmlText, Label, Picture, ScrollBox, stage, View } from '#engine';
import { nodeAt } from '#engine/headless/headless';
import { ItemGrid } from '#ui/items/ItemGrid';
import { shownNodesOf } from '../../inspect/nodes';

/** Edges on the stage. */
interface Area {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** A text, an item's cell or a button: what a player reads or presses. */
interface Thing {
  readonly node: DisplayNode;
  /** What can be seen of it. */
  readonly area: Area;
  /** The box in which it can be scrolled. */
  readonly scroller: DisplayNode | null;
}

/** So many pixels may be lost at an edge, or shared by two neighbours, before anybody minds. */
const SLACK = 8;
/** Share of a line that its letters leave free above and below. */
const AIR = 0.12;

const common = (a: Area, b: Area): Area => ({
  left: Math.max(a.left, b.left),
  top: Math.max(a.top, b.top),
  right: Math.min(a.right, b.right),
  bottom: Math.min(a.bottom, b.bottom),
});

const isThere = ({ left, top, right, bottom }: Area) => right - left > SLACK && bottom - top > SLACK;

const holds = (outer: Area, inner: Area) =>
  inner.left >= outer.left - SLACK &&
  inner.top >= outer.top - SLACK &&
  inner.right <= outer.right + SLACK &&
  inner.bottom <= outer.bottom + SLACK;

const widthOf = ({ left, right }: Area) => right - left;

/** Whether a text has room there in its short direction, and its middle in the long one. */
function bears(plate: Area, { left, top, right, bottom }: Area): boolean {
  const [x, y] = [(left + right) / 2, (top + bottom) / 2];
  const isUpright = bottom - top > right - left;
  return holds(plate, isUpright ? { left, right, top: y, bottom: y } : { left: x, right: x, top, bottom });
}

/** Upright lines are no plates, nor are icons, which are as high as wide. */
const isPlate = (node: DisplayNode) =>
  node instanceof Picture && node.loaded && node.width > 2 * SLACK && node.width !== node.height;

function areaOf(node: DisplayNode, { x = 0, y = 0, width = node.width, height = node.height } = {}): Area {
  const a = node.toStage({ x, y });
  const b = node.toStage({ x: x + width, y: y + height });
  const [left, right] = a.x < b.x ? [a.x, b.x] : [b.x, a.x];
  return { left, right, top: Math.min(a.y, b.y), bottom: Math.max(a.y, b.y) };
}

/** Where the letters of a text stand. */
function lettersOf(text: Label | HtmlText): Area | undefined {
  const fragments = text['layout'].fragments.filter(({ width }) => width > 0);
  if (!fragments.length) return undefined;
  const left = Math.min(...fragments.map(({ x }) => x));
  const right = Math.max(...fragments.map(({ x, width }) => x + width));
  const top = Math.min(...fragments.map(({ y, height }) => y + AIR * height));
  const bottom = Math.max(...fragments.map(({ y, height }) => y + (1 - AIR) * height));
  const { x, y } = text['textLayer'];
  return areaOf(text, { x: x + left, y: y + top, width: right - left, height: bottom - top });
}

function wholeArea(node: DisplayNode): Area | undefined {
  if (node instanceof Label || node instanceof HtmlText) return lettersOf(node);
  // The pictures of digits have wide margins, and neighbours may share them.
  if (node instanceof DigitText) {
    return node.text ? areaOf(node, { x: SLACK, width: node.width - 2 * SLACK }) : undefined;
  }
  const isThing = node instanceof ItemGrid ? node.dataSource : node instanceof Button;
  return isThing ? areaOf(node) : undefined;
}

/** All that scrolling can bring into a box. */
function reachOf(box: ScrollBox): Area {
  const { hScrollBar: across, vScrollBar: down, width, height } = box;
  return areaOf(box, { x: -across.value, y: -down.value, width: width + across.max, height: height + down.max });
}

const isDisabled = (node: DisplayNode): boolean => node.disabled || (!!node.parent && isDisabled(node.parent));

const scrolls = (node: DisplayNode) => node instanceof ScrollBox && node.hScrollBar.max + node.vScrollBar.max > 0;

/** "MailItem.txt_title": a control by the view that has it as a field, or else by what holds it. */
export function fieldOf(node: DisplayNode): string {
  const { name, parent } = node;
  for (let view = parent; name && view; view = view.parent) {
    if ((view as unknown as Record<string, unknown>)[name] === node) return `${view.constructor.name}.${name}`;
  }
  const called = name || (node instanceof Label && node.text ? `"${node.text.slice(0, 8)}"` : node.constructor.name);
  let holder = parent;
  while (holder?.parent && !(holder instanceof View) && !holder.name) holder = holder.parent;
  if (!holder?.parent) return called;
  return `${holder instanceof View ? holder.constructor.name : fieldOf(holder)} > ${called}`;
}

/** Finds what of a window cannot be seen, read or pressed for lack of room: a line for each place. */
class Inspection {
  readonly found = new Set<string>();
  readonly #things: Thing[] = [];
  readonly #plates: { readonly node: DisplayNode; readonly area: Area }[] = [];
  readonly #screen = areaOf(stage);

  constructor(private readonly window: DisplayNode) {
    for (const node of shownNodesOf(window)) this.#look(node);
    this.#things.forEach((thing, index) => {
      for (const upper of this.#things.slice(index + 1)) this.#compare(thing, upper);
    });
  }

  #look(node: DisplayNode): void {
    if (isPlate(node)) this.#plates.push({ node, area: areaOf(node) });
    const whole = wholeArea(node);
    if (!whole || this.#isPartOfThing(node, whole)) return;
    let area = whole;
    for (let one: DisplayNode | null = node; one; one = one.parent) {
      // A text that is cut by itself can be dragged, or runs.
      if (one !== node && one instanceof ScrollBox && !holds(reachOf(one), area)) {
        this.found.add(`${fieldOf(node)} is cut off`);
        return;
      }
      if (one.clip) area = common(area, areaOf(one, one.clip));
    }
    if (!isThere(area)) return;
    if (!holds(this.#screen, area)) this.found.add(`${fieldOf(node)} leaves the screen`);
    if (node instanceof Label || node instanceof HtmlText) this.#ground(node, area);
    let scroller = node.parent;
    while (scroller && !scrolls(scroller)) scroller = scroller.parent;
    const thing = { node, area, scroller };
    this.#things.push(thing);
    if (node instanceof Button && node.mouseEnabled && !isDisabled(node)) this.#press(thing);
  }

  /** A text stands on the smallest plate beside or around it that lies under its middle. */
  #ground(text: DisplayNode, area: Area): void {
    const plates = this.#plates.filter(
      ({ node, area: plate }) => (node === text.parent || node.parent === text.parent) && bears(plate, area),
    );
    const [plate] = plates.sort((a, b) => widthOf(a.area) - widthOf(b.area));
    if (plate && !holds(plate.area, area)) this.found.add(`${fieldOf(text)} sticks out of its plate`);
  }

  /** Captions of buttons, and counts on cells. */
  #isPartOfThing(node: DisplayNode, area: Area): boolean {
    return this.#things.some(thing => thing.node.contains(node) && holds(areaOf(thing.node), area));
  }

  #press({ node, area, scroller }: Thing): void {
    const hit = nodeAt((area.left + area.right) / 2, (area.top + area.bottom) / 2);
    if (!hit || node.contains(hit) || hit.contains(node) || !this.window.contains(hit)) return;
    // It can be scrolled into the open, another button takes its place, or what holds both hears the press.
    if (scroller && !scroller.contains(hit)) return;
    if ((hit instanceof Button && holds(areaOf(hit), area)) || node.parent?.has('click')) return;
    this.found.add(`${fieldOf(node)} cannot be pressed: ${fieldOf(hit)} lies over it`);
  }

  #compare(lower: Thing, upper: Thing): void {
    if (!isThere(common(lower.area, upper.area)) || lower.node.contains(upper.node)) return;
    // A caption on a button, a count on a cell.
    const isGround = lower.node instanceof Button || lower.node instanceof ItemGrid;
    if (isGround && holds(lower.area, upper.area)) return;
    // It can be scrolled away from under what stands fixed.
    if (lower.scroller && !lower.scroller.contains(upper.node)) return;
    const [below, above] = [fieldOf(lower.node), fieldOf(upper.node)];
    this.found.add(below === above ? `${above} lies over the next one` : `${above} lies over ${below}`);
  }
}

export const crowdingIn = (window: DisplayNode): ReadonlySet<string> => new Inspection(window).found;
