import { catalogText } from '#core/globals';
import { GameData } from '#data/GameData';
import { GodStoneConfig } from '#data/scene/GodStoneConfig';
import { ClientConst } from '#tables/ClientConst';
import { followBag } from '#ui/items/followBag';
import type { StoneLevelModule } from '../StoneLevelModule';
import { AdSpeedUpUI } from './ui/AdSpeedUpUI';

const DESCRIPTION = 7010101;

/** Shortens the stone's upgrade for a video, or for diamonds. */
export class AdSpeedUpPanel extends AdSpeedUpUI {
  readonly #base = GodStoneConfig.getInstance().stoneBase!;

  constructor(module: StoneLevelModule) {
    super();
    this.lblDes.text = catalogText(DESCRIPTION, this.#base.adReduceTime / 60);
    this.btnBuy.on('click', module, module.buySpeedUp);
    this.btnAdFree.on('click', module, module.watchVideo);
    this.on('enter', this, this.#showPrice);
    followBag(this, () => this.#showPrice());
  }

  #showPrice(): void {
    const { diamonds } = GameData.roleVO;
    const price = this.#base.xianYu;
    this.lblMoney.text = `${diamonds}/${price}`;
    this.lblMoney.color = diamonds >= price ? ClientConst.GREEN : ClientConst.RED;
  }
}
