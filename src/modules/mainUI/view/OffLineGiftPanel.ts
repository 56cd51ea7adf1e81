import { TimeUtil } from '#core/text/TimeUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import type { GuajiReward_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { OffLineGiftUI } from './ui/OffLineGiftUI';

/** What the role has earned while the player was away. */
export class OffLineGiftPanel extends OffLineGiftUI {
  readonly mustBeRead = true;

  showInfo({ addValue, items, offlineTime }: GuajiReward_C): void {
    bringUp(this);
    const config = ItemConfig.getInstance();
    const qiBlood = config.itemVO(ClientConst.QI_BLOOD);
    if (qiBlood) qiBlood.num = Number(addValue);
    this._list.dataSource = [...(qiBlood ? [qiBlood] : []), ...(config.getItemVoByPropsVOs(items) ?? [])];
    this.txt_time.text = `离线时间:${TimeUtil.getTime3(offlineTime)}`;
  }
}
