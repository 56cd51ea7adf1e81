import { single } from '#core/Singleton';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { later, stage, timers } from '#engine';
import type { EquipGrid } from '#proto';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { ChangedSlot } from './ChangedSlot';
import { RoleEquipChangeTipUI, TIP_SLOTS } from './ui/RoleEquipChangeTipUI';

const SHOWN_MS = 3000;
const ABOVE_BOTTOM = 134;

/** Shows on the main screen which pieces the role has just put on, and goes by itself. */
export class RoleEquipChangeTip extends RoleEquipChangeTipUI {
  static getInstance(): RoleEquipChangeTip {
    return single(RoleEquipChangeTip);
  }

  readonly slots = TIP_SLOTS.map((subType, index) => new ChangedSlot(this.childNamed(`img_grid${index}`)!, subType));

  constructor() {
    super();
    for (const { lower } of this.slots) this.addChild(lower);
    for (const { upper } of this.slots) this.addChild(upper);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  show(entries: readonly EquipGrid[] | undefined): void {
    if (!entries) return;
    const pieces = entries.map(({ equipTemplateId }) => ItemConfig.getInstance().itemVO(equipTemplateId));
    for (const slot of this.slots)
      slot.show(pieces.find(piece => piece instanceof EquipVO && piece.subType === slot.subType));
    bringUp(this, LayerManager.fix);
    later.add(this, this.changeItems);
    timers.once(SHOWN_MS, this, this.closeHandler);
  }

  setPos(): void {
    this.move(Math.trunc((stage.width - this.width) / 2), stage.height - this.height - ABOVE_BOTTOM);
  }

  changeItems(): void {
    for (const slot of this.slots) slot.slide();
  }

  closeHandler(): void {
    this.removeSelf();
  }

  #begin(): void {
    stage.on('resize', this, this.setPos);
    this.setPos();
  }

  #end(): void {
    stage.off('resize', this, this.setPos);
    for (const slot of this.slots) slot.stop();
  }
}
