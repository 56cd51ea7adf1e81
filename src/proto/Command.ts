import type { Messages } from './generated/messages';

export type MessageName = keyof Messages;

/** A command's number that remembers which message travels under it. */
export type Command<Name extends MessageName> = number & { readonly message?: Name };

declare const nothing: unique symbol;

/** What a caller may hand over for a message: any of its fields, and no others. */
export type Part<T> = T extends Uint8Array
  ? T
  : T extends readonly (infer Item)[]
    ? readonly Part<Item>[]
    : T extends object
      ? keyof T extends never
        ? { readonly [nothing]?: never }
        : { readonly [Name in keyof T]?: Part<T[Name]> }
      : T;
