import { DaoLvConfig, type TalentStage } from '../DaoLvConfig';
import { DaoLvAddAttrSubItem } from './DaoLvAddAttrSubItem';
import { DaoLvAddAttrItemUI } from './ui/DaoLvAddAttrItemUI';

const LINE_HEIGHT = 26;
const BELOW = 10;

/** The levels of one stage of favour, each with its bonus. */
export class DaoLvAddAttrItem extends DaoLvAddAttrItemUI {
  constructor() {
    super();
    this._list.cell = DaoLvAddAttrSubItem;
  }

  showInfo({ vo, start }: TalentStage): void {
    const levels = [...DaoLvConfig.getInstance().levelDic.values()].filter(({ lv }) => lv >= start && lv <= vo.lv);
    this.txt_title.text = vo.opinionText;
    this._list.array = levels;
    this._list.height = LINE_HEIGHT * levels.length + BELOW;
    this.height = this._list.y + this._list.height;
  }
}
