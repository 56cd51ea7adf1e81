import type { LunDaoRankVO } from '#proto';
import type { StageView } from '#ui/rows/showStageOrTitle';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import type { LunDaoRankItemUI } from '../ui/rank/LunDaoRankItemUI';

/** The types of `LunDaoRank_S`. */
export const Ranking = { DEBATE: 1, BRACKET: 2, SCORE: 3, HEAT: 4 };

type PlayerView = StageView & Pick<LunDaoRankItemUI, 'head' | 'lblName' | 'lblServer'>;

export function showRanked(view: PlayerView, { name, serverName, head, stage }: LunDaoRankVO): void {
  view.head.show(head);
  view.lblName.text = name;
  view.lblServer.text = serverName;
  showStageOrTitle(view, stage);
}

/** The rows of each tier, by the last place of the tiers; the last of the reply first. */
export function inTiers(rows: readonly LunDaoRankVO[], bounds: readonly number[]): LunDaoRankVO[][] {
  const tierOf = ({ rank }: LunDaoRankVO) => bounds.findIndex(bound => rank <= bound);
  return bounds.map((_, tier) => rows.filter(row => tierOf(row) === tier).reverse());
}
