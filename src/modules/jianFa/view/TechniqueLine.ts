import { ConvertUtil } from '#core/text/ConvertUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { GongFaConfig } from '#data/growth/GongFaConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { eases, Tween } from '#engine';
import type { GongFaAttrVO } from '#proto';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { AttrRender } from '#ui/rows/AttrRender';
import { lineWord } from '../jianFaRules';
import type { JianFaUI } from './ui/JianFaUI';

const FILL_MS = 300;
const FULL_EFFECT = 'res/animation/xiuWeiProcessEff.json';

function attributeLine(name: string): AttrRender {
  const line = Object.assign(new AttrRender(), { name, width: 138, showTween: true });
  line.txtCurrName.fontSize = line.txtCurrValue.fontSize = 20;
  return line;
}

/** Writes where the technique line stands: stage and level, the bar, and the attributes of the level. */
export class TechniqueLine {
  constructor(private readonly view: JianFaUI) {}

  show(line: GongFaAttrVO, animated: boolean): void {
    const { txt_jie, txt_lv, txt_downAttr } = this.view;
    const { stageLv, lv, percent } = line;
    txt_jie.text = (stageLv > 0 ? `${NumberUtil.toChineseNum(stageLv)}阶·` : '') + lineWord();
    txt_lv.text = `Lv${lv}`;
    txt_downAttr.text = `${lineWord()}基础属性+${percent}%`;
    this.#showBar(line, animated);
    this.#showAttributes(line, animated);
  }

  #showBar({ exp1, exp2 }: GongFaAttrVO, animated: boolean): void {
    const { jd, jdBox, txt_sld } = this.view;
    const share = exp2 > 0 ? NumberUtil.format0_1(exp1 / exp2) : 0;
    const width = jdBox.width * share;
    txt_sld.text = [exp1, exp2].map(ConvertUtil.tranWanAndYi).join('/');
    Tween.clear(jd);
    if (animated) Tween.to(jd, { width }, FILL_MS, { ease: eases.Circ.easeOut });
    else jd.width = width;
    // Above the fill, and below the text.
    const middle = { x: jdBox.width / 2, y: jdBox.height / 2, index: 2, gap: 90 };
    if (animated && share === 1) UIEffectManager.addUIEff(FULL_EFFECT, jdBox, 0, middle);
    else UIEffectManager.stopUIEff(FULL_EFFECT, jdBox);
  }

  /** Before the first level they are those of that level, at 0. */
  #showAttributes({ stageLv, lv }: GongFaAttrVO, animated: boolean): void {
    const { boxBase } = this.view;
    const levels = GongFaConfig.getInstance().levelUpDic.get(stageLv || 1);
    for (const { key, value } of AttrUtil.getAttrVoList(levels?.get(lv || 1)?.att) ?? []) {
      const line = (boxBase.childNamed(key) as AttrRender | undefined) ?? boxBase.addChild(attributeLine(key));
      const amount = lv ? Number(value) : 0;
      const before = animated ? line.currValue : amount;
      line.setLinkData(`${AttrConfig.getAttrName(key)}:`, AttrConfig.getAttrFormat2(key, amount), amount, before);
    }
  }
}
