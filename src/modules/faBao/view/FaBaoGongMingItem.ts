import { HtmlUtil } from '#core/text/HtmlUtil';
import { textDefaults } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { bonusOf, progressOf } from '../resonance';
import { FaBaoBaseGrid } from './FaBaoBaseGrid';
import { FaBaoGongMingItemUI } from './ui/FaBaoGongMingUI';

/** Treasures that resonate: their bonus, and what its next level needs. */
export class FaBaoGongMingItem extends FaBaoGongMingItemUI {
  protected override onData(): void {
    const group = this.dataSource;
    const { pzVO, level, nextLevel, gridArr } = group;
    const progress = progressOf(group, nextLevel);
    this._list.cell = FaBaoBaseGrid;
    this._list.array = gridArr;
    this.txt_name.text = pzVO.name + (level ? `&nbsp;${level}级` : progress.text);
    this.txt_attr.owner = pzVO.id;
    this.txt_attr.text = bonusOf(group, level, level ? ClientConst.GREEN : textDefaults.color);
    this.txt_need.text = this.#condition(progress.text);
    this.btn_jh.visible = nextLevel > 0;
    this.btn_jh.label = level ? '升 级' : '激 活';
    RedPointUtil.showRedOn(this.btn_jh, group.bool);
  }

  #condition(progress: string): string {
    const { level, nextLevel } = this.dataSource;
    if (!nextLevel) return '已升至满级';
    if (!level) return HtmlUtil.font('集齐该组合神兵后激活', ClientConst.RED, 22);
    return `组合内神兵均达到等级${nextLevel}可升级${progress}`;
  }
}
