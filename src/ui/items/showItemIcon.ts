import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import type { Picture } from '#engine';

/** The bare picture of an item, with its tooltip. Without an item the picture is empty. */
export function showItemIcon(picture: Picture, item: ItemVO | undefined): void {
  picture.skin = item ? `res/icon/big/${item.icon}.png` : '';
  picture.tooltip = ItemConfig.getInstance().getToolTip(item);
}
