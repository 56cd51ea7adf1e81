import { TimeUtil } from '#core/text/TimeUtil';
import type { OptionalGiftModule } from '../OptionalGiftModule';
import { OptionalGiftItemRender } from './OptionalGiftItemRender';
import { OptionalGiftPanelUI } from './ui/OptionalGiftPanelUI';

/** The packs, and the time until they begin anew. */
export class OptionalGiftPanel extends OptionalGiftPanelUI {
  constructor(module: OptionalGiftModule) {
    super();
    this.list.cell = OptionalGiftItemRender;
    this.list.hold(({ id }) => id);
    this.list.onButton(
      row => row.btn_buy,
      pack => module.take(pack),
    );
    this.list.onButton(
      row => row.slotBox,
      pack => pack.rmb && module.choose(pack),
    );
    this.txt_time.format = seconds => `${TimeUtil.getTime0(seconds)}后重置`;
  }
}
