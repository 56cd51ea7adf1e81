import { type Skeleton, timers } from '#engine';
import { TempletManager } from './TempletManager';
import type { TempletVO } from './TempletVO';

/**
 * One skeleton, for whoever shows it: asks for its files, makes it when they are there, and gives all back. Files that
 * arrive after the owner has turned to others do not reach it.
 */
export class BorrowedBone {
  /** Null until the files are there. In its first skin, without a parent. */
  bone: Skeleton | null = null;
  #url = '';
  #entry: TempletVO | null = null;

  constructor(
    /** Takes each new skeleton: at once where its files are there. */
    private readonly arrived: (bone: Skeleton) => void,
    /** Called when its files are lost, in the next frame where that is known already. They may still come. */
    private readonly lost: () => void = () => {},
  ) {}

  get isLost(): boolean {
    return !!this.#entry?.isLost;
  }

  /** Whether the skeleton has no motion for a pose, and stands instead. */
  lacks(pose: number): boolean {
    return !!this.#entry?.noAct.has(pose);
  }

  /** Asks for a skeleton in place of the present one. The same one stays; one whose files are there is made at once. */
  ask(url: string, resId: number | string, priority: number): void {
    if (url === this.#url && !this.#entry?.isReleased) return;
    this.giveBack();
    const entry = TempletManager.instance.getTempletVO(url, resId, priority);
    if (!entry) return;
    this.#url = url;
    this.#entry = entry;
    if (entry.templet) {
      this.#make();
      return;
    }
    entry.once('loaded', this, this.#make);
    if (entry.isLost) timers.frameOnce(1, this, this.lost);
    else entry.once('lost', this, this.lost);
  }

  /** The files are kept for a while, in ms, or as long as usual. */
  giveBack(keepTime?: number): void {
    const entry = this.#entry;
    this.#url = '';
    this.#entry = null;
    this.bone?.destroy();
    this.bone = null;
    entry?.offCaller(this);
    timers.clear(this);
    TempletManager.instance.recycleTempletVO(entry, keepTime);
  }

  #make(): void {
    this.bone = TempletManager.newBone();
    this.bone.init(this.#entry!.templet!);
    this.arrived(this.bone);
  }
}
