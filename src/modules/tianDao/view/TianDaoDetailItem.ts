/*
 * Draws the card of one sub-type: its pictures, its name and a line for each attribute held. The
 * owner calls showInfo with the type and the record, again whenever either changes, since cards
 * are reused. A click on the ball sends both on as an event, and the listener decides what opens.
 */
import { DispatchManager } from '#core/schedule/DispatchManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { TiandaoSubTypeVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TianDaoData } from '../TianDaoData';
import { TianDaoAttrItemUI, TianDaoDetailItemUI } from './ui/TianDaoDetailPanelUI';

/**
 * Heights in pixels of one attribute line, of the rest of the card, and of the smallest card.
 */
const LINE = 40;
const AROUND = 65;
const LEAST_HEIGHT = 150;
const RED_PLACE = [80, 25] as const;

class TianDaoAttrItem extends TianDaoAttrItemUI {
  protected override onData(): void {
    const { attr, quality } = this.dataSource;
    if (!attr) return;
    this.bg.skin = `tianDao/img_a${quality}.png`;
    this.txt_name.text = AttrConfig.getAttrName(attr.key);
    this.txt_value.text = AttrConfig.getAttrFormat(attr);
  }
}

/** A sub-type with the attributes that it holds. Its ball leads to the comprehension. */
export class TianDaoDetailItem extends TianDaoDetailItemUI {
  /**
   * Undefined until showInfo has run, and until then a click on the ball does nothing.
   */
  #shown: [type: number, record: TiandaoSubTypeVO] | undefined;

  constructor() {
    super();
    this._list.cell = TianDaoAttrItem;
    this.gwBox.on('click', this, this.#open);
  }

  showInfo(type: number, record: TiandaoSubTypeVO): void {
    // A slot without a key is empty and gets no line.
    const held = record.attrs.filter(({ attr }) => attr?.key);
    this.#shown = [type, record];
    this.txt_name.text = TianDaoData.getInstance().getSubTypeVO(type, record.subType)?.name ?? '';
    this._list.array = held;
    this.txt_none.visible = !held.length;
    // Two attributes need 65 + 80 = 145 and get the least height of 150, while three make 185.
    this.height = Math.max(LEAST_HEIGHT, AROUND + LINE * held.length);
    this.img_typeBg.skin = `tianDao/img_ball${type}.png`;
    this.img_djBg.skin = `tianDao/img_t${type}.png`;
    this.img_typeName.skin = `tianDao/img_${record.subType}.png`;
    // The mark must also be taken off, as a reused card may still carry it.
    if (RedPointUtil.hasRedId(RedID.v26)) RedPointUtil.addRedToUI(this.gwBox, ...RED_PLACE);
    else RedPointUtil.removeRedFromUI(this.gwBox);
  }

  #open(): void {
    if (this.#shown) DispatchManager.dispatchEventN(ModuleCommand.TIAN_DAO_GAN_WU, ...this.#shown);
  }
}
