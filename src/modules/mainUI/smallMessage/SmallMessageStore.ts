import { single } from '#core/Singleton';
import type { SmallMessageVO } from '#proto';
import { SmallMessageType } from '#tables/Enumerations';

/** The present small message of each kind, and what its arguments mean. */
export class SmallMessageStore {
  static getInstance(): SmallMessageStore {
    return single(SmallMessageStore);
  }

  /** The seconds until it goes by itself, or 0. */
  static getLeaveTime({ type, args }: SmallMessageVO): number {
    return (type === SmallMessageType.SMALL_TREASURE_MAP && Number(args[0])) || 0;
  }

  /** The number on its badge, or 0. */
  static getLeaveCnt({ type, args }: SmallMessageVO): number {
    if (type === SmallMessageType.RED_PACKET) return args.length;
    return (type === SmallMessageType.STEAL_EGGS && Number(args[0])) || 0;
  }

  readonly #messages = new Map<number, SmallMessageVO>();

  getMessageVo(kind: number): SmallMessageVO | undefined {
    return this.#messages.get(kind);
  }

  updateMessageVo(message: SmallMessageVO): void {
    this.#messages.set(message.type, message);
  }

  deleteMessageVo(kind: number): void {
    this.#messages.delete(kind);
  }
}
