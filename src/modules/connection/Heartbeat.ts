import { Connection } from '#core/net/Connection';
import { TimeUtil } from '#core/text/TimeUtil';
import { clock, timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { Idle_C } from '#proto';
import { Cmd } from '#tables/Cmd';

const BEAT_MS = 5000;
/** How long a reply may take, and how long once one has been missed. */
const REPLY_MS = 5000;
const REPLY_MS_AFTER_MISS = 1500;
/** Only a reply that took less tells the server's time exactly enough. */
const FAST_REPLY_MS = 30;
/** Where it is off by more than this, any does: the device may have slept, and its steady clock with it. */
const SLEPT_MS = 2000;
/** The server's time is taken once in so many ms of it. */
const CORRECTION_GAP = 5000;

interface Listener {
  onReply(): void;
  onMiss(missed: number): void;
}

/** Asks the server for a sign of life every few seconds. The replies keep the server's time right. */
export class Heartbeat {
  /** Counts the beats that have gone out. */
  sent = 0;
  /** The number of the last that was answered. What the server had said before has come, too. */
  answered = 0;
  /** Replies that this connection owes. */
  #missed = 0;
  /** When the questions went out that this connection has not answered. The replies come in their order. */
  readonly #asked: number[] = [];
  #correctedAt = 0;

  constructor(private readonly listener: Listener) {}

  start(): void {
    timers.loop(BEAT_MS, this, this.beat);
  }

  /** Whether beats go out. They do once the role has logged in. */
  get isOn(): boolean {
    return timers.has(this, this.beat);
  }

  /** Asks for the server's time. Only a beat counts its reply as missed: who asks in between loses no slow server. */
  askTime(): void {
    this.#asked.push(clock.steady());
    Connection.getInstance().sendMessage({}, Cmd.Idle_S);
  }

  stop(): void {
    timers.clear(this);
  }

  /** Begins a clean record, for a new connection. */
  reset(): void {
    this.stop();
    this.#missed = 0;
    this.#asked.length = 0;
  }

  /** While a reply is awaited it does nothing: asking again would put the moment off at which it counts as missed. */
  beat(): void {
    if (GameParams.debugMode || timers.has(this, this.#miss)) return;
    this.sent++;
    this.askTime();
    timers.once(this.#missed ? REPLY_MS_AFTER_MISS : REPLY_MS, this, this.#miss);
  }

  onIdle_C({ time }: Idle_C): void {
    timers.clear(this, this.#miss);
    this.answered = this.sent;
    const askedAt = this.#asked.shift();
    if (askedAt !== undefined) this.#correctTime(Number(time), clock.steady() - askedAt);
    this.listener.onReply();
  }

  #miss(): void {
    this.listener.onMiss(++this.#missed);
  }

  #correctTime(serverTime: number, replyMs: number): void {
    const now = serverTime + replyMs / 2;
    const isFar = Math.abs(now - TimeUtil.getMilliseconds()) > replyMs + SLEPT_MS;
    if ((replyMs >= FAST_REPLY_MS && !isFar) || !(serverTime - this.#correctedAt > CORRECTION_GAP)) return;
    this.#correctedAt = serverTime;
    TimeUtil.setServerTime(now);
  }
}
