import { LimitTargetRankItemUI } from './ui/LimitTargetRankItemUI';

const PODIUM = ['1', '2', '3'];

/** What a place or a band of places wins. The places on the podium tell what it takes to hold them. */
export class LimitTargetRankItem extends LimitTargetRankItemUI {
  protected override onData(): void {
    const { rank, rewards, condition } = this.dataSource;
    const hasMedal = PODIUM.includes(rank);
    this.rank.skin = hasMedal ? `common/img_rank${rank}.png` : '';
    this.txt_rank.text = hasMedal ? '' : rank.replace(',', '-');
    this.btnDetail.visible = hasMedal;
    this.btnDetail.tooltip = `上榜条件：${condition}`;
    this._list.dataSource = rewards;
  }
}
