import { View } from '../controls/View';
import type { DisplayNode } from '../display/DisplayNode';
import { Skin } from '../loading/index';
import type { FieldsOf, Part, Props } from './Part';
import { type ControlClass, classNamed } from './registry';

/** A view as data: what is set on itself, and its parts. */
export interface Layout {
  readonly props: Readonly<Record<string, unknown>>;
  readonly parts: readonly Part[];
}

const layouts = new WeakMap<object, Layout>();

/** The layout that a class or the classes below it were made from. */
export function layoutBehind(type: object): Layout | undefined {
  for (let one: object | null = type; one; one = Object.getPrototypeOf(one)) {
    const found = layouts.get(one);
    if (found) return found;
  }
  return undefined;
}

function make(type: string | ControlClass): DisplayNode {
  const Type = typeof type === 'string' ? classNamed(type) : type;
  if (!Type) throw new Error(`No class is registered as "${type}"`);
  return new Type();
}

function keep(view: DisplayNode, field: string, control: DisplayNode): void {
  if (!field) return;
  if (field in view) throw new Error(`${view.constructor.name} already has "${field}"`);
  Object.assign(view, { [field]: control });
}

function build(view: DisplayNode, parent: DisplayNode, parts: readonly Part[]): void {
  for (const one of parts) {
    // A skin loads its picture, whoever wears it.
    for (const url of one.preload ?? []) new Skin(() => {}).url = url;
    if (!one.type) continue;
    const control = parent.addChild(Object.assign(make(one.type), one.props));
    keep(view, one.field, control);
    build(view, control, one.children);
  }
}

/** Makes layouts on another base than `View`: `layoutOf(Dialog)({ width: 651 }, ...)`. */
export function layoutOf<Base extends DisplayNode>(Base: ControlClass<Base>) {
  return <const Parts extends readonly Part[]>(
    props: Props<Base>,
    ...parts: Parts
  ): ControlClass<Base & FieldsOf<Parts>> => {
    class FromLayout extends (Base as ControlClass) {
      constructor() {
        super();
        build(this, this, parts);
        Object.assign(this, props);
      }
    }
    layouts.set(FromLayout, { props: props as Layout['props'], parts });
    return FromLayout as ControlClass as ControlClass<Base & FieldsOf<Parts>>;
  };
}

/** A class that builds its controls from this description and has a field for each named one. */
export const layout = layoutOf(View);
