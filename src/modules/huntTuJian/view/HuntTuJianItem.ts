import { HtmlUtil } from '#core/text/HtmlUtil';
import { AttrUtil } from '#data/roles/AttrUtil';
import { HuntZdConfig } from '#modules/huntZd/HuntZdConfig';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { attributesAt, isComplete, isReady, piecesOf } from '../bookRules';
import { HuntTuJianGrid } from './HuntTuJianGrid';
import { HuntTuJianItemUI } from './ui/HuntTuJianItemUI';

const GREY = '#556067';

/** An entry of the book: its pieces, and what it gives now and at the next level. */
export class HuntTuJianItem extends HuntTuJianItemUI {
  constructor() {
    super();
    this._list.cell = HuntTuJianGrid;
  }

  protected override onData(): void {
    const entry = this.dataSource;
    const row = HuntZdConfig.getInstance().tuJianAddDic.get(entry.id)!;
    const { lv } = entry;
    const values = (level: number, color: string) =>
      AttrUtil.getAttrDes(attributesAt(row, level), color, color, true, { separator: '', nameSize: 23, valueSize: 23 });
    const line = (level: number, color: string) =>
      `${HtmlUtil.fontColor(`Lv${level}`, color)}&nbsp;${values(level, color)}`;
    const next = isComplete(entry) ? '' : line(lv + 1, GREY);
    this.txt_name.text = `${row.name}${isComplete(entry) ? 'LvMax' : `lv${lv}`}`;
    this.txt_attr.owner = entry.id;
    this.txt_attr.text = lv ? [line(lv, ClientConst.GREEN), next].filter(Boolean).join('<br/>') : values(lv, GREY);
    this._list.array = piecesOf(entry);
    this.btn_jh.visible = !isComplete(entry);
    this.btn_jh.label = lv ? '升 级' : '激 活';
    this.btn_jh.disabled = !isReady(entry);
    RedPointUtil.showRedOn(this.btn_jh, isReady(entry));
  }
}
