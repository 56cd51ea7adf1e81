import { goodNews } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { Cmd } from '#tables/Cmd';
import { ExchangeCodeUI } from './ui/ExchangeCodeUI';

/** Redeems a gift code. */
export class GiftCodePanel extends ExchangeCodeUI {
  constructor() {
    super();
    Connection.getInstance().addSocketListener(Cmd.GiftExchange_C, this.#redeemed, this);
    this.btnExchange.clickHandler = () =>
      Connection.getInstance().sendOnce({ cdkey: this.txtCode.text }, Cmd.GiftExchange_S, Cmd.GiftExchange_C);
    this.on('leave', this, () => (this.txtCode.text = ''));
  }

  #redeemed(): void {
    goodNews('兑换成功');
  }
}
