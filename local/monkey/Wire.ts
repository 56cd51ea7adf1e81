import { EventEmitter } from 'node:events';
import type { SocketLink } from '#engine';
import type { GameServer } from '../GameServer';
import type { ClientSocket } from '../Player';
import { Lane } from './Lane';

const LOST = 1006;

/** The way that a wire takes. */
export interface Route {
  /** How long each way takes, in ms. */
  readonly delay: number;
  /** The client has sent a frame. What is returned lets the server hear it, and may watch. */
  sent(frame: Uint8Array, hear: () => void, wire: Wire): () => void;
}

/** One connection to the game server, in memory. To the client it is the host's socket. */
export class Wire implements SocketLink {
  binaryType = '';
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: ArrayBuffer }) => void) | null = null;
  onclose: ((event: { code: number }) => void) | null = null;
  onerror = null;

  #up = new Lane();
  #down = new Lane();
  #isOver = false;
  readonly #farEnd: ClientSocket = Object.assign(new EventEmitter(), {
    send: (frame: Uint8Array) => this.behindReplies(() => this.onmessage?.({ data: new Uint8Array(frame).buffer })),
    close: (code = LOST) => this.#end(code),
    terminate: () => this.close(),
  });

  constructor(
    server: GameServer,
    private readonly route: Route,
  ) {
    this.#up.add(route.delay, () => {
      server.welcome(this.#farEnd);
      this.behindReplies(() => this.onopen?.());
    });
  }

  get isEmpty(): boolean {
    return this.#up.isEmpty && this.#down.isEmpty;
  }

  send(frame: Uint8Array | string): void {
    if (this.#isOver || typeof frame === 'string') return;
    const copy = Buffer.from(frame);
    const hear = () => void this.#farEnd.emit('message', copy);
    this.#up.add(this.route.delay, this.route.sent(copy, hear, this));
  }

  /** What is under way is lost. */
  close(): void {
    if (this.#isOver) return;
    this.#down = new Lane();
    this.#end(LOST);
  }

  /** Runs something when all that the server has sent so far has reached the client. */
  behindReplies(run: () => void): void {
    if (!this.#isOver) this.#down.add(this.route.delay, run);
  }

  /** Hands on what has come, and what that brings about at once. */
  deliver(): void {
    for (let hasMoved = true; hasMoved; ) {
      hasMoved = false;
      for (const lane of [this.#up, this.#down]) {
        for (const arrive of lane.takeDue()) {
          arrive();
          hasMoved = true;
        }
      }
    }
  }

  #end(code: number): void {
    this.behindReplies(() => this.onclose?.({ code }));
    this.#isOver = true;
    this.#up = new Lane();
    this.#farEnd.emit('close');
  }
}
