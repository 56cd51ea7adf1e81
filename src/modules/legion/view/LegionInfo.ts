import { inUnits } from '#core/text/wording';
import { copyContact, copyGuildId, flagOf, headcountOf, nameAndLevel } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionInfoUI } from './ui/LegionInfoUI';

/** All that is known of the player's guild, with the ways to change it. */
export class LegionInfo extends LegionInfoUI {
  constructor(module: LegionModule) {
    super();
    this.btnCopyID.clickHandler = copyGuildId;
    this.btnCopyWx.clickHandler = copyContact;
    this.btnEditName.clickHandler = () => module.windows.editName('name');
    this.btnEditWx.clickHandler = () => module.windows.editName('contact');
    this.btnEditNotice.clickHandler = () => module.windows.editAim('notice');
    this.btnEditDeclare.clickHandler = () => module.windows.editAim('declaration');
    this.imgFlag.on('click', this, () => module.windows.openFlagSelect());
  }

  protected override onData(): void {
    const { guild, vx, declaration } = this.dataSource;
    if (!guild) return;
    this.imgFlag.skin = flagOf(guild);
    this.lblName.text = nameAndLevel(guild);
    this.lblId.text = `帮派编号：${guild.id}`;
    this.lblMenNum.text = headcountOf(guild);
    this.fontPower.text = inUnits(guild.power);
    this.lblWx.text = `微信号：${vx}`;
    this.lblNotice.text = guild.notice;
    this.lblDeclare.text = declaration;
  }
}
