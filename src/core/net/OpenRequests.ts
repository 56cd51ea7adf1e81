import { clock } from '#engine';
import { Cmd } from '#tables/Cmd';
import type { SocketKey } from './messageTypes';
import { SocketEvent } from './SocketEvent';

/** After so many ms a reply is no longer waited for. */
export const REPLY_LIMIT = 8000;

/** A refusal does not say what it refuses, and a lost link answers nothing. */
const ENDS_ALL: ReadonlySet<SocketKey> = new Set([Cmd.Exception_C, SocketEvent.CLOSE, SocketEvent.IO_ERROR]);

/** The requests that wait for their replies, by command. */
export class OpenRequests {
  readonly #open = new Map<number, { readonly replies: readonly SocketKey[]; readonly due: number }>();

  has(cmd: number): boolean {
    const request = this.#open.get(cmd);
    return !!request && clock.steady() < request.due;
  }

  add(cmd: number, replies: readonly number[]): void {
    this.#open.set(cmd, { replies, due: clock.steady() + REPLY_LIMIT });
  }

  /** Ends those that waited for this message or event of the link. */
  settle(heard: SocketKey): void {
    for (const [cmd, { replies }] of this.#open) {
      if (ENDS_ALL.has(heard) || replies.includes(heard)) this.#open.delete(cmd);
    }
  }
}
