import { ItemVO } from '#data/items/ItemVO';
import type { PetInfoVO } from '#proto';

/** A hero of the player: what the server says of it, the quality of its template, and its battle slot. */
export interface PetInfo extends PetInfoVO {
  quality: number;
  /** 0 to 2, or 999 for none. */
  mindex: number;
}

/** A template of heroes. Cells show it like an item. */
export class PetModeVO extends ItemVO {
  override readonly className = 'PetModeVO';

  uId = 0;
  skillId = 0;
  /** The skills with which it fights. */
  skillArr: readonly number[] = [];
  /** The number of its body and head. */
  resourceId = 0;
  res = 0;

  /** The player's hero that is shown. */
  infoVO?: PetInfo;
  /** It cannot be chosen. */
  lock = false;

  /** Makes one show another's template. */
  static clone(target: PetModeVO, { uId, resourceId, name, quality, skillId, bigType, res }: PetModeVO): PetModeVO {
    return Object.assign(target, { uId, resourceId, name, quality, skillId, bigType, res });
  }
}
