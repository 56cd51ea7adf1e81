import type { EquipVO } from '#data/items/EquipVO';
import { data, layoutOf } from '#engine';
import { PieceComparison } from '#ui/compare/PieceComparison';

/** It grows upwards, so that its buttons stay under the player's thumb from one piece to the next. */
export class EquipReplaceUI extends layoutOf(PieceComparison)(
  { centerX: 0, bottom: 250 },
  data<EquipVO | undefined>(),
) {}
