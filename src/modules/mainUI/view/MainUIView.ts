import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { BagData } from '#data/bag/BagData';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { SettingManager } from '#data/SettingManager';
import { timers } from '#engine';
import { GuideManager } from '#modules/guide/GuideManager';
import { ClientConst } from '#tables/ClientConst';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { middleOf } from '#ui/effects/middleOf';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { PropsCostRender } from '#ui/items/PropsCostRender';
import { MainUIAnchors } from '../MainUIAnchors';
import { AttributeRow } from './AttributeRow';
import { Companions, type MountLevel } from './Companions';
import { DigTokenBox } from './DigTokenBox';
import { EquipSlots } from './EquipSlots';
import { ExpBar } from './ExpBar';
import { FlyLabel } from './FlyLabel';
import { FunStrip } from './FunStrip';
import { Grounds } from './Grounds';
import { mainButtons } from './mainButtons';
import { SpecialOffer } from './SpecialOffer';
import { MainUIViewUI } from './ui/MainUIViewUI';

const AUTO_HINT_MS = 10_000;
const PLAIN_HEAD = 1_101_000;
const AUTO_CIRCLE = 'res/animation/autoCircle.json';

const isOpen = (id: number) => FuncOpenManager.getInstance().checkFuncOpen(id);
const hasTokens = () => BagData.getInstance().getItemTotalNumByTempId(ClientConst.digProps) > 0;

/** What lies over the scene at all times: the role, what it owns and wears, and the ways into the features. */
export class MainUIView extends MainUIViewUI {
  readonly fightBossEff = this.boxFightBoss.addChild(new DigTokenBox());

  readonly #buttons = mainButtons(this);
  readonly #grounds = new Grounds(this);
  readonly #tokens = this.bgMaterial.addChild(new PropsCostRender());
  readonly #expBar = new ExpBar(this);
  readonly #attributes = new AttributeRow(this);
  readonly #slots = new EquipSlots(this);
  readonly #companions = new Companions(this);
  readonly #strip = new FunStrip(this);
  readonly #offer = new SpecialOffer(this);
  readonly #expFly = new FlyLabel(this.lblFlyExp, 20, 30);
  readonly #qiBloodFly = new FlyLabel(this.btn_tianfu.addChild(this.lblFlyQx), 20, 30);
  readonly #goldFly = new FlyLabel(this.lblFlyGold, 15, 28);
  /** Gold that the counter does not show yet. */
  #pendingGold = 0;

  constructor() {
    super();
    this.btn_baoJia.addChild(this.imgTipBetterBj);
    this.iconStone.skin = MoneyUtil.getMoneyUrl(MoneyType.diamonds);
    this.iconGold.skin = MoneyUtil.getMoneyUrl(MoneyType.coins);
    Object.assign(this.#tokens, { width: this.bgMaterial.width, centerY: 0 });
    const { xwProcess: expBar, btn_tianfu: qixueBar, iconGold, fightBossEff: btnDig } = this;
    Object.assign(MoneyUtil, { expBar, qixueBar, iconGold, btnDig });
    MainUIAnchors.btnBag = this.btn_xianFu;
    UIEffectManager.getInstance().addClickEffect(this.taskBox);
    this.#bindButtons();
    this.#offerPurchases();
    this.on('enter', this, this.#enter);
  }

  /** Makes the slots and the attribute lines, which need not wait for the role. */
  makeCells(): void {
    this.updateEquip(-1);
    this.refreshAttributes();
  }

  /** Shows all of the role, without arrows or effects. */
  showRole(): void {
    this.showGold();
    this.showDiamonds();
    this.showPower(GameData.roleVO.power);
    this.showStoneLevel();
    this.updateHorseLv();
    this.updatePet(GameData.battlePet);
    this.updateEquip(-1);
    this.updateRoleStage();
    this.showExpRect();
    this.refreshAttributes();
    this.refreshHead();
    this.refreshTitle();
  }

  showGold(): void {
    this.txt_gold.text = ConvertUtil.tranGold(GameData.roleVO.coins);
  }

  showDiamonds(): void {
    this.txt_stone.text = ConvertUtil.tranStone(GameData.roleVO.diamonds);
  }

  showPower(power: number): void {
    this.power.text = ConvertUtil.tranWanAndYi(power);
  }

  showStoneLevel(): void {
    this.fontCangBGLv.text = `${GameData.roleVO.stoneLevel}级`;
  }

  refreshHead(): void {
    const { headGrade, head, frame } = GameData.roleVO;
    this.img_headBg.skin = headGrade > 1 ? `res/head/${headGrade}.png` : 'mainUI/img_headBg.png';
    this.img_head.skin = `res/head/${head || PLAIN_HEAD}.png`;
    this.kuang.skin = frame ? `res/head/${frame}.png` : '';
  }

  /** The name too: both change with what stands over the role's head. */
  refreshTitle(): void {
    const { name, titleArr } = GameData.roleVO;
    const [title = ''] = titleArr;
    this.txt_name.text = name;
    this.mctitle.visible = !!title;
    this.mctitle.loadAtlas(title);
    if (!title) this.mctitle.stop();
    else if (!this.mctitle.isPlaying) this.mctitle.play();
  }

  updateRoleStage(): void {
    this.#expBar.showStage();
  }

  showExpRect(spark = false): void {
    this.#expBar.showExp(spark);
  }

  /** A refresh counts only with a `flag`: then a base attribute has changed. */
  refreshAttributes(refresh = false, flag = 0): void {
    if (!refresh || flag) this.#attributes.show(refresh);
  }

  /** -1 when no slot has just been filled. */
  updateEquip(slot: number): void {
    this.#slots.show(slot);
  }

  /** The middle of a slot from 1 to 12. */
  getStagePointGrid(slot: number): { x: number; y: number } | undefined {
    const cell = this.#slots.cells[slot - 1];
    return cell && middleOf(cell);
  }

  updateHorseLv(): void {
    this.#companions.showHorse();
  }

  showHorseEnter(growth: MountLevel | null | undefined): void {
    this.#companions.showHorseAttribute(growth);
  }

  updatePet(hero: { readonly tid: number } | null | undefined): void {
    this.#companions.showHero(hero);
  }

  /** Greys or hides the buttons of closed functions. */
  refreshBtnIcon(): void {
    for (const { control, needs } of this.#buttons) if (needs) control.gray = !isOpen(needs);
    this.btnFeisheng.visible = isOpen(FunctionConst.FUNCTION_ZDFS);
    this.#companions.showOpen();
    this.#offer.show();
  }

  checkFunPanelRed(): void {
    this.#strip.checkRedLater();
  }

  /** Armour is forged by itself, or no longer. If it has stopped for a better piece, that is told next. */
  onBaoJiaAutoRefineEff(on: boolean): void {
    const { btn_baoJia } = this;
    this.imgTipBetterBj.visible = false;
    if (on) UIEffectManager.addUIEff(AUTO_CIRCLE, btn_baoJia, 0, { x: btn_baoJia.width / 2, y: btn_baoJia.height / 2 });
    else UIEffectManager.removeUIEff(AUTO_CIRCLE, btn_baoJia);
  }

  /** An amount is noted, and 0 lets the last one fly. */
  flyExp(amount: number): void {
    if (amount) {
      this.#expFly.prepare(amount);
      return;
    }
    this.#expFly.play();
    this.showExpRect(true);
  }

  flyQxExp(amount: number): void {
    if (amount) this.#qiBloodFly.prepare(amount);
    else this.#qiBloodFly.play();
  }

  /** Amounts add up, and 0 lets their sum fly. */
  flyGold(amount: number): void {
    this.#pendingGold += amount;
    if (amount || !this.#pendingGold) return;
    this.#goldFly.prepare(this.#pendingGold);
    this.#goldFly.play();
    this.#pendingGold = 0;
    this.showGold();
  }

  /** Tokens that lie idle for a while bring up a hint, which stays until the digging is automatic. */
  checkTipAutoFight(): void {
    if (SettingManager.autoDig || !isOpen(FunctionConst.FUNCTION_STONE_AUTO)) {
      timers.clear(this, this.#hintAtAuto);
      this.imgTipAutoFight.visible = false;
    } else if (hasTokens() && !timers.has(this, this.#hintAtAuto)) {
      timers.once(AUTO_HINT_MS, this, this.#hintAtAuto);
    }
  }

  #hintAtAuto(): void {
    if (hasTokens()) this.imgTipAutoFight.visible = true;
  }

  #enter(): void {
    this.#grounds.fit();
    this.#tokens.showCost(ClientConst.digProps, 0);
    this.refreshBtnIcon();
    this.checkTipAutoFight();
  }

  #bindButtons(): void {
    for (const { control, opens, hub, guide, red } of this.#buttons) {
      if (opens) control.on('click', this, () => openById(opens));
      if (hub) control.on('click', this, () => hub.getInstance().show());
      if (guide) GuideID.regiestUI(guide, control);
      if (red) RedPointUtil.regUI(red, control);
    }
    this.boxFightBoss.on('click', this, this.#dig);
    this.btn_tianfu.on('click', this, this.#openTalents);
    for (const control of [this.btn_auto, this.imgTipAutoFight]) control.on('click', this, this.#setUpAuto);
    this.btn_baoJia.on('click', this, () => (this.imgTipBetterBj.visible = false));
  }

  #offerPurchases(): void {
    this.btnRecharge.visible = !GlobalFlags.wxiosHide;
    if (GlobalFlags.wxiosHide) {
      for (const promise of [this.btnWait, this.btnLingshou, this.btnJuexue]) promise.removeSelf();
      return;
    }
    for (const control of [this.btnRecharge, this.txt_stone]) {
      control.on('click', this, () => openById(FunctionConst.FUNCTION_RECHARGE));
    }
  }

  /** A guide that leads through this button may want another page of the window. */
  #openTalents(): void {
    const [id = FunctionUIConst.UI_TALENT, ...params] = GuideManager.getInstance().windowBehind(this.btn_tianfu);
    openById(id, params.length ? params : undefined);
  }

  #dig(): void {
    DispatchManager.dispatchEventN(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    DispatchManager.dispatchEventN(ModuleCommand.DIG_STONE, true);
  }

  #setUpAuto(): void {
    DispatchManager.dispatchEventN(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    openById(FunctionUIConst.UI_STONE_AUTO, [this]);
  }
}
