import type { TaoistCoupleVO } from '#proto';
import { DaoLvConfig, type FavourRow } from '../DaoLvConfig';
import { gainText, getDesc } from '../daoLvRules';
import { DaoLvLevelUpPanelUI } from './ui/DaoLvLevelUpPanelUI';

/** Tells of the talent that a companion has reached. */
export class DaoLvLevelUpPanel extends DaoLvLevelUpPanelUI {
  showInfo({ id }: TaoistCoupleVO, level: FavourRow): void {
    const config = DaoLvConfig.getInstance();
    const talent = config.onGetSpecialVO(id, level.lv);
    this.txt_name.text = config.baseDic.get(id)?.name ?? '';
    this.txt_val.text = talent?.opinionText ?? '';
    this.txt_attr.text = gainText(config.getAttrStr(id, level.talentAttribute), 22, '');
    this.txt_desc.text = talent ? getDesc(talent) : '';
  }
}
