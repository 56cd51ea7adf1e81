import { catalogText, notice1 } from '#core/globals';
import { openById } from '#data/openById';
import { DailyActivityConfig } from '#data/progress/DailyActivityConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { type DisplayNode, timers } from '#engine';
import { WeatherModule } from '#modules/scene/WeatherModule';
import type { GuildMain_C, GuildVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst as UI } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { flagOf, GuildText, headcountOf, isLeader } from '../guildRules';
import { LegionAuditModule } from '../LegionAuditModule';
import type { LegionModule } from '../LegionModule';
import { LegionUI } from './ui/LegionUI';

const START_X = 300;
const AMBIENCE_MS = 1000;
/** The sun breaks through after this time and up to as much again. */
const LIGHT_MS = 10_000;
const WEATHER = '6';
const TRIAL_GUIDE = 3;

/** The guild as a place: each building opens one of its functions. */
export class LegionMainView extends LegionUI {
  readonly _param = UI.UI_LEGION_MAIN;
  /** The player has pressed the trial's building. One may have begun since the server last told of the guild. */
  #seeksTrial = false;
  /** Where the weather lies while the scene is not shown. */
  #weatherHome: { parent: DisplayNode; index: number } | undefined;

  constructor(private readonly module: LegionModule) {
    super();
    new FullScreenAdapter(this);
    this.#bindControls();
    this.#registerMarks();
    this.timeFight.endHandler = () => (this.imgFightingBg.visible = false);
    this.timeCangbao.endHandler = () => (this.btnCangbao.visible = false);
    this.effLight.completeCallBack = () => (this.effLight.visible = false);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  refreshLegionInfo({ guild, trialTime }: GuildMain_C): void {
    const functions = FuncOpenManager.getInstance();
    const id = FunctionConst.FUNCTION_LEGION_TRIAL;
    this.imgFightingBg.visible = trialTime > 0;
    this.timeFight.countDown(trialTime);
    if (trialTime > 0) functions.addFuncOpen([{ id }]);
    else functions.removeFuncOpen(id);
    if (guild) this.showPlate(guild);
    if (!this.#seeksTrial) return;
    this.#seeksTrial = false;
    if (trialTime > 0) openById(UI.UI_LEGION_TRIAL);
    else notice1(catalogText(GuildText.NO_TRIAL));
  }

  showPlate(guild: GuildVO): void {
    this.txtLegionName.text = guild.name;
    this.txtMemberNum.text = headcountOf(guild);
    this.imgFlag.skin = flagOf(guild);
    this.btnApply.visible = isLeader();
  }

  checkFunc(): void {
    this.btn_xieLi.visible = FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_LEGION_XIE_LI);
  }

  checkCangBao(): void {
    const seconds = DailyActivityConfig.getInstance().onGetTime(DailyActivityConfig.TREASURE_SHOP);
    this.btnCangbao.visible = seconds > 0;
    this.timeCangbao.countDown(seconds);
  }

  #bindControls(): void {
    const { windows } = this.module;
    const actions: [DisplayNode, () => unknown][] = [
      [this.boxHall, () => windows.openHall()],
      [this.imgMyLegion, () => windows.openHall()],
      [this.boxTask, () => windows.openTasks()],
      [this.boxHelp, () => windows.openHelp()],
      [this.btnRank, () => windows.openRanking()],
      [this.boxFight, () => this.#openTrial()],
      [this.boxShop, () => openById(UI.UI_LEGION_SHOP)],
      [this.btnCangbao, () => openById(UI.UI_CANG_BAO_GE)],
      [this.btn_xieLi, () => openById(UI.UI_LEGION_XIE_LI)],
      [this.imgChat, () => openById(UI.UI_CHAT)],
      [this.btnApply, () => LegionAuditModule.getInstance().show()],
      [this.btnhelp, () => CommonDescPanel.getInstance().showInfo(catalogText(GuildText.HELP), '帮派')],
      [this.btnBack, () => this.removeSelf()],
    ];
    for (const [control, action] of actions) control.on('click', this, action);
  }

  #registerMarks(): void {
    RedPointUtil.regUI(RedID.v130001, this.btnCangbao);
    RedPointUtil.regUI(RedID.v130002, this.imgTask);
    RedPointUtil.regUI(RedID.v130003, this.imgHelp);
    RedPointUtil.regUI(RedID.v130004, this.btn_xieLi);
    RedPointUtil.regUI(RedID.v130005, this.imgShop);
    RedPointUtil.regUI(RedID.v130006, this.imgFight);
    GuideID.regiestUI(TRIAL_GUIDE, this.boxFight);
  }

  #openTrial(): void {
    if (this.imgFightingBg.visible) return void openById(UI.UI_LEGION_TRIAL);
    this.#seeksTrial = true;
    this.module.onCorpsMessage_S();
  }

  #begin(): void {
    this.panel.scrollTo(START_X, 0);
    this.checkCangBao();
    this.checkFunc();
    this.#borrowWeather();
    timers.once(AMBIENCE_MS, this, this.#startAmbience);
    this.#awaitLight();
  }

  #end(): void {
    this.#seeksTrial = false;
    timers.clear(this);
    for (const effect of [this.effExit, this.effLight]) {
      effect.stop();
      effect.source = '';
    }
    this.effLight.visible = false;
    WeatherModule.getInstance().clear();
    if (LayerManager.weather) this.#weatherHome?.parent.addChildAt(LayerManager.weather, this.#weatherHome.index);
    this.#weatherHome = undefined;
  }

  #borrowWeather(): void {
    const { weather } = LayerManager;
    if (!weather) return;
    const { parent } = weather;
    if (parent && parent !== this) this.#weatherHome = { parent, index: parent.indexOf(weather) };
    this.addChild(weather);
  }

  #startAmbience(): void {
    WeatherModule.getInstance().play(WEATHER);
    this.effExit.source = 'res/animation/legionExit.json';
    this.effExit.play();
  }

  #awaitLight(): void {
    timers.once(LIGHT_MS * (1 + Math.random()), this, this.#shine);
  }

  #shine(): void {
    this.effLight.visible = true;
    this.effLight.source = 'res/animation/legionLight.json';
    this.effLight.play(1);
    this.#awaitLight();
  }
}
