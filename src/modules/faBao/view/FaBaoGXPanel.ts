import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import type { FabaoVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { skeletonOf, skillOf } from '../faBaoRules';
import { FaBaoGXPanelUI } from './ui/FaBaoGXPanelUI';

export const Reveal = { GAINED: 1, RAISED: 2 };

const LEAST_HEIGHT = 742;
const BELOW_TEXT = 36;
const LEAST_SKILL_HEIGHT = 62;

/** Celebrates a treasure that has been composed, or whose skill has risen. */
export class FaBaoGXPanel extends FaBaoGXPanelUI {
  showInfo(vo: FabaoVO, mode: number): void {
    const { faBaoDic, lvDic } = FaBaoConfig.getInstance();
    const pzVO = faBaoDic.get(vo.id);
    if (!pzVO) return;
    this.titleSkin = mode === Reveal.GAINED ? 'res/bg/img_gxhd.png' : 'res/bg/img_sjcg.png';
    this.#showLevels(mode === Reveal.RAISED ? vo.level : 0);
    this.popUp();
    this.plate.show(pzVO.name, pzVO.quality);
    this.body.source = skeletonOf(pzVO);
    this.body.play();
    this.txt_desc.text = skillOf(pzVO)?.levels[(lvDic.get(vo.level)?.skillLv ?? 1) - 1]?.desc ?? '';
    this.attrJcBox.y = this.txt_desc.y + Math.max(LEAST_SKILL_HEIGHT, this.txt_desc.textHeight) + 4;
    this.attrJcBox.visible = vo.attrs.length > 0;
    this.txt_attr.text = AttrUtil.getAttrDes(vo.attrs, ClientConst.WHITE, ClientConst.LIGHT_GREEN);
    this.height = Math.max(LEAST_HEIGHT, this.attrJcBox.y + this.txt_attr.y + this.txt_attr.textHeight + BELOW_TEXT);
  }

  /** With 0 none is shown. */
  #showLevels(level: number): void {
    const isTop = level === FaBaoConfig.getInstance().maxLv;
    const isStep = level > 0 && !isTop;
    this.jt.visible = isStep;
    this.txt_lv1.text = isStep ? `${level - 1}级` : '';
    this.txt_lv2.text = isStep ? `${level}级` : '';
    this.txt_lv3.text = level && isTop ? `${level}级` : '';
  }
}
