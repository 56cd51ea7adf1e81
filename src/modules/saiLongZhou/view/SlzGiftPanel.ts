import type { DragonBoatRacingPackVO } from '#proto';
import { packsInOrder } from '../raceRules';
import type { SaiLongZhouModule } from '../SaiLongZhouModule';
import { SlzGiftItem } from './SlzGiftItem';
import { SlzGiftPanelUI } from './ui/SlzListPanelUI';

/** The race's packs. */
export class SlzGiftPanel extends SlzGiftPanelUI {
  constructor(private readonly module: SaiLongZhouModule) {
    super();
    this._list.cell = SlzGiftItem;
    this._list.hold(({ id }) => id);
    this._list.onButton(
      row => row.btn_buy,
      pack => module.takePack(pack),
    );
  }

  showInfo(): void {
    this.module.onDragonBoatRacingPackMain_S();
  }

  setData(packs: readonly DragonBoatRacingPackVO[]): void {
    this._list.array = packsInOrder(packs);
  }
}
