import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { AttrRender } from '#ui/rows/AttrRender';

/** A row for each attribute. With a list to compare with, also an empty one, arrows mark what is new, more or less. */
export function attributeRows(entries: readonly AttributeEntry[], before?: readonly AttributeEntry[]): AttrRender[] {
  return entries.map(({ key, value }) => {
    const row = Object.assign(new AttrRender(), { width: 250 });
    const previous = before ? (AttrUtil.getAttributeVO(key, before)?.value ?? 0) : value;
    row.txtCurrName.width = 130;
    row.txtCurrValue.x = 130;
    row.imgArrow.x = 252;
    row.refreshBaseInfo(AttrConfig.getAttrName(key), AttrConfig.getAttrFormat2(key, value), +value, +previous);
    return row;
  });
}
