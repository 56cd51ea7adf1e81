import { JunXianConfig } from '#data/growth/JunXianConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ClientConst } from '#tables/ClientConst';
import { lowerRankText } from '../junXianRules';
import { JunXianJunGongUpTipUI } from './ui/JunXianTipsUI';

const ONE_LINE = { separator: '+', nameSize: 22, valueSize: 22, lineSeparator: '&nbsp;' };

/** Celebrates a new merit level, for a moment. */
export class JunXianJunGongUpTip extends JunXianJunGongUpTipUI {
  showInfo(level: number): void {
    const attributes = JunXianConfig.getInstance().levelUpDic.get(level)?.Jatt;
    this.titleSkin = 'junXian/img_jgts.png';
    this.txt_desc.text = lowerRankText();
    this.txt_lv1.text = `Lv.${level - 1}`;
    this.txt_lv2.text = `Lv.${level}`;
    this.txt_attr.text = AttrUtil.getAttriDes(attributes, ClientConst.WHITE, ClientConst.WHITE, true, ONE_LINE);
    this.popUp();
  }
}
