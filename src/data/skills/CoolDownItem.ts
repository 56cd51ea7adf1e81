import { MathUtil } from '#core/objects/MathUtil';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { clock } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';

/** A cooldown of an item, of a skill, or of a group of skills that wait together. Times are in ms. */
export class CoolDownItem {
  static readonly ITEM = 1;
  static readonly SKILL = 2;

  static keyOf(type: number, templateId: number): string {
    return `${type}_${templateId}`;
  }

  /** The priority of its skill. */
  index = 0;
  /** Whether it runs and will tell its end. */
  CDState = false;
  startTime = 0;
  endTime = 0;
  /** How long it lasts. */
  cdTime = 0;
  /** How long the skill's group waits after it, and what that follows from. */
  gcdTime = 0;
  maxGcd = 0;
  cdMin = 0;

  constructor(
    readonly type: number,
    readonly templateId: number,
    /** Whose it is. */
    readonly uuid: string,
  ) {}

  get keyID(): string {
    return CoolDownItem.keyOf(this.type, this.templateId);
  }

  get isCDing(): boolean {
    return FrameManager.currentTimer < this.endTime;
  }

  get remainingTime(): number {
    return Math.max(0, this.endTime - FrameManager.currentTimer);
  }

  /** Attacking faster shortens the wait of the group. */
  updateGcdTime(atkSpeed: number): void {
    this.gcdTime = MathUtil.onSpeedCalCd(this.maxGcd, this.cdMin, atkSpeed);
  }

  /** Starts it for its own time or another one. */
  startCoolDown(length = 0): number {
    this.startTime = clock.steady();
    this.endTime = this.startTime + (length > 0 ? length : this.cdTime);
    this.CDState = true;
    FrameManager.getInstance().addFrameHandler(this.#checkEnd, this);
    return this.cdTime;
  }

  /** Ends it without telling. */
  stopCoolDown(): void {
    this.#rest();
    this.endTime = 0;
  }

  /** Moves its end. */
  setRemainTime(ms: number): void {
    this.endTime = ms > 0 ? clock.steady() + ms : 0;
  }

  #checkEnd(now: number): void {
    if (now <= this.endTime) return;
    this.#rest();
    if (this.type !== CoolDownItem.SKILL) return;
    DispatchManager.dispatchEventN(ModuleCommand.CD_COMPLETE, this.templateId, this.uuid);
  }

  #rest(): void {
    FrameManager.getInstance().removeFrameHandler(this.#checkEnd, this);
    this.CDState = false;
  }
}
