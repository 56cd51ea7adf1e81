import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { timers } from '#engine';
import { GameParams } from '#launch/GameParams';
import type { ArcaneDraw_C, ArcaneDrawMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { ADType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { showItemIcon } from '#ui/items/showItemIcon';
import { bringUp } from '#ui/layers/bringUp';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { Draw, DrawTokens } from '../DrawTokens';
import type { MiFaModule } from '../MiFaModule';
import { MiFaGaiLvPanel } from './MiFaGaiLvPanel';
import { MiFaGetPanel } from './MiFaGetPanel';
import { MiFaTuiYanEndPanel } from './MiFaTuiYanEndPanel';
import { MiFaTuiYanUI } from './ui/MiFaTuiYanUI';

const EFFECT_MS = 1200;

/** The screen on which arts are drawn: for free, for an ad, for tokens or for diamonds. */
export class MiFaTuiYan extends MiFaTuiYanUI {
  readonly _param = FunctionUIConst.UI_MI_FA_TUI_YAN;
  readonly endPanel: MiFaTuiYanEndPanel;

  readonly #config = MiFaConfig.getInstance();
  readonly #tokens = new DrawTokens();
  #freeNum = 0;
  /** The player has asked for the screen, and the counters have yet to come. */
  #isAsked = false;
  #getPanel?: MiFaGetPanel;
  #odds?: MiFaGaiLvPanel;

  constructor(private readonly module: MiFaModule) {
    super();
    new FullScreenAdapter(this);
    const raise = DispatchManager.dispatchEventN;
    this.endPanel = new MiFaTuiYanEndPanel(module, this.#tokens);
    this.btn_tuiYan.clickHandler = () => this.#press();
    this.btn_check.clickHandler = () => this.refresh();
    this.btn_add1.clickHandler = this.btn_add3.clickHandler = () => this.#tokens.showSource();
    this.btn_add2.clickHandler = () => openById(FunctionConst.FUNCTION_RECHARGE);
    this.btn_add2.visible = !GlobalFlags.wxiosHide;
    this.btn_play.clickHandler = () => raise(ModuleCommand.PLAY_AD, ADType.MI_FA);
    for (const link of [this.btn_xiang, this.txt_link]) link.on('click', this, this.#showOdds);
    for (const icon of [this.icon1, this.icon3]) showItemIcon(icon, this.#tokens.item);
    showItemIcon(this.icon2, ItemConfig.getInstance().itemVO(ClientConst.DIAMOND));
    GuideID.regiestUI(GuideID.ID52, this.btn_tuiYan);
    this.on('enter', this, this.#begin).on('leave', this, this.#endEffect);
  }

  showInfo({ ad, floors, freeNum }: ArcaneDrawMain_C): void {
    const { obj, qualityName } = this.#config;
    this.#freeNum = freeNum;
    this.adBox.visible = ad > 0 && !!GameParams.h5vars.readAds;
    this.txt_free.text = `免费次数：${ad}/${obj.adFreeNumber}`;
    this.txt_desc.text = `再推演${floors}次，必定出现${qualityName.get(obj.quality) ?? ''}功法`;
    // Results may come up when this screen has been closed. It would hide them, and what is drawn from there.
    if (this.#isAsked && !this.#getPanel?.onStage && !this.endPanel.onStage) bringUp(this);
    this.#isAsked = false;
    this.refresh();
  }

  /**
   * Makes way until the counters come, with what earlier draws have brought: below this screen that would take up the
   * next results unseen.
   */
  clear(): void {
    for (const window of [this.#getPanel, this.endPanel, this]) window?.removeSelf();
    this.#isAsked = true;
  }

  refresh(): void {
    const tokens = this.#tokens;
    const [isFree, isCovered] = [this.#freeNum > 0, tokens.cover(this.#type)];
    const need = [tokens.held, tokens.costOf(this.#type)].map(ConvertUtil.tranWanAndYi).join('/');
    this.txt_money1.text = tokens.held;
    this.txt_money2.text = GameData.roleVO.diamonds;
    this.icon3.visible = this.btn_add3.visible = !isFree;
    this.txt_need.text = isFree ? '本次免费' : need;
    if (isFree) this.txt_need.color = ClientConst.WHITE;
    else this.txt_need.color = isCovered ? ClientConst.LIGHT_GREEN : ClientConst.RED;
    RedPointUtil.showRedOn(this.btn_tuiYan, isFree || isCovered);
    if (this.endPanel.onStage) this.endPanel.refresh();
  }

  showEnd({ list: results }: ArcaneDraw_C): void {
    if (results.length === 1) (this.#getPanel ??= new MiFaGetPanel()).showInfo(results);
    else this.endPanel.showInfo(results);
    this.refresh();
  }

  get #type(): number {
    return this.btn_check.selected ? Draw.TEN : Draw.ONCE;
  }

  /** A result that is about to come up would be replaced unseen by the next. */
  #press(): void {
    if (this.module.isDrawing || this.#getPanel?.isComing || this.endPanel.isComing) return;
    if (this.#freeNum > 0) {
      this.#config.costNum = 0;
      this.#draw(Draw.FREE);
      return;
    }
    const type = this.#type;
    this.#tokens.pay(type, this, autoBuy => this.#draw(type, autoBuy));
  }

  #draw(type: number, autoBuy = 0): void {
    this.module.onArcaneDraw_S(type, autoBuy);
    if (this.drawBone.isPlaying) return;
    this.drawBone.play(1);
    timers.once(EFFECT_MS, this, this.#endEffect);
  }

  #showOdds(): void {
    bringUp((this.#odds ??= new MiFaGaiLvPanel()));
  }

  #begin(): void {
    this.idleBone.play();
  }

  #endEffect(): void {
    timers.clear(this, this.#endEffect);
    this.drawBone.stop();
  }
}
