import { Shortfall } from '#data/bag/Shortfall';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { type BodyEntry, ClothConfig, type ClothRow } from '#data/roles/ClothConfig';
import { PetDataManager } from '#data/roles/PetDataManager';
import { registerWhile } from '#modules/guide/registerWhile';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedID } from '#tables/RedID';
import { BodyAnimator } from '#ui/bodies/BodyAnimator';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { ClothModule } from '../ClothModule';
import {
  bodyCostOf,
  bonusOf,
  type Cost,
  canPay,
  DISGUISE,
  isNews,
  isOwned,
  LookKind,
  LookStatus,
  resOf,
  termsOf,
  wornIn,
} from '../clothRules';
import { ClothBodyGrid } from './ClothBodyGrid';
import { showActions, showCost, showOwned, showTabReds } from './pageParts';
import { ClothBodyUI } from './ui/ClothBodyUI';

/** The `showType` of each sub-tab. */
const SHOW_TYPES = [2, DISGUISE, 1];
const DISGUISE_TAB = SHOW_TYPES.indexOf(DISGUISE);

function isUnlocked(disguise: ClothRow): boolean {
  const { funcId } = termsOf(disguise);
  return funcId !== 0 && FuncOpenManager.getInstance().checkFuncOpen(funcId);
}

function isStranger(disguise: ClothRow): boolean {
  const { heroId } = termsOf(disguise);
  return heroId !== 0 && ClothConfig.getInstance().msg?.petIds.includes(heroId) === false;
}

/** The outfits and the heroes' disguises: the player tries them on, activates them and wears one. */
export class ClothBody extends ClothBodyUI {
  readonly #config = ClothConfig.getInstance();
  #chosen: ClothRow | undefined;
  #cost: Cost | undefined;

  constructor(private readonly module: ClothModule) {
    super();
    this._list.cell = ClothBodyGrid;
    this._list.renderHandler = (cell, index) =>
      registerWhile(!index && this.btnTab.selectedIndex === DISGUISE_TAB, GuideID.ID69, cell);
    this._list.follow(({ pzVO }) => pzVO.skinId, { select: all => wornIn(all as BodyEntry[]) });
    this._list.selectHandler = () => this.#showSelected();
    this.btnTab.labelSkin = 'cloth/img_type1.png,cloth/img_type7.png,cloth/img_type2.png';
    this.btnTab.selectHandler = () => this.showInfo();
    this.btn_jh.on('click', this, this.#activate);
    this.btn_hh.on('click', this, this.#wear);
    this.btn_go.on('click', this, this.#goForDisguise);
    this.jcBox.on('click', this, () => module.onClothSoulGetAttr_S(ClothConfig.CLOTH));
    this.on('leave', this, this.#forget);
    GuideID.regiestUI(GuideID.ID68, this.btnTab.items[DISGUISE_TAB]);
  }

  showInfo(): void {
    const { btnTab, _list } = this;
    if (btnTab.selectedIndex < 0) btnTab.intSelectIndex = DISGUISE_TAB;
    const entries = this.#config.onGetBodyInfo(SHOW_TYPES[btnTab.selectedIndex]!);
    _list.array = entries;
    showOwned(this, entries);
    this.#showSelected();
  }

  onRefersh(): void {
    showCost(this, this.#cost);
    RedPointUtil.showRedOn(this.btn_jh, !!this.#cost && canPay(this.#cost));
  }

  checkRed(): void {
    const lit = SHOW_TYPES.map(showType => this.#config.onGetBodyInfo(showType).some(isNews));
    showTabReds(this, lit);
    if (!lit.includes(true) && RedPointUtil.hasRedId(RedID.v900011)) RedPointUtil.removeRedIcon(RedID.v900011);
  }

  #showSelected(): void {
    const entry = this._list.selectedItem ?? undefined;
    this.#chosen = entry?.pzVO;
    if (entry && isNews(entry)) {
      this.#config.redDic[entry.pzVO.skinId] = true;
      this._list.refreshCell(this._list.selectedIndex);
    }
    this.#showOutfit(entry?.pzVO);
    this.#showState(entry);
    this.onRefersh();
    this.checkRed();
  }

  #showOutfit(row: ClothRow | undefined): void {
    const isDisguise = row?.showType === DISGUISE;
    const hero = isDisguise ? PetDataManager.getInstance().petDic.get(termsOf(row).heroId) : undefined;
    this.bodySp.setEquipId(BodyAnimator.CLOTH, row ? resOf(row) : 0);
    this.bodySp.startPlay();
    this.box.visible = !!hero;
    if (hero) this.box.show(hero.name, hero.quality);
    this.txt_name.text = row && !isDisguise ? row.name : '';
    this._list1.owner = row?.skinId;
    this._list1.show(row && bonusOf(row.skinId));
    this.txt_desc.text = row && !this._list1.text ? '无属性加成' : '';
  }

  #showState(entry: BodyEntry | undefined): void {
    const disguise = entry?.pzVO.showType === DISGUISE ? entry.pzVO : undefined;
    const isOpen = !!disguise && isUnlocked(disguise);
    const isBarred = !!disguise && !isOwned(entry!) && (!isOpen || isStranger(disguise));
    this.#cost = entry && !isBarred ? bodyCostOf(entry.pzVO) : undefined;
    showActions(this, isBarred ? undefined : entry, this.#cost);
    if (disguise) this.btn_use.visible = false;
    this.btn_hh.label = disguise ? '易 容' : '幻 化';
    this.btn_jh.label = disguise ? '激 活' : '激活解锁';
    this.btn_go.visible = this.txt_wjs.visible = isBarred;
    this.txt_wjs.text = isOpen ? '未结识该侠客' : GlobalFlags.wxiosHide ? '' : '首充礼包可解锁易容';
    this.txt_yrz.visible = !!disguise && entry?.status === LookStatus.WORN;
  }

  #activate(): void {
    if (!this.#chosen || !this.#cost) return;
    if (canPay(this.#cost)) this.module.onClothSoulGet_S(LookKind.BODY, this.#chosen.skinId);
    else Shortfall.offer(this.#cost.tempId);
  }

  #wear(): void {
    if (this.#chosen) this.module.onClothSoulAction_S(LookKind.BODY, this.#chosen.skinId);
  }

  /** To the heroes, or to the first recharge that opens the disguises. */
  #goForDisguise(): void {
    const disguise = this.#chosen;
    if (!disguise) return;
    const rule = FuncOpenManager.getInstance().getDataById(termsOf(disguise).funcId);
    this.module.parentModule?.close();
    if (isUnlocked(disguise)) openById(FunctionUIConst.UI_PET);
    else if (rule) openById(FunctionUIConst.UI_RECHARGE_FIRST, [rule.parameter]);
  }

  #forget(): void {
    this.btnTab.intSelectIndex = -1;
    this.#chosen = undefined;
  }
}
