import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import type { ArcaneVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { followBag } from '#ui/items/followBag';
import { bringUp } from '#ui/layers/bringUp';
import type { MiFaModule } from '../MiFaModule';
import { refundOf } from '../miFaRules';
import { MiFaResetPanelUI } from './ui/MiFaResetPanelUI';

/** Asks whether an art is to go back to its first level, for diamonds and against all that its levels cost. */
export class MiFaResetPanel extends MiFaResetPanelUI {
  readonly #price = MiFaConfig.getInstance().obj.resetCsm;
  #artId = 0;

  constructor(private readonly module: MiFaModule) {
    super();
    this.btn_get.clickHandler = () => this.#reset();
    followBag(this, () => this.#showPrice());
  }

  showInfo({ id, level }: ArcaneVO): void {
    this.#artId = id;
    bringUp(this);
    this._list.dataSource = refundOf(level);
    this.#showPrice();
  }

  #showPrice(): void {
    const { roleVO } = GameData;
    this.txt_money.text = `${roleVO.diamonds}/${this.#price}`;
    this.txt_money.color = roleVO.diamondEnough(this.#price) ? ClientConst.GREEN : ClientConst.RED;
  }

  #reset(): void {
    if (!GameData.roleVO.diamondEnough(this.#price)) {
      DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
      return;
    }
    this.module.onArcaneLvReset_S(this.#artId);
    this.close();
  }
}
