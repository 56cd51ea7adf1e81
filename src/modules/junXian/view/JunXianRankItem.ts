import { ConvertUtil } from '#core/text/ConvertUtil';
import { rankNameOf, suppressionOf } from '../junXianRules';
import { JunXianRankItemUI } from './ui/JunXianRankPanelUI';

export const VACANT = '虚位以待';

/** A place of the merit ranking, held or vacant. */
export class JunXianRankItem extends JunXianRankItemUI {
  protected override onData(): void {
    const { ranking, userId, name, score = 0, head } = this.dataSource;
    this.rank.show(ranking);
    this.headBg.visible = !!userId;
    this.headBg.show(head, userId);
    this.txt_name.text = name || VACANT;
    this.txt_name.centerY = userId ? -16 : 0;
    this.txt_junXian.text = userId ? rankNameOf(ranking, score) : '';
    this.txt_Jg.text = score ? ConvertUtil.tranWanAndYi(score) : '';
    this.txt_Zy.text = userId ? suppressionOf(ranking) : '';
  }
}
