import { CommandMap } from '#core/net/CommandMap';
import type { Connection } from '#core/net/Connection';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { Dispatcher } from '#engine';
import { Cmd } from '#tables/Cmd';

/** A message as it went over the link. */
export interface Captured {
  readonly cmdId: number;
  readonly name: string;
  readonly data: Uint8Array;
  readonly time: string;
}

export type Filter = 'hideHeart' | 'hideSend' | 'hideRecive' | 'onlySelected' | 'hideSelected';

const FREQUENT: readonly number[] = [Cmd.TimingRequest_S, Cmd.TimingRequest_C, Cmd.Log_C];

/** Keeps the latest messages of the link, and stops those that the developer names. Raises "change". */
export class ProtocalListModule extends Dispatcher {
  static getInstance(): ProtocalListModule {
    return single(ProtocalListModule);
  }

  /** All records, and those that have passed the filters since these last changed. The oldest first. */
  readonly allProtoArr: Captured[] = [];
  chooseProtoArr: Captured[] = [];
  /** How many are kept before the newest. */
  snum = 100;
  pause = false;
  readonly filters = new Set<Filter>(['hideHeart']);
  /** The commands that are ticked, and those that the client is not to handle. */
  readonly selectedProtoDic = new Set<number>();
  readonly interruptList = new Set<number>();
  /** What the list shows. */
  shown: readonly Captured[] = [];

  constructor() {
    super();
    DispatchManager.addEventListener('bytes_recive', this.capture, this);
    DispatchManager.addEventListener('bytes_send', this.capture, this);
  }

  /** The two filters on ticks exclude each other. */
  setFilter(filter: Filter, on: boolean): void {
    if (on && filter === 'onlySelected') this.filters.delete('hideSelected');
    if (on && filter === 'hideSelected') this.filters.delete('onlySelected');
    if (on) this.filters.add(filter);
    else this.filters.delete(filter);
    this.chooseProtoArr = [];
    this.#show(this.#current);
  }

  tick(cmdId: number, on: boolean): void {
    if (on) this.selectedProtoDic.add(cmdId);
    else this.selectedProtoDic.delete(cmdId);
    if (this.filters.has('hideSelected')) this.chooseProtoArr = this.chooseProtoArr.filter(one => one.cmdId !== cmdId);
    this.#show(this.#current);
  }

  clear(): void {
    this.chooseProtoArr = [];
    this.#show(this.chooseProtoArr);
  }

  /** Only what arrives comes with its connection. */
  private capture(cmdId: number, data: Uint8Array, connection?: Connection): void {
    const name = CommandMap.dictCommand[cmdId];
    if (!name) {
      console.log('数据包', `未知的comandID：${cmdId}`);
      return;
    }
    if (connection) connection.wqInterrupt = this.interruptList.has(cmdId);
    const record = { cmdId, name, data: data.slice(), time: TimeUtil.getHMMM() };
    this.#append(this.allProtoArr, record);
    if (this.pause || this.#isFiltered(record)) return;
    if (this.filters.size) this.#append(this.chooseProtoArr, record);
    this.#show(this.#current);
  }

  get #current(): Captured[] {
    return this.filters.size ? this.chooseProtoArr : this.allProtoArr;
  }

  #isFiltered({ cmdId, name }: Captured): boolean {
    const isTicked = this.selectedProtoDic.has(cmdId);
    const drops: Record<Filter, boolean> = {
      hideHeart: FREQUENT.includes(cmdId),
      hideSend: name.includes('_S'),
      hideRecive: name.includes('_C'),
      onlySelected: !isTicked,
      hideSelected: isTicked,
    };
    return [...this.filters].some(filter => drops[filter]);
  }

  #append(list: Captured[], record: Captured): void {
    list.splice(0, list.length - this.snum);
    list.push(record);
  }

  #show(list: readonly Captured[]): void {
    this.shown = list;
    this.raise('change');
  }
}
