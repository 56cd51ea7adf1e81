/*
 * Lists the odds of the qualities beside the caps of a type's attributes. The odds come from the
 * base configuration and are filled in once, while showInfo rebuilds the caps at each call, marks
 * those that are new and fits the height to them.
 */
import { NumberUtil } from '#core/text/NumberUtil';
import { AttrConfig } from '#data/roles/AttrConfig';
import { ClientConst } from '#tables/ClientConst';
import { bringUp } from '#ui/layers/bringUp';
import { readOdds } from '#ui/rows/OddsRow';
import { TianDaoData } from '../TianDaoData';
import { TianDaoGanWuAttrItemUI, TianDaoGanWuDetailUI, TianDaoGanWuGaiLvItemUI } from './ui/TianDaoGanWuPanelUI';

/**
 * The list grows no taller than this many rows.
 */
const MOST_ROWS = 8;
const MARGIN = 32;

class TianDaoGanWuGaiLvItem extends TianDaoGanWuGaiLvItemUI {
  protected override onData(): void {
    const { quality, chance } = this.dataSource;
    this.img_p.skin = `tianDao/img_p${quality}.png`;
    this.img_bg.skin = `tianDao/img_pBg${quality}.png`;
    this.txt_attr.text = NumberUtil.performat(Number(chance));
  }
}

class TianDaoGanWuAttrItem extends TianDaoGanWuAttrItemUI {
  protected override onData(): void {
    const { key, isNew } = this.dataSource;
    this.txt_name.text = AttrConfig.getAttrName(key);
    this.txt_val.text = AttrConfig.getAttrFormat(this.dataSource);
    this.txt_name.color = this.txt_val.color = isNew ? ClientConst.ORANGE : ClientConst.WHITE;
    this.zs.visible = isNew;
  }
}

/** The odds of the qualities, and the most that each attribute of a type can reach. */
export class TianDaoGanWuDetail extends TianDaoGanWuDetailUI {
  readonly #data = TianDaoData.getInstance();

  constructor() {
    super();
    this._list.cell = TianDaoGanWuAttrItem;
    this._gaiLvList.cell = TianDaoGanWuGaiLvItem;
    this._gaiLvList.array = readOdds(this.#data.baseObj.showWeight, String);
  }

  showInfo(type: number): void {
    const added = this.#data.newKeysOf(type);
    // Each cap is copied, so that the mark does not end up in the shared dictionary.
    const caps = (this.#data.showAttrDic.get(type) ?? []).map(cap => ({ ...cap, isNew: added.includes(cap.key) }));
    // New attributes move to the front, and otherwise the order stays, as the sort is stable.
    this._list.array = caps.sort((a, b) => +b.isNew - +a.isNew);
    // Two caps share a row: 5 caps take 3 rows, and 17 would need 9 but get 8.
    this._list.repeatY = Math.min(Math.ceil(caps.length / 2), MOST_ROWS);
    // Read after the row count has been set, so that it fits the list as now shown.
    this.height = this._list.y + this._list.height + MARGIN;
    bringUp(this);
  }
}
