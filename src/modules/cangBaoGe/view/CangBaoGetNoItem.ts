import { TimeUtil } from '#core/text/TimeUtil';
import { CangBaoGetNoItemUI } from './ui/CangBaoGetNoItemUI';

/** A member who could still bargain. */
export class CangBaoGetNoItem extends CangBaoGetNoItemUI {
  protected override onData(): void {
    const { name, time } = this.dataSource;
    this.txt_name.text = name;
    this.txt_time.text = time ? `${TimeUtil.getTime24(TimeUtil.getServerTime() - time)}前` : '在线';
  }
}
