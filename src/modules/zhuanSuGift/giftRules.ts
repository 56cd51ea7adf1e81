import { red } from '#core/text/wording';
import { PetDataManager } from '#data/roles/PetDataManager';
import type { XiaKeGiftVO } from '#proto';

export const ENDED = red('已结束');

export const hasStock = ({ list }: XiaKeGiftVO) => list.some(({ canBuy }) => canBuy === 1);

export const heroOf = ({ XiaKeId }: XiaKeGiftVO) => PetDataManager.getInstance().getPetMode(XiaKeId);

/** The round head of a pack's hero, if he is known. */
export function headOf(pack: XiaKeGiftVO): string | undefined {
  const hero = heroOf(pack);
  return hero && `res/head/circle_${hero.resourceId}.png`;
}
