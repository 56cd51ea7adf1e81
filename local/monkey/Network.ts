import { setImmediate } from 'node:timers/promises';
import { loadImage } from '@napi-rs/canvas';
import { onTestFinished } from 'vitest';
import { Connection } from '#core/net/Connection';
import { clock, Socket, type SocketLink } from '#engine';
import { passTime } from '#engine/headless/headless';
import { fetchers } from '#engine/loading/fetchers';
import { type HttpCall, type HttpReply, http } from '#engine/net/httpRequest';
import type { World } from '../server';
import { Lane } from './Lane';
import { type Route, Wire } from './Wire';

/** The frames of a slow phone. */
const FRAME_MS = 50;

async function wholeReply(url: string, call: HttpCall): Promise<HttpReply> {
  const response = await fetch(url, call);
  const { ok, status } = response;
  const bytes = await response.arrayBuffer();
  return { ok, status, text: async () => new TextDecoder().decode(bytes), arrayBuffer: async () => bytes };
}

/**
 * All that lies between the client and its servers, going by the test's clock. Messages and files arrive between two
 * frames and in order, however busy the machine is, so that a game can be played again exactly.
 */
export class Network implements Route {
  delay = 0;
  /** How much longer a file takes than a message, in ms. */
  fileDelay = 0;
  /** Till then the game server's link passes nothing on. */
  silentUntil = 0;
  /** Till then every file that is asked for is lost. */
  filesLostUntil = 0;
  #wire: Wire | undefined;
  readonly #files = new Lane();
  readonly #lost = new Set<string>();

  constructor(
    private readonly world: World,
    readonly sent: Route['sent'],
  ) {
    Socket.open = () => (this.#wire = new Wire(world.game, this)) as SocketLink;
    this.carryFiles();
    const { send } = http;
    http.send = (url, call) => this.#carry(wholeReply(url, call));
    onTestFinished(() => {
      http.send = send;
    });
  }

  /** To be called again when the page has been loaded anew. */
  carryFiles(): void {
    fetchers.bytes = address => this.#carry(this.#fetch(address), this.fileDelay);
    fetchers.image = address => this.#carry(this.#fetch(address).then(loadImage), this.fileDelay);
  }

  /** Whether a mistake speaks of a file that has been lost on the way. */
  excuses(mistake: string): boolean {
    return [...this.#lost].some(path => mistake.includes(path));
  }

  /** From now on everything arrives, and at once: also the files that had been asked for before. */
  recover(): void {
    this.delay = this.fileDelay = this.silentUntil = this.filesLostUntil = 0;
    this.#files.hurry();
  }

  /** Nothing is under way, nor waits for the doors of a fight. */
  get isQuiet(): boolean {
    return !!this.#wire?.isEmpty && !Connection.getInstance().delayMesgList.length;
  }

  cut(): void {
    this.#wire?.close();
  }

  async pass(ms: number, frameMs = FRAME_MS): Promise<void> {
    for (let passed = 0; passed < ms; passed += frameMs) {
      await this.#deliver();
      passTime(frameMs, frameMs);
    }
  }

  async #deliver(): Promise<void> {
    await setImmediate();
    for (const arrive of this.#files.takeDue()) {
      await arrive();
      await setImmediate();
    }
    if (clock.steady() >= this.silentUntil) this.#wire?.deliver();
  }

  /** Not by HTTP, whose patience goes by the real time. */
  async #fetch(address: string): Promise<Uint8Array<ArrayBuffer>> {
    const path = decodeURIComponent(new URL(address).pathname.slice(1));
    const isLost = clock.steady() < this.filesLostUntil;
    if (isLost) this.#lost.add(path);
    const file = isLost ? undefined : await this.world.content.file(path);
    if (!file) throw new Error(`${path} does not arrive`);
    return new Uint8Array(file.bytes);
  }

  #carry<Load>(coming: Promise<Load>, more = 0): Promise<Load> {
    const ended = Promise.allSettled([coming]);
    return new Promise((resolve, reject) => {
      this.#files.add(this.delay + more, () => ended.then(() => coming.then(resolve, reject)));
    });
  }
}
