import { NumberUtil } from '#core/text/NumberUtil';
import { image, label, layout } from '#engine';
import { writeAmounts } from '#ui/text/writeAmounts';
import { ClipUtil } from './ClipUtil';
import { look } from './look';

const filled = { left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '0,12,0,12' } as const;

/** A bar that fills from the left, with how far it has come written on it. */
export class GoalBar extends layout(
  { width: 200, height: 23, mouseEnabled: false },
  image('ground', { ...filled, skin: 'common/progBig.png' }),
  image('filling', { ...filled, skin: 'common/progBig$progress.png' }),
  label('caption', {
    left: 5,
    right: 5,
    align: 'center',
    centerY: 0,
    fontSize: 18,
    ...look.outlined,
    bold: true,
    stroke: 2,
  }),
) {
  #share = 0;

  /** Without a text of its own it reads "3/10", and never more than all. */
  show(done: number, needed: number, text?: string): void {
    this.#share = NumberUtil.format0_1(done / needed);
    const amounts = [Math.min(done, needed), needed];
    writeAmounts(this.caption, this.caption.width, (form = String) => text ?? amounts.map(form).join('/'));
    this.resized();
  }

  protected override fit(): void {
    super.fit();
    ClipUtil.setRectMask(this.filling, this, this.#share);
  }
}
