import { rising } from '#core/resources/rows';
import { type HandbookRow, MiFaConfig } from '#data/skills/MiFaConfig';
import type { HandbookVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { bonusText, progressOf } from '../handbookRules';
import { MiFaTuJianDetailPanelUI } from './ui/MiFaTuJianUI';

/** What each level of a handbook entry asks and gives. */
export class MiFaTuJianDetailPanel extends MiFaTuJianDetailPanelUI {
  constructor() {
    super();
    this._list.renderHandler = line => {
      line.txt_desc.text = line.dataSource;
    };
  }

  showInfo(row: HandbookRow, entry: HandbookVO): void {
    this.txt_title.text = row.name;
    this._list.array = [...rising(MiFaConfig.getInstance().tuJianLvDic).values()].map(({ lv, miFaLv }) => {
      const { isMet, text } = progressOf(entry, miFaLv);
      const bonus = bonusText(row, miFaLv, isMet ? ClientConst.GREEN : ClientConst.GRAY);
      return `${lv}级&nbsp;共鸣功法均达到${miFaLv}级${text}<br/>加成属性：${bonus}`;
    });
    bringUp(this);
  }
}
