import { NumberUtil } from '#core/text/NumberUtil';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { readOdds } from '#ui/rows/OddsRow';
import { MiFaGaiLvItemUI, MiFaGaiLvPanelUI } from './ui/MiFaTuiYanUI';

class MiFaGaiLvItem extends MiFaGaiLvItemUI {
  protected override onData(): void {
    const { name, chance, quality } = this.dataSource;
    this.bg.skin = `miFa/img_qualityBg${quality}.png`;
    this.txt_name.text = name;
    this.txt_val.text = NumberUtil.performat(Number(chance));
  }
}

/** The chance of each quality in a draw. */
export class MiFaGaiLvPanel extends MiFaGaiLvPanelUI {
  constructor() {
    super();
    const { obj, qualityName } = MiFaConfig.getInstance();
    this._list.cell = MiFaGaiLvItem;
    this._list.array = readOdds(obj.callOddsShow, quality => qualityName.get(quality) ?? '');
  }
}
