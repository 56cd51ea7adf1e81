import { ClientConst } from '#tables/ClientConst';
import { MiningResourceUI } from './ui/MiningResourceUI';

const SMALL_CELL = 7;

/** How much of something a mine yields in an hour, or whom it takes to dig it. */
export class MiningResource extends MiningResourceUI {
  protected override onData(): void {
    const { item, rate, needs } = this.dataSource;
    this.item.showItem(item, { type: SMALL_CELL });
    this.lbl.text = needs ? `需要${needs}开采` : `${rate ?? item.num}/小时`;
    this.lbl.color = needs ? ClientConst.RED : ClientConst.WHITE;
  }
}
