import { rising } from '#core/resources/rows';
import { FaBaoConfig, type GongMingGroupVO } from '#data/growth/FaBaoConfig';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { bonusOf, progressOf } from '../resonance';
import { FaBaoGongMingAttrItemUI, FaBaoGongMingAttrPanelUI } from './ui/FaBaoGongMingUI';

const UNREACHED = '#74848e';

class FaBaoGongMingAttrItem extends FaBaoGongMingAttrItemUI {
  protected override onData(): void {
    this.txt_info.text = this.dataSource;
  }
}

/** The bonus of a resonance at each of its levels. */
export class FaBaoGongMingAttrPanel extends FaBaoGongMingAttrPanelUI {
  showInfo(group: GongMingGroupVO): void {
    const levels = [...rising(FaBaoConfig.getInstance().gongMingLvDic)];
    this.txt_title.text = group.pzVO.name;
    this._list.cell = FaBaoGongMingAttrItem;
    const texts = levels.map(([level, { fabaoLv }]) => {
      const { isMet, text } = progressOf(group, fabaoLv);
      const bonus = bonusOf(group, level, isMet ? ClientConst.GREEN : UNREACHED);
      return `${level}级&nbsp;&nbsp;集齐该共鸣神兵${text}<br/>加成属性：${bonus}`;
    });
    this._list.show(texts);
    bringUp(this);
  }
}
