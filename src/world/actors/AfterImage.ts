import { ObjectPool, type PooledClass } from '#core/objects/ObjectPool';
import { FrameManager, type TickObject } from '#core/schedule/FrameManager';
import { IdGenerator } from '#core/schedule/IdGenerator';
import { LiveThingType } from '#data/roles/LiveThingType';
import { LiveThingVO } from '#data/roles/LiveThingVO';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { Player } from './Player';

const FIRST_ALPHA = 0.8;
const FADE = 0.15;
const ON_THE_FLOOR = 2;

/** The trail of still, fading copies that a jumping player leaves. */
export class AfterImage implements TickObject {
  /** The oldest first. */
  fragments: Player[] = [];
  /** Copies are being made. */
  isPlaying = false;
  #gap = 0;
  #nextTime = 0;

  constructor(
    readonly owner: Player,
    private readonly copyClass: PooledClass<Player>,
  ) {}

  /** Leaves a copy every some ms. */
  start(gap = 30): void {
    if (!this.owner.liveVO) return;
    this.#gap = gap;
    this.#nextTime = FrameManager.currentTimer;
    this.isPlaying = true;
    FrameManager.instance.addTick(this);
  }

  /** The copies that are there fade out. */
  stop(): void {
    this.isPlaying = false;
    if (!this.fragments.length) FrameManager.instance.removeTick(this);
  }

  clear(): void {
    for (const copy of this.fragments.splice(0)) copy.dispose();
    this.stop();
  }

  onTick(): void {
    const now = FrameManager.currentTimer;
    if (now < this.#nextTime) return;
    this.#nextTime = now + this.#gap;
    if (this.isPlaying) this.#addCopy();
    for (const copy of this.fragments) copy.alpha -= FADE;
    while (this.fragments[0] && this.fragments[0].alpha <= 0) this.fragments.shift()!.dispose();
    if (!this.isPlaying) this.stop();
  }

  #addCopy(): void {
    const { liveVO, bg, animal, pixx, pixy } = this.owner;
    if (!liveVO || !bg) {
      this.isPlaying = false;
      return;
    }
    const record = Object.assign(ObjectPool.getObject(LiveThingVO), { dir: liveVO.dir, land: ON_THE_FLOOR });
    record.setUUID(`${LiveThingType.FRAGMENT}${IdGenerator.newID()}`, LiveThingType.FRAGMENT);
    const copy = ObjectPool.getObject(this.copyClass);
    copy.init(record);
    copy.setEquipId(BodyAnimator.CLOTH, liveVO.clothId);
    copy.setPix(pixx, pixy);
    copy.setBG(bg);
    copy.allVisibleExceptBody = false;
    copy.alpha = FIRST_ALPHA;
    copy.playAction(animal.pose, animal.actionID, animal.actSpeed);
    copy.animal.currentTime = animal.currentTime;
    this.fragments.push(copy);
  }
}
