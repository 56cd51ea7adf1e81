import { TimeUtil } from '#core/text/TimeUtil';
import { ClientConst } from '#tables/ClientConst';
import { isMe, treasureOf } from '../landRules';
import { DongTianRecordItemUI } from './ui/DongTianRecordItemUI';

/** Who has collected what, and when. */
export class DongTianRecordItem extends DongTianRecordItemUI {
  protected override onData(): void {
    const { userId, name, head, level, time } = this.dataSource;
    const isOwn = isMe(userId);
    const item = treasureOf(this.dataSource);
    this.head.show(head);
    this.meBox.visible = isOwn;
    this.btn_go.visible = !isOwn;
    this.txt_name.text = isOwn ? '' : name;
    this.txt_time.text = TimeUtil.toLocalTime(time).slice(0, 'hh:mm'.length);
    this.txt_desc.text = `成功采集了${level}级${item?.bigType ? item.name : ''}`;
    this.txt_desc.color = isOwn ? ClientConst.GREEN : ClientConst.RED;
  }
}
