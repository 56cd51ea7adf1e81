import { Label, Picture } from '#engine';
import { FuncIcon } from './FuncIcon';

const BAR = { width: 90, x: 10, y: 80 };

/** An icon with a bar that tells how far its goal has come. */
export class FuncIconProgress extends FuncIcon {
  readonly #fill = Object.assign(new Picture(), { ...BAR, skin: 'common/img_progress.png', width: 0 });
  readonly txt_count = Object.assign(new Label(), { ...BAR, y: 81, height: 22, fontSize: 16, color: '#dbd0b3' });

  constructor(functionId: number) {
    super(functionId);
    this.addChild(Object.assign(new Picture(), { ...BAR, skin: 'common/img_progressBg.png', sizeGrid: '5,3,5,3' }));
    this.addChild(this.#fill);
    this.addChild(this.txt_count).align = 'center';
  }

  setCount(done: number, needed: number): void {
    this.txt_count.text = `${done}/${needed}`;
    this.#fill.width = BAR.width * Math.min(done / needed || 0, 1);
  }
}
