import type { EventEmitter } from 'node:events';
import type { MessageName, Messages, Part } from '#proto';
import { Cmd } from '#tables/Cmd';
import { bagOf } from './Bag';
import type { Chance } from './Chance';
import { Clock, SECOND } from './Clock';
import type { Deeds } from './Deeds';
import type { Situation } from './Feature';
import type { GameServer } from './GameServer';
import { type Given, type Goods, isCount, listOf } from './goods';
import { itemRow } from './itemRows';
import type { Kinds } from './Kinds';
import { type Attributes, attributeList } from './power';
import { Refusal } from './Refusal';
import type { Role } from './Role';
import { Store } from './Store';
import { tellChanges } from './standing';
import { measure } from './strength';

/** Messages that travel under a number of their own. */
export type CommandName = MessageName & keyof typeof Cmd;

/** A client that hears nothing for so long gives its link up. */
const DOUBT_MS = 20 * SECOND;

/** The server's end of a connection. It emits "message" and "close". */
export interface ClientSocket extends EventEmitter {
  send(frame: Uint8Array): void;
  close(code?: number, reason?: string): void;
  terminate(): void;
}

/** A client on its connection, and the role that it plays once it has logged in. */
export class Player {
  #playing?: { role: Role; clock: Clock };
  /** What it has logged in to. */
  #situations: readonly Situation[] = [];
  #isMuted = false;
  #refreshedAt = 0;

  constructor(
    readonly server: GameServer,
    private readonly socket: ClientSocket,
  ) {}

  get loggedIn(): boolean {
    return this.#playing !== undefined;
  }

  /** While his login is prepared, nothing is sent. */
  get isMuted(): boolean {
    return this.#isMuted;
  }

  get role(): Role {
    return this.#game.role;
  }

  get clock(): Clock {
    return this.#game.clock;
  }

  /** What the world remembers of this role: `player.store.part('mail', () => [...samples])`. */
  get store(): Store {
    return this.role.store;
  }

  /** As `store`, until midnight. */
  get today(): Store {
    return this.role.today;
  }

  get deeds(): Deeds {
    return this.role.deeds;
  }

  get chance(): Chance {
    return this.role.chance;
  }

  get #game() {
    if (!this.#playing) throw new Error('The player has not logged in');
    return this.#playing;
  }

  /** The news that may not have arrived. */
  get #doubts() {
    return this.#playing?.role.told?.part('doubts', () => new Set<{ at: number; forget(): void }>());
  }

  send<Name extends CommandName>(name: Name, fields = {} as Part<Messages[Name]>): void {
    const message = this.server.protocol.message(name);
    const { reword } = this.server.link;
    let data = message.encode(fields);
    if (reword) data = message.encode(reword(message.decode(data)) as typeof fields);
    this.sendRaw(this.server.protocol.message('MsgBuf').encode({ cmd: Cmd[name], data }));
  }

  /** Ends the answer to a request that cannot be met. The client shows why. */
  refuse(message: string): never {
    throw new Refusal(message);
  }

  canPay(cost: Goods, times = 1): boolean {
    return !bagOf(this).lackOf(listOf(cost, times));
  }

  /** Takes all of a cost, or takes nothing and refuses the request. */
  pay(cost: Goods, times = 1): void {
    const list = this.#counted(cost, times);
    const lack = bagOf(this).lackOf(list);
    if (lack) this.refuse(`${itemRow(this.server, lack.templateId).name}不足`);
    for (const { templateId, count } of list) bagOf(this).take(templateId, count);
  }

  /** Gives goods, and returns them as a reply lists them. */
  grant(goods: Goods, times = 1): Given[] {
    const list = this.#counted(goods, times);
    for (const { templateId, count } of list) bagOf(this).add(templateId, count);
    return list;
  }

  /** What a feature has entered in a table by kind. An unknown kind is refused. */
  kind<Table extends keyof Kinds>(table: Table, kind: number): Kinds[Table] {
    return this.server.kinds(table).get(kind) ?? this.refuse('该功能尚未开放');
  }

  /** The entries that differ from those of the last call for this topic: at first, all. They count as told then. */
  news<Value>(topic: string, values: Readonly<Record<string, Value>>): [key: string, value: Value][] {
    const told = this.role.told?.part(topic, () => new Map<string, string>());
    const changed = Object.entries(values).filter(([key, value]) => told?.get(key) !== JSON.stringify(value));
    for (const [key, value] of changed) {
      told?.set(key, JSON.stringify(value));
      this.#doubts?.add({ at: this.server.now(), forget: () => told?.delete(key) });
    }
    return changed;
  }

  /** The client is still there, so it has heard all but the latest news. */
  heardFrom(): void {
    const doubts = this.#doubts;
    for (const doubt of doubts ?? []) if (this.server.now() - doubt.at > DOUBT_MS) doubts!.delete(doubt);
  }

  /** Tells again what may have been lost with the last link. */
  catchUp(): void {
    for (const { forget } of this.#doubts ?? []) forget();
    this.#doubts?.clear();
    this.refresh();
    bagOf(this).tellBalances();
    bagOf(this).tellWorn();
    this.tellAttributes({ qx: this.role.qx });
    this.send('ExpRefresh_C', { value: `${this.role.exp}` });
    this.tellTime();
  }

  /** Takes up a role where its last link has left it. */
  resume(role: Role): void {
    const clock = new Clock(this.server.now, role.calendar, () => this.#jumped());
    this.#playing = { role, clock };
  }

  /** Takes up a role with a client that knows nothing of it yet. */
  logIn(role: Role, situations: readonly Situation[]): void {
    this.resume(role);
    role.told = undefined;
    this.#situations = situations;
    this.#isMuted = true;
    this.#beginDays();
    this.server.attempt(this, 'The attributes', () => measure(this));
    for (const situation of situations) this.server.attempt(this, 'A situation', () => situation.arrange?.(this));
    this.#isMuted = false;
  }

  /** Gives the role up, and with it all that its clock was to run. */
  logOut(): void {
    this.#playing = undefined;
  }

  /** A client has no ear for its features until its role has entered the scene. */
  greet(): void {
    if (this.role.told) return;
    this.role.told = new Store();
    this.#countDay();
    tellChanges(this, { isEntering: true });
    for (const feature of this.server.features) this.server.attempt(this, 'A greeting', () => feature.greet?.(this));
    this.#doubts?.clear();
    for (const situation of this.#situations) this.server.attempt(this, 'A situation', () => situation.push?.(this));
  }

  /** Does what the time has brought. */
  tick(): void {
    if (!this.#playing) return;
    const isNewDay = this.#beginDays();
    if (isNewDay) this.tellTime();
    const hasRun = this.#runDue();
    if (isNewDay || hasRun || this.clock.now - this.#refreshedAt >= SECOND) this.refresh();
  }

  /** Tells the client what has changed about its role. */
  refresh(): void {
    if (!this.#playing?.role.told) return;
    this.#refreshedAt = this.clock.now;
    this.server.attempt(this, 'A refresh', () => tellChanges(this));
  }

  /** Sends values that travel by key. They count as told then. */
  tellAttributes(values: Attributes): void {
    const attributeVOs = attributeList(values);
    this.news('attributes', values);
    if (attributeVOs.length) this.send('AttributeRefresh_C', { targetId: this.role.userId, attributeVOs });
  }

  tellTime(): void {
    const openTime = Math.floor(this.role.calendar.openTime / SECOND);
    this.send('ServerTime_C', { time: `${this.clock.now}`, openTime, openDay: this.clock.day });
  }

  sendRaw(bytes: Uint8Array): void {
    if (this.#isMuted) return;
    const { link } = this.server;
    const frame = bytes.slice();
    const send = () => link.silent || this.socket.send(frame);
    if (link.delay) setTimeout(send, link.delay);
    else send();
  }

  /** Ends the connection as a lost network does. */
  cut(): void {
    this.socket.terminate();
  }

  #counted(goods: Goods, times: number): Given[] {
    const list = listOf(goods, times);
    return isCount(times) && list.every(({ count }) => isCount(count)) ? list : this.refuse('数量有误');
  }

  #jumped(): void {
    this.tellTime();
    this.#beginDays();
    this.#runDue();
    this.refresh();
  }

  #runDue(): boolean {
    let hasRun = false;
    for (const run of this.clock.takeDue()) {
      this.server.attempt(this, 'A timer', run);
      hasRun = true;
    }
    return hasRun;
  }

  /** Whether any has begun. */
  #beginDays(): boolean {
    const { role, clock, server } = this;
    if (role.day >= clock.day) return false;
    while (role.day < clock.day) {
      role.day++;
      role.today = new Store();
      for (const feature of server.features) server.attempt(this, 'A new day', () => feature.newDay?.(this));
    }
    if (role.told) this.#countDay();
    return true;
  }

  #countDay(): void {
    if (!this.deeds.today('playedDay')) this.deeds.add('playedDay');
  }
}
