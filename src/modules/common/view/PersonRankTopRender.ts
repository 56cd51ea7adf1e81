import { playerOf, type RankingRecord } from '../RankingRecord';
import type { PersonRankTopItemUI } from './ui/PersonRankTopItemUI';

/** Shows the records of a ranking on one seat of its podium. */
export class PersonRankTopRender {
  constructor(
    private readonly seat: PersonRankTopItemUI,
    place: number,
  ) {
    seat.place = place;
  }

  showPlayer(record: RankingRecord): void {
    const player = playerOf(record);
    this.seat.show(record.uv ? { ...player, value: `${record.xChapter ?? ''}` } : player);
    this.seat.lblCondtion.visible = false;
  }

  /** Nobody stands here; perhaps it is said what it takes. */
  showVacancy(condition = ''): void {
    this.seat.show();
    this.seat.lblCondtion.visible = !!condition;
    this.seat.lblCondtion.text = `上榜条件：\n${condition}`;
  }
}
