export { EnumType } from './EnumType';
export type { Field } from './Field';
export { FieldKind } from './FieldKind';
export { MessageType } from './MessageType';
export { Schema } from './Schema';
export { readDeclarations, SchemaError } from './schemaText';
