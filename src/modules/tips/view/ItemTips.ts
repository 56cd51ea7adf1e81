/*
 * Shows an item's description with its notes, the number owned, and on demand the ways to get it.
 * The description and the ways are both children of `_contentBox`, so they stand in the order in
 * which they are added. An item that comes from `ItemSource.WAYS` opens the ways in place of the
 * usual foot.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemGetConfig } from '#data/items/ItemGetConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { Box } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseBox } from './BaseBox';
import { BaseTips } from './BaseTips';
import { expiryNote, usesNote } from './itemNotes';

/** The tooltip of all items that are no equipment. It can also say where to get them. */
export class ItemTips extends BaseTips {
  #text?: BaseBox;
  readonly #ways = Object.assign(new Box(), { centerX: 0 });

  /** Whether it is known where to get the item. */
  get hasGetWay(): boolean {
    return !!this.vo && ItemGetConfig.getInstance().hasPath(this.vo.tempId);
  }

  override refreshHead(): void {
    super.refreshHead();
    const owned = this.vo ? ItemConfig.getNumByTempId(this.vo.tempId, true) : 0;
    this.lblCount.text = `拥有：${ConvertUtil.tranWanAndYi(owned)}`;
  }

  override refreshFoot(): void {
    if (this.vo?.fromType === ItemSource.WAYS) this.openGetWay();
    else super.refreshFoot();
  }

  changeDescribe(text: string): void {
    if (!text) return;
    // Made on first use and then reused, so a later call replaces the text and adds no second box.
    this.#text ??= new BaseBox();
    this.#text.showInfo('', text, ClientConst.WHITE);
    this._contentBox.addChild(this.#text);
  }

  /** Lists the ways to get the item, where there are any. */
  openGetWay(): void {
    // Also does nothing when the global flag hides the ways, even if the item has some.
    if (!this.vo || !this.hasGetWay || GlobalFlags.wxiosHide) return;
    this._contentBox.addChild(this.#ways);
    // The empty box goes along with the event, so whoever handles it has a place to put the ways.
    DispatchManager.dispatchEvent(ModuleCommand.OPEN_PROPS_GET_WAY, [this.vo, this.#ways, null]);
  }

  protected override get contentTop(): number {
    // Equal to the `y` of the panel in `BaseTipsUI`.
    return 126;
  }

  protected override drawContent(item: ItemVO): void {
    // A note that does not apply is an empty string, so the parts can simply be joined.
    this.changeDescribe(item.describe + expiryNote(item) + usesNote(item));
  }
}
