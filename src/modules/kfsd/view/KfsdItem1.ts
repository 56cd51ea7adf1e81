import { PackType, priceOfPack } from '#ui/rewards/DailyPackRow';
import { State } from '../kfsdRules';
import { KfsdItem1UI } from './ui/KfsdItem1UI';

/** A pack. With a quota of 0 it is not on sale. */
export class KfsdItem1 extends KfsdItem1UI {
  protected override onData(): void {
    const { name, reward, rmb, quota, num, state } = this.dataSource;
    const left = Number(quota) - Number(num);
    this.showPack({
      title: name,
      rewards: reward,
      price: priceOfPack({ type: rmb > 0 ? PackType.CASH : PackType.FREE, rmb }),
      limit: left > 0 ? `每日限购：${left}` : '',
    });
    this.btn_buy.visible = left > 0;
    this.imgSoldOut.visible = state === State.TAKEN;
    this.imgSoldOut.skin = rmb > 0 ? 'kfsd/img_yi.png' : 'kfsd/img_ylq.png';
    // A pack may be stamped and still be on sale.
    this.imgSoldOut.right = left > 0 ? 176 : 30;
  }
}
