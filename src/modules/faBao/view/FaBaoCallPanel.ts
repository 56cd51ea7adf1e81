import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { FaBaoConfig } from '#data/growth/FaBaoConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { DOUBLE_TAP_MS, timers } from '#engine';
import type { FabaoCall_C, PropsVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { ADType, TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { Arrivals } from '#ui/layers/Arrivals';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { TokenPurchase } from '#ui/messages/TokenPurchase';
import type { FaBaoModule } from '../FaBaoModule';
import { freeSummons, heldTokens, Summon, tokensOf } from '../faBaoRules';
import { FaBaoCardItem } from './FaBaoCardItem';
import { FaBaoGaiLvPanel } from './FaBaoGaiLvPanel';
import { FaBaoCallPanelUI } from './ui/FaBaoCallPanelUI';

const SUMMON_MS = 1600;
const CARD_STEP = 134;

/** The screen on which shards are summoned for tokens, diamonds or an ad. */
export class FaBaoCallPanel extends FaBaoCallPanelUI {
  readonly _param = FunctionUIConst.UI_FABAO_CALL;

  readonly #config = FaBaoConfig.getInstance();
  readonly #cards: FaBaoCardItem[] = [];
  readonly #purchase = new TokenPurchase({
    gift: TimeLimitPackType.FA_BAO,
    text: (price, name) => `是否消耗${price}元宝购买${name}?`,
    tooFewDiamonds: () => Shortfall.showSource(ClientConst.DIAMOND),
  });
  /** What the running animation is about to reveal. */
  #drawn: readonly PropsVO[] | undefined;
  #odds?: FaBaoGaiLvPanel;

  constructor(private readonly module: FaBaoModule) {
    super();
    new FullScreenAdapter(this);
    const raise = DispatchManager.dispatchEventN;
    this.btn_js.clickHandler = () => this.#summon(Summon.ONCE);
    this.btn_qljs.clickHandler = () => this.#summon(Summon.STRONG);
    this.btn_play.clickHandler = () => raise(ModuleCommand.PLAY_AD, ADType.FABAO_CALL);
    this.btn_add2.clickHandler = () => openById(FunctionConst.FUNCTION_RECHARGE);
    this.glBox.on('click', this, this.#showOdds);
    this.img_mask.on('click', this, () => Arrivals.isNew(this.img_mask, DOUBLE_TAP_MS) || this.#putCardsAway());
    this.#showToken();
    GuideID.regiestUI(GuideID.ID43, this.btn_js);
    followBag(this, () => this.refresh());
    this.on('enter', this, this.#putCardsAway).on('leave', this, this.#end);
  }

  refresh(): void {
    const { freeNumber, callNumber } = this.#config.baseObj;
    const [held, free] = [heldTokens(), freeSummons()];
    this.txt_money1.text = held;
    this.txt_money2.text = GameData.roleVO.diamonds;
    this.btn_add2.visible = !GlobalFlags.wxiosHide;
    this.adBox.visible = free > 0;
    this.txt_free.text = `免费次数：${free}/${freeNumber}`;
    this.txt_need1.text = `${held}/1`;
    this.txt_need2.text = `${held}/${callNumber}`;
    this.txt_desc.text = this.#guarantee;
    RedPointUtil.showRedOn(this.btn_js, held >= tokensOf(Summon.ONCE));
    RedPointUtil.showRedOn(this.btn_qljs, held >= tokensOf(Summon.STRONG));
  }

  showBack({ item2 }: FabaoCall_C): void {
    this.#putCardsAway();
    this.#drawn = item2;
    if (this.btn_check.selected) {
      this.#reveal();
      return;
    }
    this.summonBone.play(1);
    timers.once(SUMMON_MS, this, this.#reveal);
  }

  get #guarantee(): string {
    const { msg, qualityDic } = this.#config;
    if (!msg?.call) return '';
    const qualities = msg.call.quality.map(quality =>
      HtmlUtil.font(`(${qualityDic.get(quality) ?? ''})`, ItemConfig.getQualityColor(quality), 22),
    );
    return `再祭祀${msg.call.num}次，必定出现${qualities.join('')}神兵`;
  }

  #showToken(): void {
    const token = this.#config._itemVO;
    if (!token) return;
    const look = { skin: `res/icon/big/${token.icon}.png`, tooltip: ItemConfig.getInstance().getToolTip(token) };
    for (const icon of [this.icon1, this.needIcon1, this.needIcon2]) Object.assign(icon, look);
    this.btn_add1.clickHandler = () => Shortfall.showSource(token.tempId);
  }

  #showOdds(): void {
    this.#odds ??= new FaBaoGaiLvPanel();
    this.#odds.showInfo();
  }

  #summon(type: number): void {
    const { _itemVO: token, _shopVO: goods } = this.#config;
    if (!token || this.#drawn || this.module.isSummoning) return;
    const count = tokensOf(type) - heldTokens();
    const send = () => this.module.onFabaoCall_S(type);
    if (count > 0) this.#purchase.offer({ tempId: token.tempId, count, goods, window: this }, send);
    else send();
  }

  #reveal(): void {
    const drawn = this.#drawn ?? [];
    this.#stopSummon();
    for (const [index, props] of drawn.entries()) {
      const card = (this.#cards[index] ??= new FaBaoCardItem());
      this.cardBox.addChild(card).move(CARD_STEP * index, index % 2 ? -CARD_STEP : 0);
      card.showInfo(props);
    }
    this.img_mask.visible = drawn.length > 0;
    Arrivals.note(this.img_mask);
    if (drawn.length) this.idleBone.stop();
    this.refresh();
  }

  #putCardsAway(): void {
    this.img_mask.visible = false;
    this.cardBox.removeChildren();
    if (!this.idleBone.isPlaying) this.idleBone.play();
  }

  #stopSummon(): void {
    this.#drawn = undefined;
    timers.clear(this, this.#reveal);
    this.summonBone.stop();
  }

  #end(): void {
    this.#stopSummon();
    this.cardBox.removeChildren();
  }
}
