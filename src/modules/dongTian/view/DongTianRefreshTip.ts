import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { DongTianData } from '#data/home/DongTianData';
import { ClientConst } from '#tables/ClientConst';
import type { DongTianModule } from '../DongTianModule';
import { DongTianRefreshTipUI } from './ui/DongTianRefreshTipUI';

const price = () => Number(DongTianData.getInstance().obj.refreshTreasureConsume);

/** Asks before diamonds are spent on new treasures. */
export class DongTianRefreshTip extends DongTianRefreshTipUI {
  /** The player has said yes with the box ticked: he is not asked again. */
  isSilenced = false;

  constructor(private readonly module: DongTianModule) {
    super();
    this.btn_refresh.on('click', this, this.#refresh);
    this.on('enter', this, this.#showPrice);
  }

  #showPrice(): void {
    const { diamonds } = GameData.roleVO;
    this.btn_check.selected = false;
    this.txt_count.text = `${diamonds}/${price()}`;
    this.txt_count.color = diamonds >= price() ? ClientConst.GREEN : ClientConst.RED;
  }

  #refresh(): void {
    this.isSilenced = this.btn_check.selected;
    this.close();
    if (GameData.roleVO.diamonds >= price()) this.module.refreshLand();
    else Shortfall.offer(ClientConst.DIAMOND);
  }
}
