import type { Point } from '#core/objects/MathUtil';
import { ObjectPool } from '#core/objects/ObjectPool';
import { IdGenerator } from '#core/schedule/IdGenerator';
import type { Listener } from '#engine';
import { ActionVO, AvatarPlan } from './ActionVO';
import type { Hurt } from './data/Hurt';

/** One use of a skill, as the magic manager is to play it. */
export class SkillActionVO extends ActionVO {
  static override readonly classType = 'com.scene.sceneVO.SkillActionVO';

  /** A use from the pool: a skill use with a new id, unless the fields say otherwise. */
  static create(fields: Partial<SkillActionVO>): SkillActionVO {
    const use = ObjectPool.getObject(SkillActionVO);
    return Object.assign(use, { id: IdGenerator.newID(), type: AvatarPlan.ACT }, fields);
  }

  skillId = 0;
  combo = 1;
  ownerId = '';
  /** The main target. */
  targetUUId = '';
  /** A cell; on a picture map pixels, with x from the middle. */
  towardPoint?: Point & { direction?: number };
  attackHurts?: readonly Hurt[];
  /** Which hit of several this is, from 0. */
  attackNum = 0;
  /** How many blows a dig takes. */
  digNum = 0;

  /** Called once: when the damage has been shown, at the latest when the play ends. */
  callBack?: Listener;
  callBackCaller?: object;
  callBackParam: unknown[] = [];

  get uniqueId(): string {
    return `${this.skillId}${this.id}`;
  }

  /** Makes the callback, unless it has been made, and gives the record back. */
  finish(): void {
    const { callBack, callBackCaller, callBackParam } = this;
    this.callBack = undefined;
    callBack?.apply(callBackCaller, callBackParam as never[]);
    this.dispose();
  }

  override dispose(): void {
    super.dispose();
    this.skillId = this.attackNum = this.digNum = 0;
    this.combo = 1;
    this.ownerId = this.targetUUId = '';
    this.towardPoint = this.attackHurts = this.callBack = this.callBackCaller = undefined;
    this.callBackParam = [];
    ObjectPool.disposeObject(this);
  }
}
