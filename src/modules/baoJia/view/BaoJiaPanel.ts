import { catalogText, notice1 } from '#core/globals';
import { NumberUtil } from '#core/text/NumberUtil';
import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import type { EquipVO } from '#data/items/EquipVO';
import { GuideID } from '#data/progress/GuideID';
import { AttrConfig } from '#data/roles/AttrConfig';
import { AttrUtil } from '#data/roles/AttrUtil';
import { SettingManager } from '#data/SettingManager';
import { Label, timers } from '#engine';
import type { BaojiaEquip_C, BaojiaExp_C, BaojiaMain_C, BaojiaUnlock_C, BaojiaVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { Orbs } from '#ui/effects/Orbs';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { followBag } from '#ui/items/followBag';
import { ItemGrid } from '#ui/items/ItemGrid';
import { MaoXianAttrPanel } from '../../common/view/MaoXianAttrPanel';
import { BaoJiaConfig, SLOTS, WORN } from '../BaoJiaConfig';
import type { BaoJiaModule } from '../BaoJiaModule';
import { flightMs, isQuick } from '../forgeSettings';
import { pageAt } from './ArmourCarousel';
import { BaoJiaPanelUI } from './ui/BaoJiaPanelUI';
import { BaoJiaSuitDescItemUI } from './ui/BaoJiaSuitDescItemUI';

const PIECES_WAIT = 7021801;
const SLOT_KEYS = 10;
const CELL = { type: 2 };
/** Where a piece that is put on starts from. */
const ANVIL = { x: 265, y: 460, scaleX: 0.85, scaleY: 0.85 };
const ORBS = { skin: 'common/5.png', count: 3, from: { x: 302, y: 500 } };
const HAMMER_DOT = { x: 157, y: 75 };
const LEVEL_UP = { x: 307, y: 282 };

const config = () => BaoJiaConfig.getInstance();
const holds = (tempId: number) => BagData.getInstance().getItemTotalNumByTempId(Number(tempId)) > 0;

/** One armour at a time: its price while it is locked, else its pieces, what they give, and the forge. */
export class BaoJiaPanel extends BaoJiaPanelUI {
  /** The id of the armour on show. */
  page = 1;

  /** The window has just been opened, and the player has turned to no armour yet. */
  #isFresh = true;
  readonly #cells = this.gridBox.children.filter(child => child instanceof ItemGrid);
  readonly #suitNames = this.gridBox.children.filter(child => child instanceof Label);
  readonly #orbs = new Orbs(this);
  readonly #tierRows: BaoJiaSuitDescItemUI[] = [];

  constructor(private readonly module: BaoJiaModule) {
    super();
    this.centerItem.visible = false;
    this.needBox.format = String;
    this.btn_cui.on('click', module.forge, module.forge.onStartActive);
    this.btn_auto.clickHandler = () => module.openAutoSet();
    this.btn_up.clickHandler = () => module.openCanwu();
    this.btn_chuan.clickHandler = () => this.#wear();
    this.btn_js.clickHandler = () => this.#unlock();
    this.btn_xiang.clickHandler = () =>
      MaoXianAttrPanel.getInstance().showTotals(this.#armour?.equipAttrs ?? [], '详细属性');
    for (const control of [this.btn_left, this.txt_left]) control.on('click', this, () => this.#turn(-1));
    for (const control of [this.btn_right, this.txt_right]) control.on('click', this, () => this.#turn(1));
    GuideID.regiestUI(GuideID.ID103, this.btn_cui);
    GuideID.regiestUI(GuideID.ID105, this.txt_right);
    followBag(this, () => this.refresh());
    this.on('enter', this, this.showPage).on('leave', this, this.#leave);
  }

  /** Takes all armours. The window opens with the one that is worn. */
  showInfo(message: BaojiaMain_C): void {
    config().msg = message;
    if (this.#isFresh) this.offerPieces();
    else this.showPage();
  }

  /** Offers the pieces that wait. They are compared with the armour on show, but go onto the one that is worn. */
  offerPieces(): void {
    this.#isFresh = false;
    this.page = config().wornArmour?.id ?? 1;
    this.showPage();
    this.module.forge.offerWaiting();
  }

  /** One armour has changed. What forging brings is shown when its effect has arrived. */
  onBaojiaUnlock_C({ vo }: BaojiaUnlock_C, delayed = false): void {
    if (!this.#keep(vo)) return;
    if (delayed) this.#showLater();
    else this.showPage();
  }

  onChuanBack({ vo }: BaojiaEquip_C): void {
    if (!this.#keep(vo)) return;
    for (const armour of config().msg!.vo) if (armour !== vo) armour.state = 0;
    this.showPage();
  }

  /** Level and experience are the same for all armours. */
  refreshJd({ level, exp }: BaojiaExp_C): void {
    const armour = this.#armour;
    if (!armour) return;
    if (level !== armour.level && this.onStage)
      UIEffectManager.addUIEff('res/animation/realmEffUp.json', this, 1, LEVEL_UP);
    let gain = exp - armour.exp;
    for (let passed = armour.level; passed < level; passed++)
      gain += config().baoJiaLevelUp.get(passed)?.stoneUpExp ?? 0;
    this.progresBar.gain = Math.max(gain, 0);
    for (const one of config().msg!.vo) Object.assign(one, { level, exp });
    this.#showLater();
  }

  showPage(): void {
    if (!config().msg) return;
    const armour = this.#armour;
    this.box.show(this.page);
    this.txt_name.text = config().bjNameDic[this.page - 1] ?? '';
    this.showBox.visible = !!armour?.isUnLock;
    this.unLockBox.visible = !this.showBox.visible;
    if (armour?.isUnLock) this.#showArmour(armour);
    this.refresh();
  }

  /** What depends on the bag and the purse. */
  refresh(): void {
    const { refineProp, qualityProp } = config().baseObj;
    this.needBox.visible = this.#price > 0;
    this.needBox.showCost(ClientConst.DIAMOND, this.#price, GameData.roleVO.diamonds);
    this.txt_num.showCost(Number(refineProp), 1);
    if (holds(refineProp)) RedPointUtil.addRedToUI(this.btn_cui, HAMMER_DOT.x, HAMMER_DOT.y);
    else RedPointUtil.removeRedFromUI(this.btn_cui);
    RedPointUtil.showRedOn(this.btn_up, holds(qualityProp));
  }

  /** What the level and the pieces give. */
  refreshAttributes(): void {
    const armour = this.#armour;
    if (!armour) return;
    const totals = config().attrKeyList.map(
      key => AttrUtil.getAttributeVO(key, armour.equipAttrs) ?? { key, value: '0' },
    );
    this.zong.text = this.txt_tip.visible ? '' : '[总·基础]';
    this.zongAttr.text = this.txt_tip.visible ? '' : AttrUtil.getAttrDes2(totals, '+', '\n');
    this.#showBonuses(armour.level);
    this.#showSuits();
  }

  playRefineEff(quality: number, done: () => void): void {
    this.btn_cui.strike(quality, done);
  }

  setAutoEff(on: boolean): void {
    UIEffectManager.getInstance().showCircleTo(this.btn_auto, on);
  }

  /** Pieces have been put on: the first flies from the anvil to its slot. */
  showWorn(pieces: readonly EquipVO[]): void {
    const { centerItem } = this;
    const [first] = pieces;
    const cell = first && this.#cells[first.subType - 1];
    if (!cell) return;
    const done = () => {
      centerItem.visible = false;
      this.showPage();
      UIEffectManager.addUIEff('res/animation/equipFrame.json', this.gridBox, 1, {
        x: cell.x + cell.width / 2,
        y: cell.y + cell.height / 2,
      });
    };
    TweenMin.kill(centerItem);
    centerItem.showItem(first, CELL);
    tweenTo(Object.assign(centerItem, ANVIL), flightMs(), { x: cell.x, y: cell.y, scaleX: 1, scaleY: 1 }, { done });
  }

  /** What is left of decomposed pieces flies to the bar. */
  showDecomposed(): void {
    const { progresBar } = this;
    const arrived = () => {
      progresBar.flyExp();
      if (this.#armour) progresBar.show(this.#armour, true);
    };
    this.#orbs.burst({ ...ORBS, to: progresBar, isQuick: isQuick(), arrived });
  }

  get #armour(): BaojiaVO | undefined {
    return config().getArmour(this.page);
  }

  get #price(): number {
    return config().unLockCostArr[this.page - 1] ?? 0;
  }

  #keep(vo: BaojiaVO | null | undefined): boolean {
    const { msg } = config();
    if (msg && vo) msg.vo = [...msg.vo.filter(({ id }) => id !== vo.id), vo];
    return !!msg && !!vo;
  }

  #showLater(): void {
    if (this.onStage && !timers.has(this, this.showPage)) timers.once(flightMs(), this, this.showPage);
  }

  #showArmour(armour: BaojiaVO): void {
    const isWorn = armour.state === WORN;
    const isHighest = armour.level === config().maxLv;
    config().typeKey = SLOT_KEYS * (armour.id - 1);
    this.upBox.visible = isWorn;
    this.chuanBox.visible = !isWorn;
    this.imgMax.visible = isHighest;
    this.txt_jie.text = isHighest ? '·' : `·Lv${armour.level}`;
    const pieces = SLOTS.map(slot => config().getWorn(slot));
    pieces.forEach((piece, index) => {
      this.#cells[index]!.showItem(piece, CELL);
      this.#suitNames[index]!.text = (piece && config().suitNameDic.get(piece.suit)) ?? '';
    });
    this.txt_tip.visible = !isWorn && !pieces.some(Boolean);
    this.progresBar.show(armour);
    this.refreshAttributes();
  }

  #showBonuses(level: number): void {
    const bonuses = AttrUtil.getAttrVoList(config().baoJiaLevelUp.get(level)?.attUp) ?? [];
    this.baseBox.owner = this.page;
    this.baseBox.text = bonuses
      .map(({ key, value }) => `${AttrConfig.getAttrName(key)}+${NumberUtil.performat(Number(value))}`)
      .join('\n');
  }

  #showSuits(): void {
    const tiers = [...config().suitQualityDic.keys()].flatMap(suit => config().suitDic.get(suit) ?? []);
    this.txt_noSuit.visible = !tiers.length;
    const reached = tiers.filter(tier => config().getTierQuality(tier));
    for (const row of this.#tierRows) row.visible = false;
    reached.forEach((tier, index) => {
      const row = (this.#tierRows[index] ??= this.suitBox.addChild(new BaoJiaSuitDescItemUI()));
      row.visible = true;
      row.zong.text = `[${tier.text}·${tier.num}件套]`;
      row.zongAttr.text = config().getSkilDesc(tier, config().getTierQuality(tier)!);
    });
  }

  /** While the second armour is locked the player may look at it, and no further. */
  #turn(step: 1 | -1): void {
    const goesFurther = step > 0 ? this.page > 1 : this.page === 1;
    if (!config().msg || (goesFurther && !config().getArmour(2)?.isUnLock)) return;
    if (this.box.isMoving || this.btn_cui.isStriking || SettingManager.autoActiveBJ) return;
    // A piece that is on its way would be compared with another armour.
    if (GlobalFlags.baoJiaActiveing || this.module.forge.awaitsReply) return;
    this.module.dispatch(ModuleCommand.CLOSE_BAO_JIA_AUTO);
    this.#isFresh = false;
    this.page = pageAt(this.page, step);
    this.box.turn(step);
    this.showPage();
  }

  #wear(): void {
    const piecesWait = BagData.getInstance().getEquipNumByType(BagData.BAO_JIA_EQUIP) > 0;
    if (piecesWait && config().wornArmour) notice1(catalogText(PIECES_WAIT));
    else this.module.sendOnce({ id: this.page }, Cmd.BaojiaEquip_S, Cmd.BaojiaEquip_C);
  }

  #unlock(): void {
    if (!GameData.roleVO.diamondEnough(this.#price)) this.module.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
    else this.module.sendOnce({ id: this.page }, Cmd.BaojiaUnlock_S, Cmd.BaojiaUnlock_C);
  }

  #leave(): void {
    this.#isFresh = true;
    timers.clear(this, this.showPage);
    TweenMin.kill(this.centerItem);
    this.centerItem.visible = false;
  }
}
