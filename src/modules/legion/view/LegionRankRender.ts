import { inUnits } from '#core/text/wording';
import { flagOf, nameAndLevel } from '../guildRules';
import { LegionRankRenderUI } from './ui/LegionRankRenderUI';

/** A guild in the ranking. */
export class LegionRankRender extends LegionRankRenderUI {
  protected override onData(): void {
    const guild = this.dataSource;
    this.place.show(guild.ranking);
    this.imgFlag.skin = flagOf(guild);
    this.lblLegionName.text = nameAndLevel(guild);
    this.lblLeaderName.text = guild.president;
    this.fontPower.text = inUnits(guild.power);
  }
}
