import { ConvertUtil } from '#core/text/ConvertUtil';
import { RankActItemUI } from './ui/RankActItemUI';

const LAST_MEDAL = 3;

/** A place in the ranking, or the player's own. */
export class RankActItem extends RankActItemUI {
  constructor(private readonly isMyrank = false) {
    super();
    if (!isMyrank) return;
    this.bg.skin = 'res/ui/cycleAct/bg/img_rank4.jpg';
    Object.assign(this.lblRank, { x: 24, width: 236, align: 'left' });
  }

  protected override onData(): void {
    const { vo, endfix } = this.dataSource;
    const amount = Number(vo.num);
    this.lblNum.text = amount > 0 ? ConvertUtil.guoJiMoney(ConvertUtil.tranWanAndYi(amount) + endfix) : '';
    this.itembox.dataSource = vo.rewards;
    if (this.isMyrank) this.lblRank.text = `我的排名：${vo.ranking > 0 ? vo.ranking : '未上榜'}`;
    else this.#showPlace(vo.ranking, amount > 0 ? vo.name : '虚位以待');
  }

  #showPlace(place: number, name: string): void {
    const hasMedal = place >= 1 && place <= LAST_MEDAL;
    this.lblName.text = name;
    this.lblRank.text = hasMedal ? '' : place;
    this.iconRank.skin = `common/img_rank${hasMedal ? place : 'N'}.png`;
    this.bg.skin = hasMedal ? `res/ui/cycleAct/bg/img_rank${place}.png` : 'rankAct/img_giftBg.png';
  }
}
