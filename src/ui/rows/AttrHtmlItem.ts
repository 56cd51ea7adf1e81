/*
 * Shows an attribute as one line of markup, whose name and value get the same size and colour as
 * the text element around them.
 */
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import { data, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

const COLOR = '#2d3f48';
const SIZE = 22;

/** A list cell that shows one attribute. */
export class AttrHtmlItem extends layout(
  { width: 140, height: 22 },
  data<AttributeEntry>(),
  mhtml('text', { width: 140, centerY: 0, fontSize: SIZE, color: COLOR, align: 'left' }),
) {
  protected override onData(): void {
    // Without data the cell keeps the text it had.
    if (!this.dataSource) return;
    const style = { separator: '', joiner: '', nameSize: SIZE, valueSize: SIZE };
    this.text.text = AttrUtil.getAttrDes([this.dataSource], COLOR, COLOR, true, style);
  }
}
