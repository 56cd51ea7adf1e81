import type { View } from '../controls/View';
import type { DisplayNode } from '../display/DisplayNode';
import type { ControlClass } from './registry';

/** One control of a layout. Its type carries the fields that it and its children give to the view. */
export interface Part<Fields = unknown> {
  /** Absent on parts that only say something about the view. */
  readonly type?: string | ControlClass;
  readonly field: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly Part[];
  /** Pictures that are loaded as soon as the view is made. */
  readonly preload?: readonly string[];
  /** Only for the compiler. */
  readonly fields?: Fields;
}

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

/** What a layout may set on a control: everything but its methods and what can only be read. */
export type Props<C> = {
  [K in keyof C as C[K] extends (...args: never) => unknown
    ? never
    : Same<Pick<C, K>, { -readonly [P in K]: C[P] }> extends true
      ? K
      : never]?: C[K];
};

/** The fields of all parts together. */
export type FieldsOf<Parts extends readonly Part[]> = Parts extends readonly [] ? object : Merged<Parts>;
type Merged<Parts extends readonly Part[]> = (
  Parts[number] extends infer One
    ? One extends Part<infer Fields>
      ? (fields: Fields) => void
      : never
    : never
) extends (fields: infer All) => void
  ? All
  : object;

/** The field of one control. An empty name gives none. */
export type Field<Name extends string, C> = Name extends '' ? object : { [K in Name]: C };

/** A control's name becomes a field of the view, so it may not be one that every view has. */
export type FreeName<Name extends string> = Name extends keyof View
  ? { error: `every view already has "${Name}"` }
  : Name;

/** A kind of control for layouts: `part(Box)`, or `part<ItemGrid>('ItemGrid')` for a class that is registered by name. */
export function part<C extends DisplayNode>(type: string | ControlClass<C>) {
  return <const Name extends string, const Children extends readonly Part[]>(
    name: FreeName<Name>,
    props: Props<C> = {},
    ...children: Children
  ): Part<Field<Name, C> & FieldsOf<Children>> => ({
    type,
    field: name as string,
    props: { name, ...props },
    children,
  });
}

/** The same, of a control that cannot do without some properties: `const row: PartNeeding<Row, { width: number }> = part(Row)`. */
export type PartNeeding<C, Needs> = <const Name extends string, const Children extends readonly Part[]>(
  name: FreeName<Name>,
  props: Props<C> & Needs,
  ...children: Children
) => Part<Field<Name, C> & FieldsOf<Children>>;

const bare = { field: '', props: {}, children: [] };

/** Names the kind of record that the view shows: `data<Mail>()`. */
export function data<Data>(): Part<{ dataSource: Data }> {
  return bare;
}

/** Pictures that the view will need soon, beside those that its controls name. */
export function preload(...skins: readonly string[]): Part<object> {
  return { ...bare, preload: skins };
}
