import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import type { Label } from '#engine';
import { ClientConst } from '#tables/ClientConst';

/** Writes a price in diamonds, green when the player can pay it. */
export function showDiamonds(label: Label, price: number, prefix = ''): void {
  label.text = prefix + ConvertUtil.tranStone(price);
  label.color = GameData.roleVO.diamondEnough(price) ? ClientConst.GREEN : ClientConst.RED;
}
