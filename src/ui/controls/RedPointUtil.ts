import { ObjectPool } from '#core/objects/ObjectPool';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { DisplayNode } from '#engine';
import { RedDot } from './RedDot';
import { type RedPointEntry, RedPointEvent } from './RedPointEvent';

const FROM_RIGHT = 14;
const FROM_TOP = 10;

const dotOf = (control: DisplayNode) => control.childNamed(RedDot.dotName) as RedDot | undefined;

const entryOf = (id: number, status: number, job: number): RedPointEntry =>
  job > 0 ? { id, status, job } : { id, status };

/** Red points for every window: which are lit, and the dots that show it. */
export class RedPointUtil {
  /** The red point that each control follows by `moveRegUI`. */
  static readonly #moved = new WeakMap<DisplayNode, number>();

  /** The control shows a dot while the red point is lit. With `replace` it is the only one that does. */
  static regUI(redId: number, control: DisplayNode, replace = false): void {
    DispatchManager.dispatchEventN(RedPointEvent.registerUI, redId, control, replace);
  }

  static removeRegUI(redId: number, control: DisplayNode): void {
    DispatchManager.dispatchEventN(RedPointEvent.removeRegUI, redId, control);
  }

  /** For a control that is used again, such as a list's cell or a tab's button: it leaves its last red point. 0 is none. */
  static moveRegUI(redId: number, control: DisplayNode, replace = false): void {
    const last = RedPointUtil.#moved.get(control);
    if (last && last !== redId) {
      RedPointUtil.removeRegUI(last, control);
      RedPointUtil.removeRedFromUI(control);
    }
    RedPointUtil.#moved.set(control, redId);
    if (redId) RedPointUtil.regUI(redId, control, replace);
  }

  static addRedIcon(id: number, job = 0): void {
    DispatchManager.dispatchEventN(RedPointEvent.add, { list: [entryOf(id, 1, job)] }, false);
  }

  static updateRedIcon(id: number, status: number): void {
    DispatchManager.dispatchEventN(RedPointEvent.add, { list: [entryOf(id, status, 0)] }, false);
  }

  static removeRedIcon(id: number, job = 0): void {
    DispatchManager.dispatchEventN(RedPointEvent.remove, entryOf(id, 0, job));
  }

  static hasRedId(redId: number): boolean {
    const answer = { has: false };
    DispatchManager.dispatchEventN(RedPointEvent.has, redId, answer);
    return answer.has;
  }

  static newRedIcon(): RedDot {
    return ObjectPool.getObject(RedDot);
  }

  static recycleRedIcon(dot: RedDot): void {
    dot.removeSelf();
    ObjectPool.disposeObject(dot);
  }

  /** Puts a dot on a control, or moves the one that it has: by default to its upper right corner. */
  static addRedToUI(control: DisplayNode, x = control.width - FROM_RIGHT, y = FROM_TOP, index?: number): void {
    const dot = dotOf(control) ?? control.addChildAt(RedPointUtil.newRedIcon(), index ?? control.numChildren);
    dot.move(x, y);
  }

  static removeRedFromUI(control: DisplayNode | null | undefined): void {
    const dot = control && dotOf(control);
    if (dot) RedPointUtil.recycleRedIcon(dot);
  }

  /** Puts a dot on a control or takes it off. */
  static showRedOn(control: DisplayNode, isLit: boolean): void {
    if (isLit) RedPointUtil.addRedToUI(control);
    else RedPointUtil.removeRedFromUI(control);
  }

  static hasRedFromUI(control: DisplayNode): boolean {
    return dotOf(control) !== undefined;
  }
}
