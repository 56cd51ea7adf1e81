import { HtmlUtil } from '#core/text/HtmlUtil';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { textDefaults } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { bonusText, progressOf, requiredStage } from '../handbookRules';
import { MiFaTuJianItemUI, MiFaTuJianSubItemUI } from './ui/MiFaTuJianUI';

class MiFaTuJianSubItem extends MiFaTuJianSubItemUI {
  protected override onData(): void {
    const { id, level } = this.dataSource;
    const row = MiFaConfig.getInstance().miFaDic.get(id);
    for (const picture of [this.art.itemBg, this.art.imgType, this.art.imgName]) picture.visible = !!row;
    if (row) this.art.showArt(row, { isOwned: level > 0 });
    this.art.showSeals(this.dataSource);
    this.art.gray = level === 0;
  }
}

/** An entry of the handbook: its arts, its bonus, and what its next level asks. */
export class MiFaTuJianItem extends MiFaTuJianItemUI {
  protected override onData(): void {
    const entry = this.dataSource;
    const { level } = entry;
    const { tuJianDic, maxTuJianLv } = MiFaConfig.getInstance();
    const row = tuJianDic.get(entry.id);
    const { isMet, text: progress } = progressOf(entry, requiredStage(entry));
    this._list.cell = MiFaTuJianSubItem;
    this._list.array = entry.arcanes;
    this.btn_jh.visible = !!row && level === 0;
    this.btn_levelUp.visible = !!row && level > 0 && level < maxTuJianLv;
    for (const button of [this.btn_jh, this.btn_levelUp]) RedPointUtil.showRedOn(button, isMet);
    this.txt_name.text = row ? `${row.name}&nbsp;${level ? `${level}级` : progress}` : '';
    this.txt_attr.owner = entry.id;
    this.txt_attr.text = row ? bonusText(row, level, isMet ? ClientConst.GREEN : textDefaults.color) : '';
    this.txt_desc.text = this.#condition(progress);
  }

  #condition(progress: string): string {
    const stage = requiredStage(this.dataSource);
    if (this.btn_jh.visible) return HtmlUtil.font('未激活', ClientConst.RED, 22);
    return this.btn_levelUp.visible && stage !== undefined ? `组合内功法均达到${stage}阶可升级${progress}` : '';
  }
}
