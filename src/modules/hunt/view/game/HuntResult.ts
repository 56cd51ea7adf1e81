import { catalogText } from '#core/globals';
import { GuideID } from '#data/progress/GuideID';
import { clock } from '#engine';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { HuntModule } from '../../HuntModule';
import { HuntResultUI } from '../ui/HuntResultUI';
import { ASK_LEAVE } from './HuntGame';

const BESIDE = 120;
/** Its buttons come up where the prey stood, so a tap within this time was still meant as a shot. */
const LATE_SHOT_MS = 600;

/** What a game has come to. The player takes it, or plays again for more: it stays until the server has agreed. */
export class HuntResult extends HuntResultUI {
  /** The window id by which the layers know it. */
  readonly _param = FunctionUIConst.UI_HUNTING_END;
  readonly #question = new SingleAlert(this);
  #shownAt = 0;

  constructor(private readonly module: HuntModule) {
    super();
    this.btnReFight.clickHandler = () => this.#isLateShot || module.playAgain();
    this.btnGetReward.clickHandler = () => this.#isLateShot || module.claim();
    this.closeHandler = () => this.#isLateShot || this.#leave();
    GuideID.regiestUI(GuideID.ID84, this.btnGetReward);
  }

  protected override onData(): void {
    const { escape: escaped, get, props } = this.dataSource;
    this.#shownAt = clock.steady();
    this.escaped.show(escaped);
    this.killed.show(get);
    this.itemReward.dataSource = props;
    this.btnGetReward.visible = props.length > 0;
    this.btnReFight.centerX = props.length ? -BESIDE : 0;
  }

  get #isLateShot(): boolean {
    return clock.steady() - this.#shownAt < LATE_SHOT_MS;
  }

  /** Nothing brings it back, and with it go the rewards. */
  #leave(): void {
    const yesHandler = () => this.module.leaveGame();
    if (this.dataSource.props.length) this.#question.show(catalogText(ASK_LEAVE), { yesHandler });
    else yesHandler();
  }
}
