/*
 * Draws one place of the ranking from a rank and an optional holder. The holder's type decides
 * between a portrait with stage for a player and a flag for a guild, and a place without a holder
 * shows just its rank and the vacancy text.
 */
import { inUnits } from '#core/text/wording';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { flagOf, Side } from '../warRules';
import { LegionFightRankItemUI } from './ui/LegionFightRankItemUI';

/** A place below the podium: of a player, of a guild, or of nobody yet. */
export class LegionFightRankItem extends LegionFightRankItemUI {
  protected override onData(): void {
    const { rank, holder } = this.dataSource;
    const isPlayer = holder?.type === Side.PERSON;
    // A player counts as present by userId, a guild by flag.
    const isHeld = !!(isPlayer ? holder.userId : holder?.flag);
    this.place.show(rank);
    this.boxHolder.visible = isHeld;
    this.txt_xw.visible = !isHeld;
    // The rank and both visibilities are set before this return, so an empty place is still drawn
    // correctly.
    if (!holder) return;
    this.txt_name.text = holder.name;
    this.txt_server.text = `【${holder.serverName}】`;
    this.txt_fen.text = `积分:${inUnits(holder.score)}`;
    this.portrait.visible = isPlayer;
    this.portrait.show(holder.head);
    this.imgFlag.skin = isPlayer ? '' : flagOf(holder.flag);
    showStageOrTitle(this, isPlayer ? holder.stage : undefined);
  }
}
