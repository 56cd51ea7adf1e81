/*
 * Shows a ranking whose first three stand on a podium while the others fill a list. Each reply is
 * spread over the group chooser, the seats, the list and the player's own lines. A group picked in
 * the chooser goes out through chooseGroup.
 */
import { inUnits } from '#core/text/wording';
import { seatsOf } from '#modules/contest/view/ui/podium';
import { GroupChooser } from '../GroupChooser';
import { showLeaders } from '../showLeaders';
import type { LunDaoRankItemUI } from '../ui/rank/LunDaoRankItemUI';
import { LunDaoRankUI } from '../ui/rank/LunDaoRankUI';
import { Ranking, showRanked } from './rankings';

const PODIUM = 3;

/** A ranking by score or by heat. */
export class LunDaoRank extends LunDaoRankUI {
  readonly #groups: GroupChooser;

  constructor(chooseGroup: (grade: string) => void) {
    super();
    this.#groups = new GroupChooser(this.cmbGroup, chooseGroup);
    this.list.follow(({ userId }) => userId);
    this.list.renderHandler = (row: LunDaoRankItemUI) => {
      showRanked(row, row.dataSource);
      row.place.show(row.dataSource.rank);
      row.lblScore.text = row.dataSource.score;
    };
  }

  protected override onData(): void {
    const { type, list: rows, rank, score, num } = this.dataSource;
    const unit = type === Ranking.HEAT ? '热度：' : '积分：';
    this.#groups.show(this.dataSource);
    showLeaders(seatsOf(this), rows, value => `积分：${value}`);
    // The podium holds places 1 to 3, so the list begins at 4. Since filter returns a new array,
    // sorting it leaves the reply's own order alone.
    this.list.array = rows.filter(row => row.rank > PODIUM).sort((a, b) => a.rank - b.rank);
    // A rank of 0 or less counts as unplaced. Without rows the score and the note are blanked too.
    this.lblMyRank.text = rows.length ? `我的排名：${rank > 0 ? rank : '未上榜'}` : '我的排行：未上榜';
    this.lblMyScore.text = rows.length ? unit + inUnits(score) : '';
    this.lblNote.text = rows.length && type === Ranking.DEBATE ? `*辨法前${num}名的仙友晋级论道阶段` : '';
  }
}
