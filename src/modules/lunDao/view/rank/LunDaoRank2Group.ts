/*
 * Draws one tier as a titled list, two cells to a line, and sets its own height from the number of
 * rows.
 */
import type { LunDaoRankVO } from '#proto';
import { LunDaoRank2GroupUI } from '../ui/rank/LunDaoRank2GroupUI';
import type { LunDaoRankItem2UI } from '../ui/rank/LunDaoRankItem2UI';
import { showRanked } from './rankings';

const LIST = { narrow: 285, wide: 577, line: 137, between: 5, most: 820, below: 15 };
const EMPTY_HEIGHT = 130;

/** Those who have come equally far in the bracket. */
export class LunDaoRank2Group extends LunDaoRank2GroupUI {
  constructor(readonly bound: number) {
    super();
    this.lblTitle.text = bound === 1 ? '最强仙王' : `${bound}强`;
    this.list.follow(({ userId }) => userId);
    this.list.renderHandler = (cell: LunDaoRankItem2UI) => showRanked(cell, cell.dataSource);
  }

  show(rows: readonly LunDaoRankVO[]): void {
    // Five rows make 3 lines and a height of 3 × 142 − 5 = 421. From 11 rows on, 6 lines would
    // need 847, so the cap of 820 applies and the list has to scroll.
    const lines = Math.max(Math.ceil(rows.length / 2), 1);
    const height = Math.min(lines * (LIST.line + LIST.between) - LIST.between, LIST.most);
    this.list.size(rows.length === 1 ? LIST.narrow : LIST.wide, height);
    this.list.array = rows;
    this.list.visible = rows.length > 0;
    this.lblEmpty.visible = !rows.length;
    this.height = rows.length ? this.list.y + height + LIST.below : EMPTY_HEIGHT;
  }
}
