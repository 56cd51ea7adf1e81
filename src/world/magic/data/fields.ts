import type { XmlElement } from '#engine';

export type FieldForm = 'number' | 'flag' | 'text' | 'list';

/** One attribute of an element, and the field of a record that bears its name. */
export interface Field<T> {
  readonly form: FieldForm;
  /** What a record has before it reads. */
  readonly initial: T;
  /** Absent when the file cannot set the field. */
  readonly read?: (text: string | undefined) => T;
}

export type Fields = Readonly<Record<string, Field<unknown>>>;
export type Values<Table extends Fields> = { -readonly [Name in keyof Table]: Table[Name]['initial'] };

/** What a resource id reads as when its attribute is absent. */
const NO_RESOURCE = 'null';

export const isResource = (id: string) => !!id && id !== NO_RESOURCE;

const toNumber = (text: string | undefined) => Number(text) || 0;
const toNumbers = (text: string) => text.split(',').map(toNumber);

/** Absent, empty or no number, it reads as 0, or as `whenZero`. */
export function number(initial = 0, whenZero = 0): Field<number> {
  return { form: 'number', initial, read: text => toNumber(text) || whenZero };
}

/** A field that only code sets. */
export function unread<T>(initial: T): Field<T> {
  return { form: typeof initial === 'boolean' ? 'flag' : 'number', initial };
}

export function numberOrList(initial: number): Field<number | number[]> {
  return { form: 'list', initial, read: text => (text?.includes(',') ? toNumbers(text) : toNumber(text)) };
}

export const flag: Field<boolean> = { form: 'flag', initial: false, read: text => text === '1' };
export const text: Field<string | undefined> = { form: 'text', initial: undefined, read: text => text };
export const resource: Field<string> = { form: 'text', initial: '', read: text => text ?? NO_RESOURCE };

export const optionalNumber: Field<number | undefined> = {
  form: 'number',
  initial: undefined,
  read: text => (text?.trim() && Number.isFinite(Number(text)) ? Number(text) : undefined),
};

export const list: Field<readonly number[]> = {
  form: 'list',
  initial: [],
  read: text => (text ? toNumbers(text) : []),
};

export const optionalList: Field<readonly number[] | undefined> = {
  form: 'list',
  initial: undefined,
  read: text => (text ? toNumbers(text) : undefined),
};

/** What is read from one element of the file. Its class's table says which attributes, and how. */
export class XmlRecord {
  static readonly fields: Fields = {};

  constructor() {
    for (const [name, { initial }] of Object.entries(new.target.fields)) Reflect.set(this, name, initial);
  }

  initByXML(element: XmlElement): this {
    for (const [name, { read }] of Object.entries((this.constructor as typeof XmlRecord).fields)) {
      if (read) Reflect.set(this, name, read(element.get(name)));
    }
    return this;
  }
}

/** A base class whose fields, and their types, are those of a table. */
export function recordOf<Table extends Fields>(fields: Table): { new (): XmlRecord & Values<Table>; fields: Table } {
  return class extends XmlRecord {
    static override readonly fields = fields;
  } as never;
}
