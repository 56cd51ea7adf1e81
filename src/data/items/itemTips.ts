import { classNamed, Handler, type TipPosition, type TooltipManager, type View } from '#engine';
import { EquipVO } from './EquipVO';
import { FunctionalItemVO } from './FunctionalItemVO';
import type { ItemVO } from './ItemVO';

/** Lines of equipment with a tooltip of their own. */
const EQUIP_TIPS: Readonly<Record<number, string>> = { 7: 'SpriteFrontTips', 8: 'SpriteFrontTips', 9: 'BaoJiaTips' };
const RUNE = 6;

function tipNameOf(item: ItemVO): string {
  if (item instanceof EquipVO) return EQUIP_TIPS[item.type] ?? 'EquipTips';
  // Only the runes of the rune window carry the record that their tooltip needs.
  const isRune = item instanceof FunctionalItemVO && item.type === RUNE && typeof item.para === 'object';
  return isRune ? 'RuneTips' : 'ItemTips';
}

/** The features register their tooltips by name. One that is missing does not show. */
function showTip(item: ItemVO, name: string, tips: TooltipManager): void {
  const type = classNamed<new () => View>(name);
  const position: TipPosition | undefined = name === 'RuneTips' ? 'middleLeft' : undefined;
  if (type) tips.showToolTip(item, type, position);
}

/** What opens the tooltip of an item, for a control's `tooltip`. */
export function tipRequest(item: ItemVO): Handler {
  return new Handler(null, showTip, [item, tipNameOf(item)], false);
}
