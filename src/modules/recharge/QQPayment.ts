import { catalogText } from '#core/globals';
import { GameGlobal } from '#launch/GameGlobal';
import type { QQMiniPayInfo_C } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { SingleAlert } from '#ui/messages/SingleAlert';
import { checkPaymentsOpen } from './payOrder';
import { tracePayment } from './tracePayment';

const Texts = { paid: 3012, failed: 3016, title: 2057 };

/** On the QQ mini-game the server has placed the order with the platform, which takes its own currency for it. */
export class QQPayment {
  readonly #result = new SingleAlert();

  onQQMiniRecharge_C({ prepayId, money }: QQMiniPayInfo_C): void {
    if (GlobalFlags.wxiosHide || !checkPaymentsOpen()) return;
    this.#result.close();
    const payment = { prepayId, starCurrency: money, setEnv: 0 };
    tracePayment('支付参数：', payment);
    try {
      GameGlobal.swan?.requestMidasPayment?.({
        ...payment,
        success: () => this.#tell(Texts.paid),
        fail: ({ errMsg, errCode }) => {
          console.warn(errMsg, errCode);
          this.#tell(Texts.failed);
        },
      });
    } catch (fault) {
      console.warn(fault);
    }
  }

  #tell(text: number): void {
    this.#result.close();
    this.#result.show(catalogText(text), { titleSkin: catalogText(Texts.title), twoButtons: false, showClose: false });
  }
}
