/*
 * Shows the champion with his first pet and how often the player may still worship him today.
 */
import { PetDataManager } from '#data/roles/PetDataManager';
import type { LunDaoMain_C } from '#proto';
import type { LunDaoModule } from '../LunDaoModule';
import { LunDaoPage5UI } from './ui/LunDaoPage5UI';

/** The celebration, at which the champion is worshipped. */
export class LunDaoPage5 extends LunDaoPage5UI {
  constructor(module: LunDaoModule) {
    super();
    this.btn_cb.on('click', module, module.onLunDaoCb_S);
  }

  showInfo({ bestVO, cbCount }: LunDaoMain_C): void {
    // Without a champion nothing is touched, so the page keeps what it showed before.
    if (!bestVO) return;
    this.champion.show(bestVO);
    this.champion.figure.petMode = PetDataManager.getInstance().getPetMode(bestVO.petIds[0] ?? 0);
    this.txt_count.text = `今天剩余次数:${cbCount}`;
  }
}
