import type { Command, MessageName, Messages, Part } from '#proto';

/** A command's number, or the name of one of the link's own events. */
export type SocketKey = number | string;

/** The name of the message that travels under a command; none where only a number is known. */
type NameOf<Key> = Key extends Command<infer Name> ? (MessageName extends Name ? never : Name) : never;

/** What the connection adds to a message from the server: the command's number and the message's name. */
export interface Received {
  readonly __token?: number;
  readonly clazz?: string;
}

/** The message that travels under a command. */
export type MessageOf<Key> = [NameOf<Key>] extends [never] ? object : Messages[NameOf<Key>];

/** The fields that a message to the server may have. */
export type FieldsOf<Key> = [NameOf<Key>] extends [never] ? object : Part<Messages[NameOf<Key>]>;

/** A method that hears a command. Where only a number is known, it may take any message. */
export type SocketHandler<Key> = (
  message: [NameOf<Key>] extends [never] ? never : Messages[NameOf<Key>] & Received,
) => unknown;
