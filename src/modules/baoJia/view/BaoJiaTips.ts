/*
 * Shows one piece in a single column and hides the column when there is none. The piece's suit
 * tiers can be lit only when the bag finds it on the player's own role.
 */
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { NAME_SIZE, pieceLook } from './pieceLook';
import { BaoJiaTipsUI } from './ui/BaoJiaTipsUI';

const BOTTOM = 25;

/** The tooltip of a piece of treasure armour. */
export class BaoJiaTips extends BaoJiaTipsUI {
  protected override onData(): void {
    const { boxOrg, dataSource: piece } = this;
    boxOrg.visible = !!piece;
    if (!piece) return;
    const isWorn = BagData.getInstance().checkIsBodyEquip(GameData.roleVO.fsId, BagData.BAO_JIA_EQUIP, piece);
    boxOrg.lblName.fontSize = NAME_SIZE;
    boxOrg.show(pieceLook(piece, { isWorn }));
    boxOrg.itemGrid.showClickTip = false;
    // Comes after `show`, because the content decides the height.
    boxOrg.height = boxOrg.contentHeight + BOTTOM;
  }
}
