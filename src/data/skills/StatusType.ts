import { BuffConfig } from './BuffConfig';

/** Buffs, states and kinds of states that the client knows by their numbers. */
export class StatusType {
  static readonly STATUS1 = 1;
  static readonly STATUS2 = 2;
  static readonly STATUS3 = 3;
  static readonly STATUS4 = 4;
  static readonly STATUS5 = 5;
  static readonly STATUS6 = 6;
  static readonly STATUS7 = 7;
  static readonly STATUS8 = 8;
  static readonly STATUS9 = 9;
  static readonly STATUS10 = 10;
  static readonly STATUS11 = 11;
  static readonly STATUS17 = 17;
  static readonly STATUS22 = 22;
  static readonly STATUS34 = 34;

  // Buffs.
  static readonly BUFF53 = 53;
  static readonly BUFF116 = 116;
  static readonly BuffMp = 201;
  static readonly NewerProtectBuff = 17;
  static readonly MianYiNuQiBuff = 0;
  static readonly INVISIBLE: readonly number[] = [14, 51, 19];

  // Kinds of states.
  static readonly stoneTypes: readonly number[] = [4, 25];
  static readonly noSkillTypes: readonly number[] = [1, 4, 22, 25];
  static readonly noMoveTypes: readonly number[] = [4, 7, 22, 25];
  static readonly noHitTypes: readonly number[] = [8];
  static readonly fixBody = 13;
  static readonly stopCure = 21;

  /** The first of some buffs that an actor has, or 0. */
  static isAddBuffList(actorId: string, buffIds: readonly number[]): number {
    const holder = BuffConfig.allBuffedLiveDict.get(actorId);
    return buffIds.find(id => holder?.isAddBuff(id)) ?? 0;
  }

  /** The first of an actor's kinds of states that is among those asked for, or 0. */
  static isAddStatusType(actorId: string, kinds: number | readonly number[]): number {
    return BuffConfig.allBuffedLiveDict.get(actorId)?.hasStatusTypeList([kinds].flat()) ?? 0;
  }
}
