import { inUnits } from '#core/text/wording';
import { flagOf, nameAndLevel, readGuildId } from '../guildRules';
import type { LegionModule } from '../LegionModule';
import { LegionRankRender } from './LegionRankRender';
import { LegionRankUI } from './ui/LegionRankUI';

/** The guilds by their power, and where the player's stands. */
export class LegionRank extends LegionRankUI {
  constructor(module: LegionModule) {
    super();
    this.list.cell = LegionRankRender;
    this.list.pickHandler = ({ id }) => module.onGuildQuery_S(id);
    this.btnSearch.clickHandler = () => {
      const id = readGuildId(this.txtSearch.text);
      if (id) module.onGuildQuery_S(id);
    };
  }

  protected override onData(): void {
    const { guild, guilds } = this.dataSource;
    this.list.array = guilds;
    if (!guild) return;
    this.imgflag.skin = flagOf(guild);
    this.lblName.text = nameAndLevel(guild);
    this.lblRank.text = `排名：${guild.ranking}`;
    this.fontPower.text = inUnits(guild.power);
  }
}
