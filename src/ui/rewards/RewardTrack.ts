import { NumberUtil } from '#core/text/NumberUtil';
import { type Callback, image, layout, panel, runCallback } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { RewardState } from './RewardState';
import { type TrackStep, TrackStop } from './TrackStop';

/** The room of the last reward. */
const END = 96;
const LEAST_GAP = 96;
/** The bar reaches under its plate. */
const UNDER_END = 6;

/** How many steps the points have gone: 1.5 is halfway from the first to the second. */
function stepsGone(steps: readonly TrackStep[], points: number): number {
  const next = steps.findIndex(({ goal }) => goal > points);
  if (next < 0) return steps.length;
  const from = steps[next - 1]?.goal ?? 0;
  return next + NumberUtil.format0_1((points - from) / (steps[next]!.goal - from));
}

/** Rewards along a bar that points fill. The last one is always in sight; the others scroll when they are many. */
export class RewardTrack extends layout(
  { width: 574, height: 124 },
  panel(
    'road',
    { left: 0, right: END - UNDER_END, top: 0, bottom: 0, hScrollBarSkin: '' },
    goalBar('bar', { y: 99, height: 17 }),
  ),
  image('imgEnd', { ...look.row, left: undefined, width: END, bottom: -6 }),
) {
  /** Runs at a click on a reward that can be claimed. */
  claimHandler: Callback<[index: number]> = null;
  /** Runs at a click on a chest that cannot, to show what is in it. */
  peekHandler: Callback<[index: number]> = null;

  readonly stops: TrackStop[] = [];
  /** The step to which it has scrolled by itself. */
  #interest = -1;

  constructor() {
    super();
    this.on('leave', this, () => (this.#interest = -1));
  }

  /**
   * The steps stand by rising goal. It scrolls to the first that can be claimed, else to the next one to reach, and then
   * stays where the player scrolls it until that is another one.
   */
  show(steps: readonly TrackStep[], points: number): void {
    const endX = this.width - END / 2;
    const gap = Math.max(endX / steps.length, LEAST_GAP);
    this.#countStops(steps.length);
    this.road.visible = this.imgEnd.visible = steps.length > 0;
    if (!steps.length) return;

    steps.forEach((step, index) => {
      const stop = this.stops[index]!;
      const isLast = index === steps.length - 1;
      (isLast ? this : this.road).addChild(stop).x = Math.round(isLast ? endX : gap * (index + 1));
      stop.show(step, points >= step.goal);
    });
    this.#fillBar(steps.length, gap, stepsGone(steps, points));
    const first = this.#firstOfInterest(steps);
    if (first !== this.#interest) this.road.scrollTo(first && gap * first + END / 2, 0);
    this.#interest = first;
  }

  /** The last stretch is shorter: it ends at the plate. */
  #fillBar(count: number, gap: number, gone: number): void {
    const length = Math.floor(gap * count - END / 2 + UNDER_END);
    const whole = Math.min(gone, count - 1);
    this.bar.width = length;
    this.bar.show(gap * whole + (gone - whole) * (length - gap * whole), length, '');
  }

  #firstOfInterest(steps: readonly TrackStep[]): number {
    const claimable = steps.findIndex(({ state }) => state === RewardState.CLAIMABLE);
    const open = steps.findIndex(({ state }) => state !== RewardState.CLAIMED);
    return [claimable, open].find(index => index >= 0) ?? steps.length;
  }

  #countStops(count: number): void {
    for (const stop of this.stops.splice(count)) stop.destroy();
    while (this.stops.length < count) this.stops.push(this.#makeStop(this.stops.length));
  }

  #makeStop(index: number): TrackStop {
    const stop = new TrackStop();
    stop.reward.btn_claim.on('click', this, () => runCallback(this.claimHandler, index));
    stop.reward.imgChest.on('click', this, () => runCallback(this.peekHandler, index));
    return stop;
  }
}
