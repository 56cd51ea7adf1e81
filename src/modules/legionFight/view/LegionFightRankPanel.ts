/*
 * Shows a ranking of players or guilds: ranks 1 to 3 on podium seats, the others in a list padded
 * with empty places. showInfo does both from one server answer and then writes the player's or his
 * guild's own standing. Empty places have a rank and no holder, which LegionFightRankItem draws as
 * vacant.
 */
import { inUnits } from '#core/text/wording';
import type { LegionFightRank_C, LegionFightRankVO } from '#proto';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import type { Occupant } from '#ui/players/Seat';
import { flagOf, Side } from '../warRules';
import { LegionFightRankItem } from './LegionFightRankItem';
import type { RankedPlace } from './ui/LegionFightRankItemUI';
import { LegionFightRankPanelUI } from './ui/LegionFightRankPanelUI';

const PODIUM = 3;
const LEAST_ROWS = 6;

/**
 * Gives undefined for a missing row and for a guild without a flag; a player without a logo
 * likewise yields no occupant. Only players carry a userId, and guilds carry an emblem instead.
 */
function occupantOf(row: LegionFightRankVO | undefined): Occupant | undefined {
  if (!row) return undefined;
  const { type, name, score, serverName, flag, userId, logo, petId, stage } = row;
  const value = `积分:${inUnits(score)}\n【${serverName}】`;
  if (type === Side.PERSON) return logo && { name, value, userId, logo, petId, stage };
  return flag ? { name, value, emblem: flagOf(flag) } : undefined;
}

/** The players or the guilds by their points. */
export class LegionFightRankPanel extends LegionFightRankPanelUI {
  constructor() {
    super();
    this._list.cell = LegionFightRankItem;
    // Guild rows are clickable too, and an empty place, having no holder, passes an empty id.
    this._list.pickHandler = ({ holder }) => lookAtPlayer(holder?.userId ?? '');
    this.on('enter', this, () => this._list.scrollTo(0));
  }

  showInfo({ type, list, rank, score }: LegionFightRank_C): void {
    const isPerson = type === Side.PERSON;
    for (const seat of [this.first, this.second, this.third])
      seat.show(occupantOf(list.find(row => row.rank === seat.place)));
    const places: RankedPlace[] = list.filter(row => row.rank > PODIUM).map(holder => ({ rank: holder.rank, holder }));
    // The next rank follows from the length: with ranks 4 and 5 present, length 2 gives 3 + 2 + 1
    // = 6, and the loop goes on to 9. This counts on the ranks after the podium running on from 4
    // without gaps.
    while (places.length < LEAST_ROWS) places.push({ rank: PODIUM + places.length + 1 });
    this._list.array = places;
    this.txt_type.text = isPerson ? '玩家' : '帮派';
    this.txt_rank.text = `${isPerson ? '我的排行' : '我的帮派'}:${rank || '未上榜'}`;
    this.txt_fen.text = `积分:${inUnits(score)}`;
  }
}
