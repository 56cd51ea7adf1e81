import type { EquipVO } from '#data/items/EquipVO';
import { SettingManager } from '#data/SettingManager';

type Piece = Pick<EquipVO, 'quality' | 'power' | 'combatAttrs' | 'resAttrs'>;

/** An empty choice takes any attribute, but there must be one. */
const fits = (attribute: Piece['combatAttrs'], key: string) => !!attribute?.key && (!key || attribute.key === key);

function hasWantedAttributes({ combatAttrs, resAttrs }: Piece): boolean {
  const { gouAttr1, attr1prop1, attr1prop2, gouAttr2, attr2prop1, attr2prop2 } = SettingManager;
  const has = (combat: string, resistance: string) => fits(combatAttrs, combat) && fits(resAttrs, resistance);
  return (gouAttr1 && has(attr1prop1, attr1prop2)) || (gouAttr2 && has(attr2prop1, attr2prop2));
}

/** Whether the player wants to see a piece. While digging is automatic, any other is taken apart unseen. */
export function reachSetCondition(piece: Piece, worn: Piece | undefined): boolean {
  const { quality, powerUpStop, gouAttr1, gouAttr2, and } = SettingManager;
  if (piece.quality < quality) return false;
  if (!worn || !(powerUpStop || gouAttr1 || gouAttr2)) return true;
  const needsBoth = and && powerUpStop && (gouAttr1 || gouAttr2);
  const isStronger = Number(piece.power) > Number(worn.power);
  return needsBoth
    ? isStronger && hasWantedAttributes(piece)
    : (powerUpStop && isStronger) || hasWantedAttributes(piece);
}
