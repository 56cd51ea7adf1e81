import { notice1 } from '#core/globals';
import { MallConfig } from '#data/bag/MallConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { BaseModule } from '#modules/base/BaseModule';
import { LegionFightShopPanel } from '#modules/common/view/LegionFightShopPanel';
import type {
  LunDaoGuess_C,
  LunDaoGuessGet_C,
  LunDaoGuessVO,
  LunDaoInfo_C,
  LunDaoPrevious_C,
  LunDaoRank_C,
  LunDaoScoreGift_C,
  LunDaoScoreGiftGet_C,
  LunDaoVote_C,
  MallBuy_C,
  MallLabel_C,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { bringUp } from '#ui/layers/bringUp';
import { LunDaoConfig } from './LunDaoConfig';
import { LunDaoGuessing } from './view/guessing/LunDaoGuessing';
import { LunDaoLog } from './view/log/LunDaoLog';
import { LunDaoPrevious } from './view/rank/LunDaoPrevious';
import { LunDaoRankFrame } from './view/rank/LunDaoRankFrame';
import { LunDaoRewardFrame } from './view/reward/LunDaoRewardFrame';

/** The six smaller windows of the tournament. Each is made at its first opening; none is the module's own. */
export class LunDaoSubWindowModule extends BaseModule {
  previous: LunDaoPrevious | undefined;
  shopFrame: TabFrame2<LegionFightShopPanel> | undefined;
  logFrame: TabFrame2<LunDaoLog> | undefined;
  rankFrame: LunDaoRankFrame | undefined;
  rewardFrame: LunDaoRewardFrame | undefined;
  guessFrame: TabFrame2<LunDaoGuessing> | undefined;

  newestChat = '';
  readonly #openers: Readonly<Record<number, (params: unknown) => void>> = {
    [UI.UI_LUN_DAO_WANG_JIE]: () => this.#openPrevious(),
    [UI.UI_LUN_DAO_SHOP]: () => this.#openShop(),
    [UI.UI_LUN_DAO_LOG]: () => this.#openLog(),
    [UI.UI_LUN_DAO_RANK]: type => bringUp((this.rankFrame ??= new LunDaoRankFrame(this))).open(Number(type) || 1),
    [UI.UI_LUN_DAO_GIFT]: type => bringUp((this.rewardFrame ??= new LunDaoRewardFrame(this))).open(Number(type) || 1),
    [UI.UI_LUN_DAO_CAI]: () => this.#openGuessing(),
  };

  protected override initListeners(): void {
    this.addSocketListener(Cmd.LunDaoPrevious_C, this.onLunDaoPrevious_C);
    this.addSocketListener(Cmd.MallLabel_C, this.onMallLabel_C);
    this.addSocketListener(Cmd.MallBuy_C, this.onMallBuy_C);
    this.addSocketListener(Cmd.LunDaoInfo_C, this.onLunDaoInfo_C);
    this.addSocketListener(Cmd.LunDaoRank_C, this.onLunDaoRank_C);
    this.addSocketListener(Cmd.LunDaoScoreGift_C, this.onLunDaoScoreGift_C);
    this.addSocketListener(Cmd.LunDaoScoreGiftGet_C, this.onLunDaoScoreGiftGet_C);
    this.addSocketListener(Cmd.LunDaoGuess_C, this.onLunDaoGuess_C);
    this.addSocketListener(Cmd.LunDaoGuessGet_C, this.onLunDaoGuessGet_C);
    this.addSocketListener(Cmd.LunDaoVote_C, this.onLunDaoVote_C);
    this.addMessageListener(ModuleCommand.ADD_CHAT_INFO, this.onChatLine);
  }

  protected override onInit(): void {
    this.UIResUrls = ['res/ui/lunDao.json', 'proto/MallBuf.proto'];
    this.addOpenWindowIds(...Object.keys(this.#openers).map(Number));
  }

  override openWindow(id: number, params?: unknown): void {
    if (this.isLoaded) this.#openers[id]?.(params);
    else this.startLoadModule(this.UIResUrls, this.openWindow, [id, params]);
  }

  /** Group 0 is the player's own. */
  askForRanking(type: number, group = 0): void {
    this.askFor({ type, group }, Cmd.LunDaoRank_S, this.rankFrame);
  }

  askForRewards(type: number): void {
    this.askFor({ type }, Cmd.LunDaoScoreGift_S, this.rewardFrame);
  }

  claimRewards(type: number): void {
    this.sendOnceEach({ type }, Cmd.LunDaoScoreGiftGet_S, Cmd.LunDaoScoreGiftGet_C);
  }

  /** With 0 the server chooses. */
  askForContestants(day = 0, group = 0): void {
    this.askFor({ day, group }, Cmd.LunDaoGuess_S, this.guessFrame);
  }

  collectCoins(): void {
    this.sendOnce({}, Cmd.LunDaoGuessGet_S, Cmd.LunDaoGuessGet_C);
  }

  bet({ userId }: LunDaoGuessVO, num: number): void {
    if (num > 0) this.sendOnce({ userId, num }, Cmd.LunDaoVote_S, Cmd.LunDaoVote_C);
    else notice1('请选择投注数量');
  }

  #openPrevious(): void {
    bringUp((this.previous ??= new LunDaoPrevious())).chatBar.show(this.newestChat);
    this.askFor({}, Cmd.LunDaoPrevious_S, this.previous);
  }

  #openShop(): void {
    const currency = ItemConfig.getInstance().getItemByTemplateId(LunDaoConfig.getInstance().baseObj.jingCaiRewProps);
    this.shopFrame ??= new TabFrame2({
      titleSkin: 'lunDao/img_title4.png',
      windowId: UI.UI_LUN_DAO_SHOP,
      panelView: new LegionFightShopPanel(currency),
    });
    bringUp(this.shopFrame);
    this.askFor({ label: MallConfig.LUNDAO, type: 0 }, Cmd.MallLabel_S, this.shopFrame);
  }

  #openLog(): void {
    this.logFrame ??= new TabFrame2({
      titleSkin: 'lunDao/img_title1.png',
      windowId: UI.UI_LUN_DAO_LOG,
      panelView: new LunDaoLog(),
    });
    bringUp(this.logFrame);
    this.askFor({}, Cmd.LunDaoInfo_S, this.logFrame);
  }

  #openGuessing(): void {
    this.guessFrame ??= new TabFrame2({
      titleSkin: 'lunDao/img_title3.png',
      windowId: UI.UI_LUN_DAO_CAI,
      panelView: new LunDaoGuessing(this),
    });
    bringUp(this.guessFrame).panelView.open();
  }

  private onChatLine(line: string): void {
    this.newestChat = line;
    if (this.previous?.onStage) this.previous.chatBar.show(line);
  }

  private onLunDaoPrevious_C(editions: LunDaoPrevious_C): void {
    if (this.previous?.onStage) this.previous.dataSource = editions;
  }

  private onMallLabel_C(goods: MallLabel_C): void {
    if (goods.label === MallConfig.LUNDAO && this.shopFrame?.onStage) this.shopFrame.panelView.showInfo(goods);
  }

  private onMallBuy_C(purchase: MallBuy_C): void {
    if (this.shopFrame?.onStage) this.shopFrame.panelView.showShopBuyBack(purchase);
  }

  private onLunDaoInfo_C({ list }: LunDaoInfo_C): void {
    this.logFrame?.panelView.showFights(list);
  }

  private onLunDaoRank_C(ranking: LunDaoRank_C): void {
    LunDaoConfig.getInstance().lunDaoNum = ranking.num;
    this.rankFrame?.showRanking(ranking);
  }

  private onLunDaoScoreGift_C(rewards: LunDaoScoreGift_C): void {
    if (rewards.type === this.rewardFrame?.type) this.rewardFrame.reward.dataSource = rewards;
  }

  private onLunDaoScoreGiftGet_C({ type, reward }: LunDaoScoreGiftGet_C): void {
    if (type === this.rewardFrame?.type) this.rewardFrame.reward.btnGet.visible = false;
    if (reward.length) this.dispatch(ModuleCommand.OPEN_CONGRATULATE_GET, [reward]);
  }

  private onLunDaoGuess_C(contestants: LunDaoGuess_C): void {
    if (this.guessFrame?.panelView.showInfo(contestants)) LunDaoConfig.getInstance().guessMesg = contestants;
  }

  /** The reply does not say how many coins he has now. */
  private onLunDaoGuessGet_C({ time }: LunDaoGuessGet_C): void {
    const { guessMesg } = LunDaoConfig.getInstance();
    this.guessFrame?.panelView.onUpateGetCoinTime(time);
    if (!guessMesg || !this.guessFrame?.onStage) return;
    // On a new day the page asks as the player has chosen, not for this stage again.
    this.askFor({ day: guessMesg.day, group: guessMesg.group }, Cmd.LunDaoGuess_S);
  }

  private onLunDaoVote_C({ userId, heat, tou, coin }: LunDaoVote_C): void {
    const { guessMesg } = LunDaoConfig.getInstance();
    if (!guessMesg) return;
    guessMesg.coin = coin;
    for (const contestant of guessMesg.list) if (contestant.userId === userId) Object.assign(contestant, { heat, tou });
    this.guessFrame?.panelView.showBet(guessMesg);
  }
}
