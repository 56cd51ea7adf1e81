import { TimeUtil } from '#core/text/TimeUtil';
import type { FuncIconConfigVO } from '#data/progress/FuncIconConfigVO';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { Picture } from '#engine';
import { CountdownLine } from '#ui/text/CountdownLine';
import { FuncIcon } from './FuncIcon';

/** An icon that tells how long its function lasts. */
export class FuncIconTimer extends FuncIcon {
  readonly #plate = this.addChild(Object.assign(new Picture(), { skin: 'mainUI/funIconBg.png', y: 43, centerX: 0 }));
  readonly txt_time = this.#plate.addChild(new CountdownLine());

  /** The function's own end counts before that in `saveTime`. */
  constructor(
    functionId: number,
    private readonly saveTime: ReadonlyMap<number, number>,
  ) {
    super(functionId);
    Object.assign(this.txt_time, { fontSize: 16, color: '#00ff00', centerX: 0, centerY: -2 });
    this.txt_time.format = TimeUtil.getTime11;
    this.on('enter', this, this.#count);
  }

  override show(record: FuncIconConfigVO): void {
    super.show(record);
    this.#count();
  }

  #count(): void {
    const id = this.functionId;
    const end = FuncOpenManager.getInstance().getFuncIconTime(id) || (this.saveTime.get(id) ?? 0);
    this.#plate.visible = end - TimeUtil.getMilliseconds() >= 1000;
    this.txt_time.countTo(end / 1000);
  }
}
