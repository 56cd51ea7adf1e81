import { BaoJiaConfig, WORN } from '../BaoJiaConfig';
import { BaoJiaItemUI } from './ui/BaoJiaItemUI';

/** An armour on its stand. */
export class BaoJiaItem extends BaoJiaItemUI {
  showInfo(page: number): void {
    const config = BaoJiaConfig.getInstance();
    const armour = config.getArmour(page);
    const file = config.resDic[page];
    this.lock.visible = this.bg.gray = !armour?.isUnLock;
    this.ycd.visible = armour?.state === WORN;
    this.armour.source = file ? `res/animation/baoJiaEff/${file}` : '';
    if (file && !this.armour.isPlaying) this.armour.play();
  }
}
