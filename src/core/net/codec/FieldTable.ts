import type { Field } from './Field';

/** A message as the codec sees it: values by field name. */
export type Message = Record<string, unknown>;

/** A message type's fields, arranged for reading and writing. */
export class FieldTable {
  /** In the order of their numbers. */
  readonly all: readonly Field[];
  readonly byId: readonly (Field | undefined)[];
  readonly byName: ReadonlyMap<string, Field>;
  readonly required: readonly string[];
  private readonly lists: readonly string[];
  /** What absent fields read as; every message inherits it. */
  private readonly defaults: Message;

  constructor(fields: readonly Field[]) {
    const byId: (Field | undefined)[] = [];
    for (const field of fields) byId[field.id] = field;
    this.byId = Array.from(byId);
    this.all = this.byId.filter(field => field !== undefined);
    this.byName = new Map(fields.map(field => [field.name, field]));
    this.required = fields.filter(({ rule }) => rule === 'required').map(({ name }) => name);
    this.lists = fields.filter(({ repeated }) => repeated).map(({ name }) => name);
    this.defaults = Object.fromEntries(fields.map(({ name, absent }) => [name, absent]));
  }

  /** A message without any field. */
  empty(): Message {
    const message: Message = Object.create(this.defaults);
    for (const name of this.lists) message[name] = [];
    return message;
  }
}
