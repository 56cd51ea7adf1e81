import { showStageOrTitle } from '#ui/rows/showStageOrTitle';
import { playerOf } from '../RankingRecord';
import { lookAtPlayer } from './lookAtPlayer';
import { PersonRankItemUI } from './ui/PersonRankItemUI';

const LAST_MEDAL = 3;

const headUrl = (picture: number | undefined) => (picture ? `res/head/${picture}.png` : '');

/** A line of a ranking. A click on the head shows the player. */
export class PersonRankItem extends PersonRankItemUI {
  #userId = '';

  constructor() {
    super();
    this.bgHead.on('click', this, () => lookAtPlayer(this.#userId));
  }

  protected override onData(): void {
    const { userId, name, head, stage, value } = playerOf(this.dataSource);
    const { ranking = 0 } = this.dataSource;
    const hasMedal = ranking > 0 && ranking <= LAST_MEDAL;
    this.#userId = userId;
    this.rankBg.skin = `common/img_rank${hasMedal ? ranking : 'N'}.png`;
    this.lblRank.text = hasMedal ? '' : ranking;
    this.bgHead.skin = headUrl(head?.grade);
    this.imgHead.skin = headUrl(head?.head);
    this.imgKuang.skin = headUrl(head?.frame);
    this.lblName.text = name;
    this.txtLayer.text = value;
    showStageOrTitle(this, stage);
  }
}
