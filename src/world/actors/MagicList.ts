import { log } from '#core/globals';
import { FrameManager } from '#core/schedule/FrameManager';

/** A skill or effect that plays on an actor, as far as the actor knows it. */
export interface RunningMagic {
  /** Of its use; 0 for none. */
  readonly id: number;
  /** Gone when it has ended. A `type` of 0 is a skill. */
  readonly args: { readonly skillId: number; readonly type: number } | null | undefined;
  addTime: number;
  forceComplete(): void;
  dispose(force: boolean): void;
}

const SHORTEST_MS = 3000;

/** What plays on one actor. Those that have ended are dropped whenever the list is searched. */
export class MagicList {
  #all: RunningMagic[] = [];

  /** The oldest first. */
  get all(): readonly RunningMagic[] {
    return this.#all;
  }

  /** One with the same id is ended and gives it its place. */
  add(magic: RunningMagic): void {
    magic.addTime = FrameManager.currentTimer;
    const same = this.#newest(one => one === magic || (!!one.id && one.id === magic.id));
    this.#all = same ? this.#all.map(one => (one === same ? magic : one)) : [...this.#all, magic];
    if (same !== magic) same?.dispose(true);
  }

  /** The newest of a skill; with an id, of that use. */
  get(id: number, skillId: number): RunningMagic | undefined {
    return this.#newest(one => one.args?.skillId === skillId && (!id || one.id === id));
  }

  remove(magic: RunningMagic): void {
    if (!this.#all.includes(magic)) return;
    this.#all = this.#all.filter(one => one !== magic);
    if (FrameManager.currentTimer - magic.addTime < SHORTEST_MS) log('warn', '非法移除magic');
  }

  /** Ends some, or all, and forgets them. */
  complete(isMeant: (magic: RunningMagic) => boolean = () => true): void {
    const meant = this.#all.filter(isMeant);
    this.#all = this.#all.filter(one => !meant.includes(one));
    for (const magic of meant.reverse()) if (magic.args) magic.forceComplete();
  }

  #newest(isMeant: (magic: RunningMagic) => boolean): RunningMagic | undefined {
    for (const one of this.#all) if (!one.args) this.remove(one);
    return this.#all.filter(isMeant).at(-1);
  }
}
