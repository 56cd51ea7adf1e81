import { ObjectPool } from '#core/objects/ObjectPool';
import { IdGenerator } from '#core/schedule/IdGenerator';
import type { Listener } from '#engine';

/** What an action is for: a skill use, or a use that a controller has made for itself. */
export const AvatarPlan = { ACT: 29, CASE_ACT: 39 } as const;

/** Something that an actor is to do. */
export class ActionVO {
  static readonly classType: string = 'com.scene.sceneVO.ActionVO';

  static newAction(action: ActionVO | undefined, type: number): ActionVO {
    return Object.assign(action ?? ObjectPool.getObject(ActionVO), { type });
  }

  inPool = false;
  id = IdGenerator.newID();
  /** One of `AvatarPlan`, or 0. */
  type = 0;
  method?: Listener;
  caller?: object;

  create(method: Listener, caller: object): void {
    this.method = method;
    this.caller = caller;
  }

  run(): void {
    this.method?.call(this.caller);
  }

  dispose(): void {
    this.type = 0;
    this.method = this.caller = undefined;
  }
}
