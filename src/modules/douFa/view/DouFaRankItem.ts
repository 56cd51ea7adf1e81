import { inUnits } from '#core/text/wording';
import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { isHeld } from '../duelRules';
import { DouFaRankItemUI } from './ui/DouFaRankItemUI';

/** A place below the podium. */
export class DouFaRankItem extends DouFaRankItemUI {
  protected override onData(): void {
    const { ranking, head, name = '', stage, score } = this.dataSource;
    this.boxHeld.visible = isHeld(this.dataSource);
    this.txt_empty.visible = !this.boxHeld.visible;
    this.place.show(ranking);
    this.head.show(head);
    this.txt_name.text = name;
    this.txt_score.text = inUnits(score);
    showStageOrTitle(this, stage);
  }
}
