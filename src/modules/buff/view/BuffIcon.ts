import { iconOf } from '../buffTexts';
import { BuffTipView } from './BuffTipView';
import { BuffIconUI } from './ui/BuffIconUI';

/** A buff's small picture, with its stacks. */
export class BuffIcon extends BuffIconUI {
  constructor() {
    super();
    BuffTipView.attachTo(this);
  }

  get buffId(): number {
    return this.dataSource?.buffMode.id ?? 0;
  }

  protected override onData(): void {
    const { iconId, buffVO } = this.dataSource;
    const usual = buffVO ? iconOf(this.dataSource) : 'mainUI_mobile/buffBg.png';
    this.icon.skin = iconId ? `roleHead/priv${iconId}.png` : usual;
    this.num.text = !iconId && buffVO && buffVO.num > 1 ? buffVO.num : '';
  }
}
