import { NumberUtil } from '#core/text/NumberUtil';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { bringUp } from '#ui/layers/bringUp';
import { readOdds } from '#ui/rows/OddsRow';
import { Summon } from '../faBaoRules';
import { FaBaoGaiLvPanelUI, FabaoGaiLvItemUI } from './ui/FaBaoGaiLvPanelUI';

const MARGIN = 24;

class FabaoGaiLvItem extends FabaoGaiLvItemUI {
  protected override onData(): void {
    const { name, chance, quality } = this.dataSource;
    this.txt_name.text = name;
    this.bg1.skin = this.bg2.skin = `faBao/img_colorBg${quality}.png`;
    this.txt_val1.text = this.txt_val2.text = NumberUtil.performat(Number(chance));
  }
}

/** The odds of a summon by quality, for treasures and for their shards. */
export class FaBaoGaiLvPanel extends FaBaoGaiLvPanelUI {
  showInfo(): void {
    const { gaiLvDic, qualityDic } = FaBaoConfig.getInstance();
    const { _list } = this;
    _list.cell = FabaoGaiLvItem;
    _list.array = readOdds(gaiLvDic.get(Summon.ONCE)?.show, quality => qualityDic.get(quality) ?? '');
    this.box.height = _list.y + _list.height + MARGIN;
    bringUp(this);
  }
}
