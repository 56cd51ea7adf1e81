import { FieldKind } from './FieldKind';
import type { MessageType } from './MessageType';
import type { Schema } from './Schema';
import { type FieldDeclaration, type Rule, SchemaError } from './schemaText';

/** One field of a message type. */
export interface Field {
  readonly name: string;
  readonly id: number;
  readonly rule: Rule;
  readonly repeated: boolean;
  readonly kind: FieldKind;
  /** The record's type, for kind `message`. */
  readonly type: MessageType | undefined;
  /** What the field reads as while it is absent. Nothing for a list, since every message has lists of its own. */
  readonly absent: unknown;
  /** Number and wire type as they stand before each value. */
  readonly tag: number;
}

const ABSENT_SCALARS = new Map<string, unknown>([
  ['int32', 0],
  ['int64', 0],
  ['bool', false],
  ['string', ''],
  ['bytes', new Uint8Array(0)],
]);

const PLAIN_NUMBER = 0;
const LENGTH_AND_BYTES = 2;

/** Finds a declared field's type among the types of the schema. */
export function resolveField(declaration: FieldDeclaration, message: string, schema: Schema): Field {
  const { name, id, rule, type: typeName, end } = declaration;
  const record = schema.message(typeName);
  const enumeration = schema.enumeration(typeName);
  if (!record && !enumeration && !ABSENT_SCALARS.has(typeName)) {
    throw new SchemaError(`${message}.${name}: there is no type ${typeName}`, end);
  }
  const kind = FieldKind[record ? 'message' : enumeration ? 'int32' : (typeName as keyof typeof FieldKind)];
  const repeated = rule === 'repeated';
  const wireType = kind < FieldKind.string ? PLAIN_NUMBER : LENGTH_AND_BYTES;
  return {
    name,
    id,
    rule,
    repeated,
    kind,
    type: record,
    absent: repeated ? undefined : (enumeration?.first ?? ABSENT_SCALARS.get(typeName)),
    tag: id * 8 + wireType,
  };
}
