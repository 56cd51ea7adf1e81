import { rising } from '#core/resources/rows';
import { type HandbookRow, MiFaConfig } from '#data/skills/MiFaConfig';
import type { HandbookVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { bonusText, progressOf } from '../handbookRules';
import { MiFaTuJianDetailItemUI, MiFaTuJianDetailPanelUI } from './ui/MiFaTuJianUI';

class MiFaTuJianDetailItem extends MiFaTuJianDetailItemUI {
  protected override onData(): void {
    this.txt_desc.text = this.dataSource;
  }
}

/** What each level of a handbook entry asks and gives. */
export class MiFaTuJianDetailPanel extends MiFaTuJianDetailPanelUI {
  constructor() {
    super();
    this._list.cell = MiFaTuJianDetailItem;
  }

  showInfo(row: HandbookRow, entry: HandbookVO): void {
    this.txt_title.text = row.name;
    const steps = [...rising(MiFaConfig.getInstance().tuJianLvDic).values()].map(({ lv, miFaLv }) => {
      const { isMet, text } = progressOf(entry, miFaLv);
      const bonus = bonusText(row, miFaLv, isMet ? ClientConst.GREEN : ClientConst.GRAY);
      return `${lv}级&nbsp;共鸣功法均达到${miFaLv}级${text}<br/>加成属性：${bonus}`;
    });
    this._list.show(steps);
    bringUp(this);
  }
}
