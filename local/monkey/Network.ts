import { setImmediate } from 'node:timers/promises';
import { loadImage } from '@napi-rs/canvas';
import { onTestFinished } from 'vitest';
import { clock, Socket, type SocketLink } from '#engine';
import { passTime } from '#engine/headless/headless';
import { fetchers } from '#engine/loading/fetchers';
import { type HttpCall, type HttpReply, http } from '#engine/net/httpRequest';
import type { Content } from '../Content';
import type { World } from '../server';
import { Lane } from './Lane';
import { type Route, Wire } from './Wire';

/** The frames of a slow phone. */
const FRAME_MS = 50;

/** Not by HTTP, whose patience goes by the real time. */
async function fileAt(content: Content, address: string): Promise<Uint8Array<ArrayBuffer>> {
  const file = await content.file(decodeURIComponent(new URL(address).pathname.slice(1)));
  if (!file) throw new Error(`There is no ${address}`);
  return new Uint8Array(file.bytes);
}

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
  /** Till then the game server's link passes nothing on. */
  silentUntil = 0;
  #wire: Wire | undefined;
  readonly #files = new Lane();

  constructor(
    { game, content }: World,
    readonly sent: Route['sent'],
  ) {
    Socket.open = () => (this.#wire = new Wire(game, this)) as SocketLink;
    fetchers.bytes = address => this.#carry(fileAt(content, address));
    fetchers.image = address => this.#carry(fileAt(content, address).then(loadImage));
    const { send } = http;
    http.send = (url, call) => this.#carry(wholeReply(url, call));
    onTestFinished(() => {
      http.send = send;
    });
  }

  /** Nothing is under way. */
  get isQuiet(): boolean {
    return !!this.#wire?.isEmpty;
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

  #carry<Load>(coming: Promise<Load>): Promise<Load> {
    const ended = Promise.allSettled([coming]);
    return new Promise((resolve, reject) => {
      this.#files.add(this.delay, () => ended.then(() => coming.then(resolve, reject)));
    });
  }
}
