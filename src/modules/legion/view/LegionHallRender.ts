import { TimeUtil } from '#core/text/TimeUtil';
import { inUnits } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { LegionConfig } from '#data/guild/LegionConfig';
import { textDefaults } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { badgeOf, isLeader } from '../guildRules';
import { LegionHallRenderUI } from './ui/LegionHallRenderUI';

const ABOVE_BUTTON = -26;

/** A member in the hall. */
export class LegionHallRender extends LegionHallRenderUI {
  protected override onData(): void {
    const { id, name, head, job, power, contribute, contributeTotal } = this.dataSource;
    const { corpsPosition } = GameData.roleVO;
    this.portrait.show(head, id);
    this.imgPosition.skin = badgeOf(job);
    this.txtName.text = name;
    this.fontPower.text = `战力 ${inUnits(power)}`;
    this.lblContribute.text = `${contribute}/${contributeTotal}`;
    this.btnPostion.visible = corpsPosition > 0 && corpsPosition <= LegionConfig.VICE_LEADER && corpsPosition < job;
    this.btnPostion.label = isLeader() ? '职位变更' : '踢出帮派';
    this.#showOnline();
  }

  #showOnline(): void {
    const left = Number(this.dataSource.offline);
    const away = TimeUtil.getServerTime() - left;
    const isOnline = !(left > 0) || away < 0;
    this.lblOnline.text = isOnline ? '在线' : `${TimeUtil.getTime24(away)}前`;
    this.lblOnline.color = isOnline ? ClientConst.GREEN : textDefaults.color;
    this.lblOnline.centerY = this.btnPostion.visible ? ABOVE_BUTTON : 0;
  }
}
