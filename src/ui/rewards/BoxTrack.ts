import { image, Label, label, layout } from '#engine';
import { goalBar } from '#ui/controls/parts';
import { RewardCell } from './RewardCell';
import type { TrackStep } from './TrackStop';

const BAR = { x: 84, width: 500 };
const MIDDLE = 46;
const TEXT_Y = 92;
/** The middles of the boxes, from the bar's start. */
const PLACES = [82, 174, 264, 360, 465];

/** Five rewards that lie on a bar, the last one larger. How far the bar is filled is the feature's rule. */
export class BoxTrack extends layout(
  { width: 598, height: 120 },
  goalBar('jd', { ...BAR, y: MIDDLE - 9, height: 18 }),
  image('quan', { x: 4, y: MIDDLE - 37, width: 74, height: 74 }),
  label('txt_num1', { x: 0, y: TEXT_Y, width: 82, align: 'center' }),
) {
  /** Runs at a click on a reward that can be claimed. */
  claimHandler: ((goal: number) => void) | undefined;
  textColor = '#2d3f48';

  readonly boxes = PLACES.map((place, index) => this.#makeBox(BAR.x + place, index));
  #steps: readonly TrackStep[] = [];

  /** The fill is in pixels, of 500. Steps past the fifth have no box. */
  show(steps: readonly TrackStep[], points: number, fill: number): void {
    this.#steps = steps;
    this.jd.show(fill, BAR.width, '');
    Object.assign(this.txt_num1, { text: points, color: this.textColor });
    for (const [index, { reward, txt_num }] of this.boxes.entries()) {
      const step = steps[index];
      reward.visible = !!step;
      reward.show(step?.item, step?.state ?? 0);
      Object.assign(txt_num, { text: step?.goal ?? '', color: this.textColor });
    }
  }

  #makeBox(x: number, index: number): { reward: RewardCell; txt_num: Label } {
    const reward = this.addChild(new RewardCell());
    const type = index === PLACES.length - 1 ? 2 : 6;
    Object.assign(reward, { type, sway: 30, anchorX: 0.5, anchorY: 0.5, x, y: MIDDLE, visible: false });
    reward.btn_claim.on('click', this, () => this.claimHandler?.(this.#steps[index]!.goal));
    return { reward, txt_num: Object.assign(this.addChild(new Label()), { anchorX: 0.5, x, y: TEXT_Y }) };
  }
}
