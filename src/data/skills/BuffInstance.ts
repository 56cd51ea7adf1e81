import { FrameManager } from '#core/schedule/FrameManager';
import type { BattleBuffVO } from '#proto';
import type { BuffRow } from './BuffConfig';

/** One buff on one actor. */
export class BuffInstance {
  readonly isForever: boolean;
  /** How long it lasts, and when it ends by the frame clock; in ms. */
  readonly timeOut: number;
  readonly endTime: number;

  /** @param atkId who has given it */
  constructor(
    readonly buffMode: BuffRow,
    readonly buffVO?: BattleBuffVO,
    readonly atkId = '',
  ) {
    const ms = Number(buffVO?.expireTime) || 0;
    this.isForever = ms < 0;
    this.timeOut = this.isForever ? Number.MAX_VALUE : ms;
    this.endTime = this.isForever ? Number.MAX_VALUE : FrameManager.currentTimer + ms;
  }

  /** In ms. */
  get timeLeft(): number {
    return Math.max(0, this.endTime - FrameManager.currentTimer);
  }

  /** The states in which it puts its bearer. */
  get states(): number[] {
    return this.buffMode.status?.map(({ stateType }) => stateType) ?? [];
  }
}
