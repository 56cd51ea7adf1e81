import { getTimer } from '#core/globals';
import { GuideID } from '#data/progress/GuideID';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { HuntModule } from '../../HuntModule';
import { HuntResultUI } from '../ui/HuntResultUI';

const BESIDE = 120;
/** Its buttons come up where the prey stood, so a tap within this time was still meant as a shot. */
const LATE_SHOT_MS = 600;

/** What a game has come to. The player takes it, or plays again for more. */
export class HuntResult extends HuntResultUI {
  /** The window id by which the layers know it. */
  readonly _param = FunctionUIConst.UI_HUNTING_END;
  #shownAt = 0;

  constructor(module: HuntModule) {
    super();
    this.btnReFight.clickHandler = () => this.#leaveFor(() => module.playAgain());
    this.btnGetReward.clickHandler = () => this.#leaveFor(() => module.claim());
    // Nothing brings it back, so a last shot beside it must not close it.
    this.closeHandler = () => this.dataSource.props.length || this.removeSelf();
    GuideID.regiestUI(GuideID.ID84, this.btnGetReward);
  }

  protected override onData(): void {
    const { escape: escaped, get, props } = this.dataSource;
    this.#shownAt = getTimer();
    this.escaped.show(escaped);
    this.killed.show(get);
    this.itemReward.dataSource = props;
    this.btnGetReward.visible = props.length > 0;
    this.btnReFight.centerX = props.length ? -BESIDE : 0;
  }

  #leaveFor(request: () => void): void {
    if (getTimer() - this.#shownAt < LATE_SHOT_MS) return;
    request();
    this.removeSelf();
  }
}
