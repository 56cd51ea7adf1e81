import { ItemConfig } from '#data/items/ItemConfig';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { RateItemUI } from './ui/RateItemUI';

const LAST_GROUND = 9;
const EFFECT = 'res/animation/godStoneUpEff.json';

/** Rates are hundredths of a percent. */
const percent = (rate: number) => `${Number((rate / 100).toFixed(2))}%`;

/** How often a quality is dug now, and at the stone's next level. */
export class RateItem extends RateItemUI {
  protected override onData(): void {
    const { quality, qualityNime: name, curRate = 0, nextRate = -1, showEff } = this.dataSource;
    this.imgBg.skin = `godStone/img_q${Math.min(quality, LAST_GROUND)}.png`;
    this.lblName.text = name.length === 2 ? [...name].join('   ') : name;
    this.lblName.color = ItemConfig.getQualityColor(quality);
    ItemConfig.stroke(this.lblName, quality, 1);
    this.lblCurr.text = percent(curRate);
    this.lblNext.text = percent(Math.max(0, nextRate));
    this.lblNext.visible = this.imgArrow.visible = nextRate >= 0;
    if (showEff) UIEffectManager.addUIEff(EFFECT, this, 1, { x: this.width / 2, y: this.height / 2, gap: 60 });
  }
}
