import { TweenVO } from './TweenVO';

/** Where a move goes. A property that is not a number stays as it is. */
export class TMoveVO extends TweenVO {
  static override readonly classType = 'com.utils.tarnelq.core.TMoveVO';

  x = Number.NaN;
  y = Number.NaN;
  scaleX = Number.NaN;
  scaleY = Number.NaN;
  alpha = Number.NaN;

  initProp(x = Number.NaN, y = Number.NaN, scaleX = Number.NaN, scaleY = Number.NaN, alpha = Number.NaN): this {
    return Object.assign(this, { x, y, scaleX, scaleY, alpha });
  }

  override dispose(): void {
    this.initProp();
    super.dispose();
  }
}
