import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { ZhuanSuGiftModule } from './ZhuanSuGiftModule';

/** Something has happened to a hero: the gift of that kind is asked for, unless it has been offered before. */
export function offerHeroGift(kind: number, petId: number): void {
  if (!ZhuanSuGiftModule.getInstance().checkOpen(kind)) return;
  DispatchManager.dispatchEventN(ModuleCommand.CHECK_ZHUAN_SU_GIFT, kind, petId);
}
