import { openAbove } from '#data/openById';
import { FunctionUIConst } from '#tables/FunctionUIConst';

/** Opens the details of another player. */
export function lookAtPlayer(userId: string): void {
  if (!userId) return;
  openAbove(FunctionUIConst.UI_CHECK_INFO, [userId]);
}
