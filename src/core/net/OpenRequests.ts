import { clock } from '#engine';
import { Cmd } from '#tables/Cmd';
import type { SocketKey } from './messageTypes';
import { SocketEvent } from './SocketEvent';

/** After so many ms a reply is no longer waited for. */
export const REPLY_LIMIT = 8000;

/** A lost link answers nothing. */
const ENDS_ALL: ReadonlySet<SocketKey> = new Set([SocketEvent.CLOSE, SocketEvent.IO_ERROR]);

/** The requests that wait for their replies, by command, the oldest first. */
export class OpenRequests {
  readonly #open = new Map<number, { readonly replies: readonly SocketKey[]; readonly due: number }>();

  has(cmd: number): boolean {
    const request = this.#open.get(cmd);
    return !!request && clock.steady() < request.due;
  }

  add(cmd: number, replies: readonly number[]): void {
    this.#open.delete(cmd);
    this.#open.set(cmd, { replies, due: clock.steady() + REPLY_LIMIT });
  }

  /** Ends those that waited for this message or event of the link. */
  settle(heard: SocketKey): void {
    if (heard === Cmd.Exception_C) this.#endOldest();
    for (const [cmd, { replies }] of this.#open) {
      if (ENDS_ALL.has(heard) || replies.includes(heard)) this.#open.delete(cmd);
    }
  }

  /** A refusal does not say what it refuses, but the server answers in order. */
  #endOldest(): void {
    const oldest = [...this.#open.keys()].find(cmd => this.has(cmd));
    if (oldest !== undefined) this.#open.delete(oldest);
  }
}
