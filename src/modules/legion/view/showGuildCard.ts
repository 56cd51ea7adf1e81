import type { Label, Picture } from '#engine';
import type { GuildVO } from '#proto';
import { flagOf, headcountOf } from '../guildRules';

type Card = Readonly<Record<'lblLegionName' | 'lblLv' | 'txtLegionId' | 'lblNum', Label>> & {
  readonly imgFlag: Picture;
};

/** Fills the `guildCard` of a layout. */
export function showGuildCard(card: Card, guild: GuildVO): void {
  card.imgFlag.skin = flagOf(guild);
  card.lblLegionName.text = guild.name;
  card.lblLv.text = `${guild.level}级`;
  card.txtLegionId.text = `帮派编号：${guild.id}`;
  card.lblNum.text = headcountOf(guild);
}
