import { image, layout, timers } from '#engine';
import { movieBone } from '#ui/animation/parts';

const BURST_MS = 100;
const STRIKE_MS = 800;
/** A burst whose file is slow or lost is not waited for any longer. */
const LIMIT_MS = 2000;

/** The hammer over its anvil. A strike is followed by a burst in the colour of what was forged. */
export class Hammer extends layout(
  { width: 200, height: 180 },
  image('', { skin: 'baoJia/img_anvil.png', centerX: 0, y: 62, width: 130, height: 130 }),
  image('cuiZi', { skin: 'baoJia/img_hammer.png', x: 70, y: -4, width: 116, height: 116 }),
  movieBone('swing', { x: 100, y: 118, mouseEnabled: false }),
  movieBone('burst', { x: 100, y: 88, mouseEnabled: false }),
) {
  #done: (() => void) | undefined;

  constructor() {
    super();
    this.burst.on('complete', this, this.#end);
    this.on('leave', this, this.#stop);
  }

  get isStriking(): boolean {
    return !this.cuiZi.visible;
  }

  /** `done` runs once, whatever becomes of the effect. */
  strike(quality: number, done: () => void): void {
    this.#end();
    this.#done = done;
    this.cuiZi.visible = false;
    this.swing.source = 'res/animation/baoJiaEff/fx_zachui.skel';
    this.swing.play(1);
    this.burst.source = `res/animation/baoJiaEff/fx_zachui${quality}.skel`;
    timers.once(BURST_MS, this, this.#burst);
    timers.once(STRIKE_MS, this, this.#rest);
    timers.once(LIMIT_MS, this, this.#end);
  }

  #burst(): void {
    this.burst.play(1);
  }

  #rest(): void {
    this.swing.stop();
    this.cuiZi.visible = true;
  }

  #end(): void {
    const done = this.#done;
    this.#done = undefined;
    timers.clear(this, this.#end);
    this.burst.stop();
    done?.();
  }

  #stop(): void {
    timers.clear(this);
    this.#rest();
    this.#end();
  }
}
