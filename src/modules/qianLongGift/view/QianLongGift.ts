import { numbersOf } from '#core/resources/rows';
import { cashText } from '#data/bag/cashPrice';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import type { QianLongGiftModule } from '../QianLongGiftModule';
import { QianLongGiftUI } from './ui/QianLongGiftUI';

/** The second number of `showResId`. */
const Showcase = { FIGURE: 1, MOUNT: 2, TREASURE: 3 };

/** One offer of the dragon gift. */
export class QianLongGift extends QianLongGiftUI {
  readonly _param = FunctionUIConst.UI_QIAN_LONG_GIFT;

  constructor(module: QianLongGiftModule) {
    super();
    this.buyBox.on('click', this, () => module.buy(this.dataSource.awardId, this.dataSource.rmb));
  }

  protected override onData(): void {
    const { reward, isBuy, rmb, showResId } = this.dataSource;
    const [id = 0, kind = 0] = numbersOf(showResId);
    this._list.dataSource = reward;
    this.ygm.visible = isBuy === 1;
    this.buyBox.visible = isBuy !== 1;
    this.rmb.text = cashText(rmb);
    this.#showBody(kind === Showcase.FIGURE ? id : 0, kind === Showcase.MOUNT ? id : 0);
    this.thing.source = kind === Showcase.TREASURE ? `res/animation/faBao/${id}/${id}.skel` : '';
    if (this.thing.source) this.thing.play();
  }

  #showBody(clothesId: number, horseId: number): void {
    this.figure.updateLogo({ clothesId, horseId });
    this.figure.pose = horseId ? BodyAnimator.RIDE_STAND : BodyAnimator.STAND;
    this.figure.startPlay();
  }
}
