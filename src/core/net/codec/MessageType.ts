import type { Part } from '#proto';
import { type Field, resolveField } from './Field';
import { FieldTable, type Message } from './FieldTable';
import { Reader } from './Reader';
import type { Schema } from './Schema';
import { type Declaration, readFields } from './schemaText';
import { Writer } from './Writer';

const writer = new Writer();

function copy({ type, repeated }: Field, value: unknown): unknown {
  if (repeated && Array.isArray(value)) return type ? value.map(record => type.create(record)) : [...value];
  return type && typeof value === 'object' ? type.create(value as Message) : value;
}

/**
 * A message type of the schema: makes, checks, writes and reads its messages. The codec is written by hand
 * because mini-games forbid code that is made from strings, as codec libraries make it.
 */
export class MessageType<T extends object = Message> {
  readonly name: string;
  private resolved: FieldTable | undefined;

  constructor(
    private readonly declaration: Declaration,
    private readonly schema: Schema,
  ) {
    this.name = declaration.name;
  }

  /** Made when it is first needed, since the types that the fields name may be declared later. */
  get table(): FieldTable {
    this.resolved ??= new FieldTable(
      readFields(this.declaration).map(field => resolveField(field, this.name, this.schema)),
    );
    return this.resolved;
  }

  /** In the order of their numbers. */
  get fields(): readonly Field[] {
    return this.table.all;
  }

  /** A new message with copies of the given fields. The others stay absent and read as their defaults. */
  create(fields?: Part<T>): T {
    const { byName } = this.table;
    const message = this.table.empty();
    for (const [name, value] of Object.entries(fields ?? {})) {
      const field = byName.get(name);
      if (value !== undefined && value !== null) message[name] = field ? copy(field, value) : value;
    }
    return message as T;
  }

  /** Throws when a required field is missing or a value has the wrong type. Fields that the schema lacks are left out. */
  encode(message: Part<T>): Uint8Array<ArrayBuffer> {
    return writer.write(this as MessageType, message as Message);
  }

  /** What keeps a message from being encoded, or nothing. */
  verify(message: Part<T>): string | undefined {
    try {
      this.encode(message);
      return undefined;
    } catch (error) {
      return (error as Error).message;
    }
  }

  /** Throws unless the bytes are one whole message. Its bytes fields are views of them. */
  decode(bytes: Uint8Array): T {
    try {
      return new Reader(bytes).read(this as MessageType) as T;
    } catch (error) {
      throw new Error(`${this.name} cannot be read: ${(error as Error).message}`, { cause: error });
    }
  }
}
