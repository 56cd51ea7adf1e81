import { YiShouRqGiftRankItemUI } from '#ui/rows/ui/YiShouRqGiftRankItemUI';
import type { RankReward } from '../YiShouRqConfig';

const MEDALS = 3;

/** What one place or a band of places wins. */
export class YiShouRqGiftRankItem extends YiShouRqGiftRankItemUI {
  protected override onData(): void {
    const { ranking, vo } = this.dataSource as RankReward;
    const hasMedal = ranking >= 1 && ranking <= MEDALS;
    this.rank.skin = hasMedal ? `common/img_rank${ranking}.png` : '';
    this.txt_rank.text = hasMedal ? '' : `${vo.ranking}`.replace(',', '-');
    this._list.dataSource = vo.prop;
  }
}
