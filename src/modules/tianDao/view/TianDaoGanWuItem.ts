/*
 * Renders one slot from a data source that the panel builds, with the current attribute on one
 * side and the pending one on the other. It holds no state of its own.
 */
import { HtmlUtil } from '#core/text/HtmlUtil';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { TiandaoAttrVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { TianDaoGanWuItemUI } from './ui/TianDaoGanWuPanelUI';

const SIZE = 22;

/**
 * A missing slot and one without a key both read as an empty place.
 */
function textOf(slot: TiandaoAttrVO | undefined): string {
  const attr = slot?.attr;
  return attr?.key ? AttrConfig.getAttrName(attr.key) + AttrConfig.getAttrFormat(attr) : '感悟';
}

/** A slot: its attribute and lock, beside the attribute that would replace it. */
export class TianDaoGanWuItem extends TianDaoGanWuItemUI {
  protected override onData(): void {
    const { current, pending, done, opensAt } = this.dataSource;
    // An attribute already held proves the slot open, whatever the count says. Otherwise 0 of 2
    // comprehensions leaves it closed, and 2 of 2 opens it.
    const isOpen = !!current || done >= opensAt;
    this.bg1.skin = `tianDao/img_d${current?.quality ?? 0}.png`;
    this.txt_attr1.text = isOpen
      ? textOf(current)
      : HtmlUtil.font(`感悟<br/>${done}/${opensAt}次后<br/>解锁`, ClientConst.RED, SIZE);
    // Without a record there is nothing to lock.
    this.lockBox.visible = !!current;
    this.lockIcon.skin = `tianDao/img_lock${current?.lock === 1 ? 1 : 2}.png`;
    this.jt.visible = this.bg2.visible = !!pending;
    this.bg2.skin = `tianDao/img_d${pending?.quality ?? 0}.png`;
    this.txt_attr2.text = textOf(pending);
  }
}
