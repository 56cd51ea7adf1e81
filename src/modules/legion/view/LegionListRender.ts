import { ClientConst } from '#tables/ClientConst';
import { look } from '#ui/controls/look';
import { flagOf, headcountOf } from '../guildRules';
import { LegionListRenderUI } from './ui/LegionListRenderUI';

/** A guild that the player may apply to. */
export class LegionListRender extends LegionListRenderUI {
  protected override onData(): void {
    const { guild, isApplied } = this.dataSource;
    this.place.show(guild.ranking);
    this.imgFlag.skin = flagOf(guild);
    this.txtName.text = guild.name;
    this.txtLead.text = guild.president;
    this.txtNum.text = headcountOf(guild);
    this.txtNum.color = guild.num < guild.maxNum ? ClientConst.GREEN : ClientConst.RED;
    this.btnHandler.label = isApplied ? '取消' : '申请';
    this.btnHandler.skin = (isApplied ? look.sideButton : look.mainButton).skin;
  }
}
