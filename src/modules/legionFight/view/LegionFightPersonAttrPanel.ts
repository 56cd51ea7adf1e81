/*
 * Splits one array of attributes into three lists of marked-up lines. The first holds a fixed set
 * of bonuses, the other two hold what remains, sorted by the type that AttrConfig gives. The
 * helpers above the class build a line, and onData only filters and assigns.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { inUnits, lightGreen } from '#core/text/wording';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { AttributeVO } from '#proto';
import { LegionFightLine } from './LegionFightLine';
import { LegionFightPersonAttrPanelUI } from './ui/LegionFightPersonAttrPanelUI';

/**
 * These keys fill the first list in this order and are kept out of the other two.
 */
const BONUSES = ['gongJiPer', 'fangYuPer', 'hpMaxPer'];
/** The `type`s of attributes. */
const BASE = [1];
const SPECIAL = [2, 3];

const nameOf = (key: string) => `${HtmlUtil.fontColor(AttrConfig.getAttrName(key), '#74848e')}&nbsp;`;
/**
 * Percentages arrive in hundredths, so a value of '1250' reads 12.5%. A missing value counts as
 * '0'.
 */
const amountOf = (key: string, value = '0') => (AttrConfig.isPerAttr(key) ? `${Number(value) / 100}%` : inUnits(value));
const lineOf = ({ key, value }: AttributeVO) => nameOf(key) + HtmlUtil.fontColor(amountOf(key, value), '#fff888');

/** The attributes with which the player fights in this attack. */
export class LegionFightPersonAttrPanel extends LegionFightPersonAttrPanelUI {
  constructor() {
    super();
    this._list1.cell = this._list2.cell = this._list3.cell = LegionFightLine;
  }

  protected override onData(): void {
    const all = this.dataSource;
    const others = all.filter(({ key }) => !BONUSES.includes(key));
    // A key without a config entry has no type, so it lands in neither list.
    const ofType = (type: number) => others.filter(({ key }) => AttrConfig.getAttrCfg(key)?.type === type).map(lineOf);
    // Maps over the keys, not the data, so a bonus the player lacks still keeps its row with a
    // zero.
    this._list1.array = BONUSES.map(
      key => nameOf(key) + lightGreen(`+${amountOf(key, all.find(one => one.key === key)?.value)}`),
    );
    this._list2.array = BASE.flatMap(ofType);
    this._list3.array = SPECIAL.flatMap(ofType);
  }
}
