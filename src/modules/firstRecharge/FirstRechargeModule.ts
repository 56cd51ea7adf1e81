import { notice1 } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { VirtualItemVO } from '#data/items/VirtualItemVO';
import { loader, timers } from '#engine';
import type { FirstRechargeGet_C, FirstRechargeMain_C, PropsVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { showRewards } from '../common/showRewards';
import type { RecordedFight } from '../fight/fighters';
import { TurnbaseFightModule } from '../fight/TurnbaseFightModule';
import { OfferModule } from '../offer/OfferModule';
import { tiersOf } from './firstRechargeRules';
import { FirstRechargePanel } from './view/FirstRechargePanel';
import { FirstRechargeUp } from './view/FirstRechargeUp';

const { UI_RECHARGE_FIRST } = FunctionUIConst;
const VIDEO = 'res/ui/firstRecharge/video.json';
/** The type of the virtual item that turns a hero into a better one. */
const HERO_UPGRADE = 20;
/** How long an offer waits that nobody has asked for. */
const WAIT_MS = { inScene: 500, beforeScene: 2000 };

/** Packs that can be bought once, and pay over several days. The server may bring their window up by itself. */
export class FirstRechargeModule extends OfferModule<FirstRechargePanel> {
  /** Held until the window closes. */
  _msg: FirstRechargeMain_C | undefined;
  /** The tier that the next filling selects. */
  selectPackId: number | undefined;
  upgradePopup: FirstRechargeUp | undefined;

  protected readonly rechargeType = RechargeType.FIRST_PAY;
  /** The offer that was last shown: a claim may be answered after the window has closed. */
  #shown: FirstRechargeMain_C | undefined;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.FirstRechargeMain_C, this.onFirstRechargeMain_C);
    this.addSocketListener(Cmd.FirstRechargeGet_C, this.onFirstRechargeGet_C);
    this.addMessageListener(ModuleCommand.CHECK_LIMIT_GIFT, this.#offerAgain);
    this.addMessageListener(ModuleCommand.SESSION_END, this.onClose);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/firstRecharge.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_RECHARGE_FIRST, UI_RECHARGE_FIRST);
  }

  protected override onActive(): void {
    this.moduleUI ??= new FirstRechargePanel(this);
  }

  protected override onClose(): void {
    this._msg = this.selectPackId = undefined;
    timers.clear(this);
  }

  override openWindow(id: number, params?: unknown): void {
    const tier = id === UI_RECHARGE_FIRST && Array.isArray(params) ? Number(params[0]) : 0;
    this.selectPackId = tier > 0 ? tier : undefined;
    this.isShowLoadBar = true;
    super.openWindow(id, params);
  }

  ask(): void {
    this.askFor({}, Cmd.FirstRechargeMain_S);
  }

  claim(uid: number): void {
    this.sendOnceEach({ uid }, Cmd.FirstRechargeGet_S, Cmd.FirstRechargeGet_C);
  }

  /** Plays a stored fight that shows the skill on offer. */
  async playVideo(): Promise<void> {
    const fight = await loader.request(VIDEO, 'json');
    if (!this.isPop) return;
    if (fight) this.dispatch(ModuleCommand.REPLAY_FIGHT, fight as RecordedFight);
    else notice1('加载失败，请重试');
  }

  protected onBought(): void {
    this.ask();
  }

  private onFirstRechargeMain_C(offer: FirstRechargeMain_C): void {
    // The player has closed the window meanwhile.
    if (!this.isPop && Connection.getInstance().isAnswerTo(Cmd.FirstRechargeMain_S)) return;
    this._msg = offer;
    if (this.isPop) return void this.#fill();
    this.isShowLoadBar = false;
    timers.once(GameData.roleVO.isEnterScene ? WAIT_MS.inScene : WAIT_MS.beforeScene, this, this.#showUnlessFighting);
  }

  private onFirstRechargeGet_C({ uid }: FirstRechargeGet_C): void {
    const day = this.#shown?.RechargeVO.flatMap(({ reward }) => reward).find(one => one.uid === uid);
    if (!day) return;
    day.state = RewardState.CLAIMED;
    this.chooseAnew();
    this.#showUpgrade(day.reward);
    showRewards(day.reward);
    if (this.isPop && this._msg) this.#fill();
  }

  #showUnlessFighting(): void {
    if (!TurnbaseFightModule.getInstance().isPop) this.show();
  }

  /** An offer that found a fight running has waited for this. */
  #offerAgain(): void {
    if (this._msg) timers.once(WAIT_MS.inScene, this, this.#comeUp);
  }

  /** One that is open already stays below what has come up since. */
  #comeUp(): void {
    if (!this.isPop) this.show();
  }

  #fill(): void {
    this.#shown = this._msg;
    this.moduleUI!.showInfo(tiersOf(this._msg!), this.selectPackId);
    this.selectPackId = undefined;
  }

  #showUpgrade(rewards: readonly PropsVO[]): void {
    const items = rewards.map(({ templateId }) => ItemConfig.getInstance().itemVO(templateId));
    const upgrade = items.find(
      (item): item is VirtualItemVO => item instanceof VirtualItemVO && item.type === HERO_UPGRADE,
    );
    if (!upgrade) return;
    // The squad and the scene go by what the server says of the heroes.
    this.askFor({}, Cmd.PetMain_S);
    const [before = 0, after = 0] = upgrade.parameter.split(',').map(Number);
    LayerManager.singlePanel.addChild((this.upgradePopup ??= new FirstRechargeUp())).showInfo(before, after);
  }
}
