import { CommandMap } from '#core/net/CommandMap';
import { withoutSecrets } from '#core/net/hostHooks';
import { isRecord } from '#platform/readRecord';
import type { Captured } from './ProtocalListModule';

/** What lies deeper than five levels joins the line above. */
const DEEP_BREAK = /\n\t{6,}/g;

/** JSON has no bytes: they are written as { "$bytes": [1, 2] }. */
function written(_key: string, value: unknown): unknown {
  if (value instanceof Uint8Array) return { $bytes: [...value] };
  return isRecord(value) ? withoutSecrets(value) : value;
}

const read = (_key: string, value: unknown) =>
  isRecord(value) && Array.isArray(value.$bytes) ? Uint8Array.from(value.$bytes) : value;

export const oneLine = (message: object): string => JSON.stringify(message, written);
export const indented = (message: object): string => JSON.stringify(message, written, '\t').replace(DEEP_BREAK, '');

/** Undefined for what is no JSON record. */
export function parseMessage(text: string): object | undefined {
  try {
    const message: unknown = JSON.parse(text, read);
    return isRecord(message) ? message : undefined;
  } catch {
    return undefined;
  }
}

/** Undefined while the command's section is not compiled. */
export const decoded = ({ name, data }: Captured): object | undefined => CommandMap.getProtoClass(name)?.decode(data);

/** A message that names all its fields, with their defaults. */
export function defaultMessage(name: string): object | undefined {
  const type = CommandMap.getProtoClass(name);
  const empty = type?.create() ?? {};
  return type && Object.fromEntries(type.fields.map(field => [field.name, Reflect.get(empty, field.name) ?? null]));
}
