import { catalogText } from '#core/globals';
import { RunScope } from '#core/schedule/RunScope';
import { WuxinCopyConfig } from '#data/contests/WuxinCopyConfig';
import { GuideID } from '#data/progress/GuideID';
import type { CopyMain_C } from '#proto';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { FiveSecretRealmModule } from '../FiveSecretRealmModule';
import { SecretRealmItem } from './SecretRealmItem';
import { FiveSecretRealmUI } from './ui/FiveSecretRealmUI';

const HELP = 7050501;
const RISE_MS = 400;
const SLIDE_MS = 500;

/** Three floors above each other. The player stands on the lowest, and after a win he climbs to the next. */
export class FiveSecretRealm extends FiveSecretRealmUI {
  /** The next state follows a win, and is drawn when the player has climbed. */
  playMove = false;
  /** From the bottom up. */
  readonly slots = [2, 1, 0].map(place => this.#addSlot(place));
  #state: CopyMain_C | undefined;
  #move: RunScope | undefined;

  constructor(private readonly module: FiveSecretRealmModule) {
    super();
    new FullScreenAdapter(this);
    this.btnTaozhan.clickHandler = () => this.playMove || this.#fight();
    this.btnReward.clickHandler = () => module.openRewards();
    this.btnRank.clickHandler = () => module.askRanking();
    this.btnSuccess.clickHandler = () => module.askAchievement();
    this.btnBack.clickHandler = () => module.close();
    this.btnHelp.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '王陵地宫');
    this.slots[0]!.imgDJ.clickHandler = () => this.#fight();
    RedPointUtil.regUI(RedID.v800061, this.btnReward);
    RedPointUtil.regUI(RedID.v800062, this.btnSuccess);
    GuideID.regiestUI(GuideID.ID78, this.btnTaozhan);
    this.on('leave', this, this.#endMove);
  }

  setDataSource(state: CopyMain_C): void {
    this.#state = state;
    if (!this.playMove || !this.slots[0]!.dataSource) this.#draw();
    else if (!this.#move) this.#climb((this.#move = new RunScope()));
  }

  protected override fit(): void {
    super.fit();
    this.clip = { x: 0, y: 0, width: this.width, height: this.height };
  }

  /** A lower floor lies above a higher one, so that the climber is seen all the way. */
  #addSlot(place: number): SecretRealmItem {
    const slot = this.vbox.addChildAt(new SecretRealmItem(), 0);
    return Object.assign(slot, { y: (place - 1) * slot.height, visible: false });
  }

  #fight(): void {
    const shown = this.slots[0]!.dataSource;
    if (shown) this.module.fight(shown.floor);
  }

  #draw(): void {
    this.#endMove();
    const stages = [...this.#state!.vos].sort((a, b) => a.nextGkId - b.nextGkId);
    this.vbox.y = 0;
    this.slots.forEach((slot, place) => {
      const stage = stages[place];
      const floor = stage && WuxinCopyConfig.getInstance().getCopyMode(stage.nextGkId, stage.chapter, stage.gkNum);
      slot.dataSource = floor && { floor, monsterId: stage.monsterId, power: place ? undefined : Number(stage.power) };
    });
  }

  #climb(move: RunScope): void {
    const slot = this.slots[0]!;
    const slide = () => move.tween(this.vbox, { y: slot.height }, SLIDE_MS, { complete: () => this.#draw() });
    const rise = () => move.tween(slot.leftRole, { y: slot.leftRole.y - slot.height }, RISE_MS, { complete: slide });
    slot.playFight(move, rise);
  }

  #endMove(): void {
    this.#move?.end();
    this.#move = undefined;
    this.playMove = false;
  }
}
