import { SoundPlayer } from '#core/resources/SoundPlayer';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { AttrConfig } from '#data/roles/AttrConfig';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import type { ItemGrid } from '#ui/items/ItemGrid';
import type { MainUIViewUI } from './ui/MainUIViewUI';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;
const PLAIN_EQUIPMENT = 1;
const CELL = { type: 4, showItemLock: false, nameFontSize: 16 };
const INSTALL = 'res/animation/equipFrame.json';
const INSTALL_SCALE = 0.66;

function attributesOf(piece: ItemVO | undefined): string {
  const attributes = [piece?.combatAttrs, piece?.resAttrs];
  return attributes.flatMap(one => (one && AttrConfig.getAttrCfg(one.key)?.attText) || []).join(' ');
}

/** The twelve pieces that the role wears, each with its fight attributes under it. */
export class EquipSlots {
  readonly cells: readonly ItemGrid[];

  constructor(private readonly view: MainUIViewUI) {
    this.cells = SLOTS.map(slot => {
      const cell = view[`grid${slot}`];
      cell.name = `${slot}`;
      cell.setLayers(null, view.itemIconLay, view.itemEffLay, view.txtLayer);
      return cell;
    });
  }

  /** Shows all, and lights the slot that has just been filled. */
  show(filled: number): void {
    for (const slot of SLOTS) {
      const piece = BagData.getInstance().getRoleGridData(GameData.roleVO.fsId, PLAIN_EQUIPMENT, slot);
      const cell = this.cells[slot - 1]!;
      cell.dataSource = Object.assign(new ItemGridVO(), CELL, { itemVO: piece });
      cell.visible = !!piece;
      this.view[`txt_grid${slot}`].text = attributesOf(piece);
      if (slot === filled) this.#light(cell);
    }
  }

  #light({ x, y, width, height }: ItemGrid): void {
    UIEffectManager.addUIEff(INSTALL, this.view.equipBox, 1, {
      x: x + width / 2,
      y: y + height / 2,
      scale: INSTALL_SCALE,
    });
    SoundPlayer.playSound('Action_window_open.mp3');
  }
}
