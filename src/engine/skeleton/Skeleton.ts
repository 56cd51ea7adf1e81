import { DisplayNode } from '../display/DisplayNode';
import type { Rect } from '../display/Rect';
import { clock } from '../time/clock';
import { timers } from '../time/Timers';
import type { SkeletonAnimation, SkeletonModel, SkeletonRig } from './SkeletonModel';
import { SkeletonPicture } from './SkeletonPicture';
import type { SkeletonTemplate } from './SkeletonTemplate';

const NO_BOUNDS: Rect = { x: 0, y: 0, width: 0, height: 0 };

/**
 * A body of bones that plays animations. Its origin is the skeleton's, mostly the point where it stands.
 *
 * Raises "complete" after each pass of an animation that goes on, and "stopped" at the end of one that plays once.
 */
export class Skeleton extends DisplayNode {
  /** How fast it plays; 1 is the speed of the file. */
  playbackRate = 1;

  readonly #picture = this.addBack(new SkeletonPicture());
  #template: SkeletonTemplate | null = null;
  #model: SkeletonModel | null = null;
  #rig: SkeletonRig | null = null;
  #animation = -1;
  #time = 0;
  #loops = false;
  #playing = false;
  #steppedAt = 0;
  #changed = false;

  constructor(template?: SkeletonTemplate) {
    super();
    this.#picture.onRender = () => this.#draw();
    if (template) this.init(template);
  }

  /** Takes the body of a loaded template, in its first skin. */
  init(template: SkeletonTemplate): void {
    if (!template.model) throw new Error(`The skeleton ${template.url} is not loaded`);
    this.#leaveTemplate();
    this.#template = template;
    template.skeletons.add(this);
    this.#model = template.model;
    this.#rig = this.#model.takeRig();
    this.showSkin(0);
  }

  get template(): SkeletonTemplate | null {
    return this.#template;
  }

  get animations(): readonly SkeletonAnimation[] {
    return this.#model?.animations ?? [];
  }

  get skins(): readonly string[] {
    return this.#model?.skins ?? [];
  }

  /** By name or place. One that the skeleton lacks changes nothing. */
  showSkin(skin: string | number): void {
    const place = typeof skin === 'string' ? this.skins.indexOf(skin) : skin;
    if (this.skins[place] === undefined) return;
    this.#rig?.wear(place);
    this.#changed = true;
  }

  /**
   * Plays an animation, by name or place, from a time in ms.
   *
   * Without force, one that has not come to its end goes on where it is. Throws when the skeleton has no such animation.
   */
  play(animation: string | number, loop = false, force = true, from = 0): void {
    const place =
      typeof animation === 'string' ? this.animations.findIndex(({ name }) => name === animation) : animation;
    if (!this.animations[place]) throw new Error(`${this.#template?.url} has no animation "${animation}"`);
    const ended = !this.#playing && this.#time >= this.#duration;
    this.#loops = loop;
    if (force || ended || place !== this.#animation) {
      this.#animation = place;
      this.#time = from;
    }
    this.#changed = true;
    this.#playing = true;
    this.#run();
  }

  /** Halts it in its present pose. */
  stop(): void {
    this.#playing = false;
    this.#run();
  }

  get playing(): boolean {
    return this.#playing;
  }

  /** How far the animation has come, in ms. Writing it halts the skeleton in that pose. */
  get currentTime(): number {
    return this.#time;
  }
  set currentTime(value: number) {
    this.#time = value;
    this.#changed = true;
    this.stop();
  }

  /** The box round the present pose, in the node's own pixels. */
  get bounds(): Rect {
    this.#pose();
    return this.#rig?.bounds() ?? NO_BOUNDS;
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#run();
  }

  protected override destroyed(): void {
    this.#leaveTemplate();
    this.removeBack(this.#picture);
    this.#picture.destroy();
  }

  get #duration(): number {
    return this.animations[this.#animation]?.duration ?? 0;
  }

  #leaveTemplate(): void {
    this.stop();
    this.#template?.skeletons.delete(this);
    if (this.#rig) this.#model?.giveBack(this.#rig);
    this.#template = this.#model = this.#rig = null;
    this.#animation = -1;
  }

  /** It rests while it is off the stage. */
  #run(): void {
    this.#steppedAt = clock.steady();
    if (this.#playing && this.onStage) timers.frameLoop(1, this, this.#step);
    else timers.clear(this, this.#step);
  }

  #step(): void {
    const now = clock.steady();
    const duration = this.#duration;
    this.#time += (now - this.#steppedAt) * this.playbackRate;
    this.#steppedAt = now;
    this.#changed = true;
    if (this.#time < duration) return;
    if (!this.#loops) this.#end(duration);
    else if (duration) this.#nextPass(duration);
  }

  #nextPass(duration: number): void {
    this.#time %= duration;
    this.raise('complete');
  }

  #end(duration: number): void {
    this.#time = duration;
    this.stop();
    this.raise('stopped');
  }

  #pose(): void {
    this.#rig?.pose(this.#animation, this.#time);
  }

  /** What nobody sees is neither posed nor drawn. */
  #draw(): void {
    if (!this.#changed || !this.#rig || !this.displayed) return;
    this.#changed = false;
    this.#pose();
    this.#picture.show(this.#rig);
  }
}
