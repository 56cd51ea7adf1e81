import { notice1 } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { BattleBuffVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BuffConfig } from './BuffConfig';
import { BuffInstance } from './BuffInstance';

/** The type of the buffs that end with their bearer's life. */
const BATTLE = 1;

/** The buffs of one actor, and the states that they bring. It tells of each that comes or goes. */
export class BuffStateHolder {
  /** By the buff's id. */
  readonly buffDict = new Map<string, BuffInstance>();
  /** When each state ends: with the buff that has brought it last. */
  readonly statusDict = new Map<number, number>();

  constructor(readonly UUID: string) {}

  get buffs(): BuffInstance[] {
    return [...this.buffDict.values()];
  }

  /** It takes the place of one with its id. */
  addBattleBuff(record: BattleBuffVO, attackerId = ''): void {
    const row = BuffConfig.getInstance().getBuffById(record.id);
    if (!row) {
      notice1(`找不到buff${record.id}的前端配置`);
      return;
    }
    const buff = new BuffInstance(row, record, attackerId);
    this.buffDict.set(`${row.id}`, buff);
    for (const state of buff.states) this.statusDict.set(state, buff.endTime);
    this.#announce(buff);
  }

  /** Has the effects played anew. */
  refreshBuffEffect(): void {
    for (const buff of this.buffs) if (buff.buffMode.effect) this.#announce(buff);
  }

  /** Ends the buffs whose time is over. */
  updateBuff(now: number): void {
    for (const [state, endTime] of this.statusDict) if (endTime <= now) this.statusDict.delete(state);
    for (const buff of this.buffs) if (buff.endTime <= now) this.#remove(buff, []);
    this.#reportIfEmpty();
  }

  removeBuffs(ids: readonly number[]): void {
    for (const buff of this.buffs) if (ids.includes(buff.buffMode.id)) this.#remove(buff);
    this.#reportIfEmpty();
  }

  /** The other states of those buffs stay until their time is over. */
  removeBuffByStateType(stateType: number): void {
    for (const buff of this.buffs) if (buff.states.includes(stateType)) this.#remove(buff, [stateType]);
  }

  removeAllBuffs(): void {
    this.#removeWhile(() => true);
  }

  removeAllBattleBuffs(): void {
    this.#removeWhile(({ buffMode }) => buffMode.type === BATTLE);
    this.#reportIfEmpty();
  }

  hasStatusType(kind: number): boolean {
    return this.#kinds.includes(kind);
  }

  /** The first of its kinds of states that is among those asked for, or 0. */
  hasStatusTypeList(kinds: readonly number[]): number {
    return this.#kinds.find(kind => kinds.includes(kind)) ?? 0;
  }

  hasStatus(stateType: number): boolean {
    return this.statusDict.has(stateType);
  }

  isAddBuff(id: number): boolean {
    return this.buffDict.has(`${id}`);
  }

  /** The ms that are left, or -1 without the buff. */
  getBuffDelayTime(id: number): number {
    return this.buffDict.get(`${id}`)?.timeLeft ?? -1;
  }

  hasBuffType(type: number): boolean {
    return this.buffs.some(({ buffMode }) => buffMode.type === type);
  }

  get #kinds(): number[] {
    return [...this.statusDict.keys()].map(state => Number(BuffConfig.getInstance().getStateById(state)?.type));
  }

  #announce(buff: BuffInstance): void {
    DispatchManager.dispatchEventN(ModuleCommand.AVATAR_BUFF_ADD, this.UUID, buff);
  }

  #remove(buff: BuffInstance, states = buff.states): void {
    const { id } = buff.buffMode;
    for (const state of states) this.statusDict.delete(state);
    if (this.buffDict.delete(`${id}`)) DispatchManager.dispatchEventN(ModuleCommand.AVATAR_BUFF_REMOVE, this.UUID, id);
  }

  /** Also those that a listener adds meanwhile. */
  #removeWhile(isMeant: (buff: BuffInstance) => boolean): void {
    for (const buff of this.buffDict.values()) if (isMeant(buff)) this.#remove(buff);
  }

  #reportIfEmpty(): void {
    if (!this.buffDict.size) DispatchManager.dispatchEventN(ModuleCommand.DELETE_ALL, this.UUID);
  }
}
