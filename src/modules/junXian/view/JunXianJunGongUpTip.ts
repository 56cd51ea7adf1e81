import { JunXianConfig } from '#data/growth/JunXianConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { ClientConst } from '#tables/ClientConst';
import { lowerRankText } from '../junXianRules';
import { JunXianJunGongUpTipUI } from './ui/JunXianTipsUI';

const STYLE = { separator: '+', nameSize: 22, valueSize: 22 };

/** Celebrates a new merit level, for a moment. */
export class JunXianJunGongUpTip extends JunXianJunGongUpTipUI {
  showInfo(level: number): void {
    const attributes = JunXianConfig.getInstance().levelUpDic.get(level)?.Jatt;
    this.titleSkin = 'junXian/img_jgts.png';
    this.txt_desc.text = lowerRankText();
    this.txt_lv1.text = `Lv.${level - 1}`;
    this.txt_lv2.text = `Lv.${level}`;
    this.txt_attr.text = AttrUtil.getAttriDes(attributes, ClientConst.WHITE, ClientConst.WHITE, true, STYLE);
    this.popUp();
  }
}
