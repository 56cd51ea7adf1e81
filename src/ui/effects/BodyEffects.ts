import { ArrayUtil } from '#core/objects/ArrayUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { type DisplayNode, timers } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { AnimEffect } from './AnimEffect';
import { AvatarEffectVO } from './AvatarEffectVO';

const IN_PLACE = -1;
const ENDLESS_MS = 999_999_999;

/** What plays a record. An effect that has ended may already play something else. */
function heldBy(record: AvatarEffectVO): AnimEffect | null {
  return record.eff?.owner === record ? record.eff : null;
}

function drop(record: AvatarEffectVO): void {
  heldBy(record)?.dispose();
  record.eff = null;
}

/** The effects in front of a body and behind it. They rest while the body does. */
export class BodyEffects {
  readonly #records: AvatarEffectVO[] = [];
  #double: readonly AvatarEffectVO[] = [];
  #doubleIds: readonly string[] | null = null;
  /** Between two rounds of the double effect, in ms. */
  #gap = 0;

  constructor(private readonly display: DisplayNode) {}

  add(record: AvatarEffectVO): AnimEffect {
    ArrayUtil.push(this.#records, record);
    return this.#show(record);
  }

  /** Those of one effect, or all. */
  remove(effId: number | string = 0): void {
    const removed = this.#records.filter(record => !effId || record.effId === `${effId}`);
    for (const record of removed) {
      ArrayUtil.delete(this.#records, record);
      drop(record);
    }
  }

  /** Several effects that play together, the first of them in front of the body, with a pause after each round. */
  setDouble(ids: readonly string[] | null, gap: number, values: Partial<AvatarEffectVO>): void {
    this.#gap = gap;
    if (ids === this.#doubleIds) return;
    this.#doubleIds = ids;
    TimerManager.clearTimeout(this.#showDouble, this);
    this.#double.forEach(drop);
    this.#double = (ids ?? []).map((id, i) => new AvatarEffectVO(id, { ...values, layer: i ? 0 : 1 }));
    this.#showDouble();
  }

  /** Goes on where it can, and else begins anew. */
  play(): void {
    for (const record of this.#records) this.#resume(record);
    this.#showDouble();
    DispatchManager.addEventListener(ModuleCommand.CHANGE_MAP_ID, this.#showAll, this);
  }

  pause(): void {
    DispatchManager.removeEventListener(ModuleCommand.CHANGE_MAP_ID, this.#showAll, this);
    TimerManager.clearTimeout(this.#showDouble, this);
    for (const record of [...this.#records, ...this.#double]) heldBy(record)?.pause();
  }

  /** Another scene has taken all effects off. */
  #showAll(): void {
    for (const record of this.#records) this.#show(record);
    this.#showDouble();
  }

  #resume(record: AvatarEffectVO): void {
    const effect = heldBy(record);
    if (effect?.isActive) effect.rePlay();
    else this.#show(record);
  }

  #show(record: AvatarEffectVO): AnimEffect {
    const { display } = this;
    const effect = heldBy(record) ?? ObjectPool.getObject(AnimEffect);
    const { frameGap, actId, offsetX: x, offsetY: y, delayAddEff } = record;
    Object.assign(effect, { owner: record, waitLoad: true, frameGap, actId, x, y, currentFram: 0 });
    record.eff = effect;
    display.addChildAt(effect, record.layer > 0 ? display.numChildren : 0);
    if (delayAddEff) timers.delay(delayAddEff, () => this.#start(record));
    else this.#start(record);
    return effect;
  }

  #start(record: AvatarEffectVO): void {
    const effect = heldBy(record);
    if (!effect || !this.display.onStage) return;
    const { effId, sk, playCount, nextPlayTime } = record;
    const isCounted = playCount > 0;
    effect.timeOut = isCounted ? 0 : ENDLESS_MS;
    effect.delayTime = isCounted ? nextPlayTime : 0;
    effect.init(effId, sk);
    effect.start(IN_PLACE);
    if (isCounted) effect.playCount = playCount;
  }

  #showDouble(): void {
    for (const record of this.#double) this.#show(record);
    const first = this.#double[0]?.eff;
    if (!first || !this.#gap) return;
    first.completeCallBack = this.#pauseDouble;
    first.completeCaller = this;
  }

  #pauseDouble(): void {
    for (const record of this.#double) heldBy(record)?.pause();
    TimerManager.setTimeout(this.#showDouble, this, this.#gap, null, true);
  }
}
