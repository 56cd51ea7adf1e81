import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BaoJiaRateItemUI } from './ui/BaoJiaRateItemUI';

/** The chance of a quality, and where comprehension would take it. */
export class BaoJiaRateItem extends BaoJiaRateItemUI {
  showEff(): void {
    UIEffectManager.addUIEff('res/animation/baoJiaEff/baoJiaUpEff.json', this, 1, {
      x: this.width / 2,
      y: this.height / 2,
    });
  }

  protected override onData(): void {
    const { per, nextPer = '' } = this.dataSource;
    const change = Number.parseFloat(nextPer) - Number.parseFloat(per) || 0;
    this.fontCurr.text = per;
    this.fontUpOrDown.text = nextPer;
    this.imgJiantou.visible = change !== 0;
    this.imgJiantou.skin = change > 0 ? 'common/img_jt3.png' : 'common/img_jt4.png';
  }
}
