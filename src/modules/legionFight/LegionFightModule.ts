import { notice1 } from '#core/globals';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { isFightShown } from '#modules/victory/isFightShown';
import { VictoryModule } from '#modules/victory/VictoryModule';
import type {
  LegionFightBuyAttr_C,
  LegionFightEnd_C,
  LegionFightMain_C,
  LegionFightPanel_C,
  LegionFightWinPop_C,
  RechargeSuccess_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { LegionFightConfig } from './LegionFightConfig';
import { LegionFightRequests } from './LegionFightRequests';
import { LegionFightWindows } from './LegionFightWindows';
import { LegionFightMain } from './view/LegionFightMain';
import { Phase } from './warRules';

/** The guild war: members attack other guilds, one opponent after the other. Its window opens when the server tells how it stands. */
export class LegionFightModule extends LegionFightRequests {
  #windows: LegionFightWindows | undefined;
  #newestChat = '';
  /** The attack that was asked for is a new match, whose guild is introduced first. */
  #isSuit = false;
  /** How many overviews the open window has asked for. Those do not bring it back once the player has left it. */
  #refreshes = 0;
  /** The popups that wait for the end of a fight and of its result. */
  #held: { winPop?: LegionFightWinPop_C; end?: LegionFightEnd_C } = {};

  /** They are there once the war has been opened. */
  override get windows(): LegionFightWindows {
    return this.#windows!;
  }

  protected override initListeners(): void {
    this.addSocketListener(Cmd.LegionFightMain_C, this.onLegionFightMain_C);
    this.addMessageListener(ModuleCommand.FIGHT_RESULT_CLOSED, this.#showHeld);
    this.addMessageListener(ModuleCommand.SESSION_END, () => (this.#held = {}));
    this.addMessageListener(ModuleCommand.LEGION_FIGHT_REFRESH, this.onRefreshInfo);
    this.addMessageListener(ModuleCommand.RECHARGE_SUCCESS, this.#onPaid);
    this.addMessageListener(ModuleCommand.ADD_CHAT_INFO, this.#showChat);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/legionFight.json'];
    this.addOpenWindowIds(FunctionUIConst.UI_LEGION_FIGHT);
  }

  /** What was claimed or paid for is shown also when the server confirms it after the window has closed. */
  protected override onActive(): void {
    if (this.moduleUI) return;
    const { rankGifts, successes, gifts, card } = (this.#windows = new LegionFightWindows(this));
    this.moduleUI = new LegionFightMain(this);
    this.moduleUI.btn_close.off('click', this, this.close);
    card.on('leave', this, () => this.isPop && this.moduleUI!.showRoleInfo());
    this.addSocketListener(Cmd.LegionFightScoreGiftGet_C, rankGifts.panelView.onGetBack, rankGifts.panelView);
    this.addSocketListener(Cmd.LegionFightSuccessGet_C, successes.panelView.onGetBack, successes.panelView);
    this.addSocketListener(Cmd.LegionFightGiftBuy_C, gifts.panelView.onConfirmed, gifts.panelView);
  }

  protected override onOpen(): void {
    const { windows } = this;
    const { ranking, rankGifts, successes, records, shop } = windows;
    this.addSocketListener(Cmd.LegionFightPanel_C, this.onLegionFightPanel_C);
    this.addSocketListener(Cmd.LegionFightBuyAttr_C, this.onLegionFightBuyAttr_C);
    this.addSocketListener(Cmd.LegionFightWinPop_C, this.onLegionFightWinPop_C);
    this.addSocketListener(Cmd.LegionFightLookAttr_C, windows.showPersonAttr, windows);
    this.addSocketListener(Cmd.LegionFightEnd_C, this.onLegionFightEnd_C);
    this.addSocketListener(Cmd.LegionFightGift_C, windows.showLbInfo, windows);
    this.addSocketListener(Cmd.MallLabel_C, windows.showShopInfo, windows);
    this.addSocketListener(Cmd.MallBuy_C, shop.panelView.showShopBuyBack, shop.panelView);
    this.addSocketListener(Cmd.LegionFightRank_C, ranking.panelView.showInfo, ranking.panelView);
    this.addSocketListener(Cmd.LegionFightScoreGift_C, rankGifts.panelView.showInfo, rankGifts.panelView);
    this.addSocketListener(Cmd.LegionFightSuccess_C, successes.panelView.showInfo, successes.panelView);
    this.addSocketListener(Cmd.LegionFightInfo_C, records.panelView.showInfo, records.panelView);
    this.addMessageListener(ModuleCommand.OPEN_VICTORY, this.#showEndInfo);
    this.addMessageListener(ModuleCommand.LEGION_FIGHT_END_REFRESH, this.backToOverview);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askAgain);
    this.moduleUI!.showInfo();
    this.#showChat(this.#newestChat);
  }

  override openWindow(): void {
    const { corpsId, level } = GameData.roleVO;
    const { levelCondition } = LegionFightConfig.getInstance().baseObj;
    this.#refreshes = 0;
    if (!corpsId) notice1('请先加入帮派');
    else if (level < levelCondition) notice1(`${levelCondition}级以上才能参加`);
    else this.sendOnce({}, Cmd.LegionFightMain_S, Cmd.LegionFightMain_C);
  }

  /** Who has left his guild is told nothing of the war any more. */
  backToOverview(): void {
    if (!GameData.roleVO.corpsId) return void this.close();
    this.#refreshes++;
    this.onLegionFightMain_S();
  }

  /** Goes back to the attack that is under way, or finds a guild for a new one. */
  attack(): void {
    const { state = Phase.OVER, legionId = 0 } = LegionFightConfig.getInstance().msg ?? {};
    if (legionId ? state <= Phase.ATTACK : state === Phase.ATTACK) this.#askForAttack(legionId);
  }

  /** Attacks a guild that the records name. */
  onHitEvent(legionId: number, fightType: number): void {
    const config = LegionFightConfig.getInstance();
    const cost = config.checkCostItemVO();
    if (config.msg?.legionId) return void notice1('请先完成还未结束的进攻');
    if (cost && ItemConfig.getNumByTempId(cost.tempId) < cost.needNum) return void Shortfall.showSource(cost.tempId);
    this.windows.records.removeSelf();
    this.#askForAttack(legionId, fightType);
  }

  private onRefreshInfo(): void {
    const legionId = LegionFightConfig.getInstance().msg?.legionId;
    if (legionId) this.askFor({ legionId, fightType: 0 }, Cmd.LegionFightPanel_S);
  }

  private onLegionFightMain_C(overview: LegionFightMain_C): void {
    LegionFightConfig.getInstance().msg = overview;
    const isRefresh = this.#refreshes > 0;
    if (isRefresh) this.#refreshes--;
    if (this.isPop) this.moduleUI!.showInfo();
    else if (!isRefresh) this.show();
  }

  private onLegionFightPanel_C(attack: LegionFightPanel_C): void {
    const { msg } = LegionFightConfig.getInstance();
    const { card } = this.windows;
    if (msg) Object.assign(msg, { legionId: attack.legionId, attackNum: attack.attackNum });
    this.moduleUI!.attack = attack;
    if (this.#isSuit) LayerManager.subPanel.addChild(card).dataSource = attack;
    this.#isSuit = false;
    if (!card.onStage) this.moduleUI!.showRoleInfo();
  }

  private onLegionFightBuyAttr_C({ addKey, bloodNum, bloodMax, power }: LegionFightBuyAttr_C): void {
    const view = this.moduleUI!;
    this.windows.bonuses.removeSelf();
    if (view.attack) view.fightBox.dataSource = Object.assign(view.attack, { addKey, bloodNum, bloodMax, power });
  }

  private onLegionFightWinPop_C(message: LegionFightWinPop_C): void {
    this.#held.winPop = message;
    this.#showHeld();
  }

  private onLegionFightEnd_C(message: LegionFightEnd_C): void {
    this.#held.end = message;
    this.#showHeld();
  }

  #askAgain(): void {
    if (!this.moduleUI!.fightBox.visible) this.backToOverview();
  }

  #askForAttack(legionId: number, fightType = 0): void {
    if (this.onLegionFightPanel_S(legionId, fightType)) this.#isSuit = !legionId;
  }

  #showHeld(): void {
    const { winPop, end } = this.#held;
    if (isFightShown()) return;
    this.#held = {};
    if (end) this.windows.showJingGongEnd(end);
    if (winPop) this.windows.winPop.showInfo(winPop.val);
  }

  #showEndInfo(result: FightResultVO): void {
    const window = VictoryModule.getInstance().moduleUI;
    if (window && result.functionId === FunctionConst.FUNCTION_LEGION_FIGHT)
      window.addChild(this.windows.summary).dataSource = result;
  }

  #onPaid({ type, typeId }: RechargeSuccess_C): void {
    if (type === RechargeType.LEGION_FIGHT) this.#windows?.gifts.panelView.onBuyBack({ id: typeId });
  }

  #showChat(line: string): void {
    this.#newestChat = line;
    if (line && this._ispop && this.moduleUI) this.moduleUI.txt_chat.text = line;
  }
}
