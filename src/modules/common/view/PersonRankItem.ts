import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { playerOf } from '../RankingRecord';
import { PersonRankItemUI } from './ui/PersonRankItemUI';

/** A line of a ranking. A click on the head shows the player. */
export class PersonRankItem extends PersonRankItemUI {
  protected override onData(): void {
    const { userId, name, head, stage, value } = playerOf(this.dataSource);
    this.place.show(this.dataSource.ranking ?? 0);
    this.portrait.show(head, userId);
    this.lblName.text = name;
    this.txtLayer.text = value;
    showStageOrTitle(this, stage);
  }
}
