import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { PageUtil } from '#platform/PageUtil';
import type { FcmModule } from '../FcmModule';
import { FcmSignPanelUI } from './ui/FcmSignPanelUI';

const VERIFIED = 1;

/** Offers a gift for the verification, and hands it over afterwards. */
export class FcmSignView extends FcmSignPanelUI {
  constructor(module: FcmModule) {
    super();
    this.btn_go.clickHandler = () => {
      if (this.dataSource.state === VERIFIED) module.onFcmGiftGet_S();
      else PageUtil.openWebPage(this.dataSource.url);
    };
  }

  protected override onData(): void {
    const { state, reward, time } = this.dataSource;
    this.grid.dataSource = reward;
    this.txt_time.text = `当前累计在线时长：${HtmlUtil.font(TimeUtil.getTime10(time), '#00ff48', 22)}`;
    this.btn_go.label = state === VERIFIED ? '领 取' : '前往认证';
  }
}
