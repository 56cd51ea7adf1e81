import type { MessageName, Messages } from '#proto';
import type { Artwork } from './art';
import type { Player } from './Player';

/** Names of the messages that the client sends. */
export type RequestName = Extract<MessageName, `${string}_S`>;

/** What the world does when a client sends a request: it changes the store and answers with `player.send`. */
export type Answers = { [Name in RequestName]?: (player: Player, request: Messages[Name]) => void };

/** What a feature brings to the local world. All of it is optional. */
export interface Feature extends Artwork {
  /** Rows of configuration tables, by table name. Several features may add rows to one table. */
  tables?: Record<string, readonly object[]>;
  /** Whole files of the content server, by address. */
  files?: Record<string, () => string | Uint8Array>;
  /** Texts of the message catalogue, by number. */
  texts?: Record<number, string>;
  /** Requests that the feature answers. */
  answers?: Answers;
  /** Runs when a role enters the game, for what the server tells without being asked. */
  greet?(player: Player): void;
}
