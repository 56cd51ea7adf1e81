import { catalogText } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FaBaoConfig, type FaBaoRow, type GongMingGroupVO } from '#data/growth/FaBaoConfig';
import { GuideID } from '#data/progress/GuideID';
import { AttrUtil } from '#data/roles/AttrUtil';
import { registerWhile } from '#modules/guide/registerWhile';
import type { FabaoCall_C, FabaoVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { followBag } from '#ui/items/followBag';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { FaBaoModule } from '../FaBaoModule';
import { freeSummons, heldTokens, raisesSkill } from '../faBaoRules';
import { FaBaoCallPanel } from './FaBaoCallPanel';
import { FaBaoChangePanel } from './FaBaoChangePanel';
import { FaBaoDetailPanel, Page } from './FaBaoDetailPanel';
import { FaBaoEditPanel } from './FaBaoEditPanel';
import { FaBaoGongMingAttrPanel } from './FaBaoGongMingAttrPanel';
import { FaBaoGongMingPanel } from './FaBaoGongMingPanel';
import { FaBaoGXPanel, Reveal } from './FaBaoGXPanel';
import { FaBaoMonsterGrid } from './FaBaoMonsterGrid';
import { FaBaoRoleItem } from './FaBaoRoleItem';
import { FaBaoPanelUI } from './ui/FaBaoPanelUI';

const HELP = 7020503;
const DETAIL_WINDOW = 7020504;

/** The carried treasures, all that there are, and what they add together. It opens the other treasure windows. */
export class FaBaoMainView extends FaBaoPanelUI {
  readonly figures = [1, 2, 3].map(index => this.figureBox.addChild(new FaBaoRoleItem(index)));

  readonly #config = FaBaoConfig.getInstance();
  /** The list has been sorted anew under the detail, whose next page is the first treasure. */
  #changeState = false;
  #detail?: BaseTitleFrame<FaBaoDetailPanel>;
  #resonance?: BaseTitleFrame<FaBaoGongMingPanel>;
  #bonus?: FaBaoGongMingAttrPanel;
  #editor?: FaBaoEditPanel;
  #switch?: FaBaoChangePanel;
  #summon?: FaBaoCallPanel;
  #reveal?: FaBaoGXPanel;

  constructor(private readonly module: FaBaoModule) {
    super();
    this._list.cell = FaBaoMonsterGrid;
    this._list.renderHandler = (cell, index) => registerWhile(!index, GuideID.ID44, cell);
    this._list.selectHandler = () => this.showDetailInfo(this._list.selectedItem?.pzVO);
    this.btn_change.clickHandler = () =>
      LayerManager.subPanel.addChild((this.#switch ??= new FaBaoChangePanel(module)));
    this.btn_edit.clickHandler = () => this.#openEditor();
    this.btn_gm.clickHandler = () => this.openResonance();
    this.btn_call.clickHandler = () => this.openSummon();
    this.tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '神兵说明');
    GuideID.regiestUI(GuideID.ID42, this.btn_call);
    followBag(this, () => this.showInfo(), { currencies: false });
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** Shows the stored state, here and in the windows that are open over it. */
  showInfo(): void {
    const config = this.#config;
    if (!config.msg) return;
    config.onGongMingData();
    const active = config.getZuHeVO();
    if (active) for (const figure of this.figures) figure.showInfo(active.ids[figure.index - 1] ?? 0);
    this.#showTreasures();
    this.refreshAttribute();
    RedPointUtil.showRedOn(this.btn_gm, config.gongMingRed);
    RedPointUtil.showRedOn(this.btn_call, heldTokens() > 0 || freeSummons() > 0);
    if (this.#switch?.onStage) this.#switch.showInfo();
    if (this.#editor?.onStage) this.#editor.showInfo();
    if (this.#resonance?.onStage) this.#resonance.panelView.showInfo();
    if (this.#detail?.onStage) this.#detail.panelView.refresh();
    if (this.#summon?.onStage) this.#summon.refresh();
  }

  refreshAttribute(): void {
    const { attrList, msg } = this.#config;
    this._attrList.show(
      attrList.map(({ attKey: key }) => AttrUtil.getAttributeVO(key, msg?.attrs ?? []) ?? { key, value: '0' }),
    );
  }

  /** A treasure has been composed, or has risen a level. */
  showActiveBack(vo: FabaoVO, isNew: boolean): void {
    this.showInfo();
    this.#changeState = !!this.#detail?.onStage && this.#detail.panelView.lacksShards;
    if (!isNew && !raisesSkill(vo.level)) return;
    this.#reveal ??= new FaBaoGXPanel();
    this.#reveal.showInfo(vo, isNew ? Reveal.GAINED : Reveal.RAISED);
  }

  onCallBack(reply: FabaoCall_C): void {
    this.showInfo();
    if (this.#summon?.onStage) this.#summon.showBack(reply);
  }

  showDetailInfo(pzVO: FaBaoRow | undefined): void {
    if (!pzVO) return;
    this.#detail ??= new BaseTitleFrame({
      titleSkin: 'faBao/img_title3.png',
      windowId: DETAIL_WINDOW,
      panelView: new FaBaoDetailPanel(this.module),
    }).on('leave', this, this.#deselect);
    LayerManager.subPanel.addChild(this.#detail).panelView.showInfo(pzVO);
  }

  openResonance(): void {
    this.#resonance ??= new BaseTitleFrame({
      titleSkin: 'faBao/img_title2.png',
      panelView: new FaBaoGongMingPanel(this.module),
    });
    LayerManager.subPanel.addChild(this.#resonance).panelView.showInfo();
  }

  openSummon(): void {
    this.#summon ??= new FaBaoCallPanel(this.module);
    LayerManager.subPanel.addChild(this.#summon).refresh();
  }

  #openEditor(): void {
    this.#editor ??= new FaBaoEditPanel(this.module);
    LayerManager.subPanel.addChild(this.#editor);
  }

  #showBonus(group: GongMingGroupVO): void {
    this.#bonus ??= new FaBaoGongMingAttrPanel();
    this.#bonus.showInfo(group);
  }

  #showTreasures(): void {
    const treasures = this.#config.onGetFaBaoList();
    this._list.array = treasures;
    this.txt_count.text = `神兵(${treasures.filter(({ vo }) => vo).length}/${treasures.length})`;
  }

  #turnPage(page: number): void {
    const { selectedIndex, array } = this._list;
    if (!array.length) return;
    const next = page === Page.PREVIOUS ? Math.max(selectedIndex, 0) - 1 + array.length : selectedIndex + 1;
    this.#deselect();
    this._list.selectedIndex = this.#changeState ? 0 : next % array.length;
    this.#changeState = false;
  }

  #deselect(): void {
    this._list.intSelectIndex = -1;
  }

  #begin(): void {
    DispatchManager.addEventListener(ModuleCommand.FA_BAO_SHOW_DETAIL, this.showDetailInfo, this);
    DispatchManager.addEventListener(ModuleCommand.FA_BAO_SHOW_EDIT, this.#openEditor, this);
    DispatchManager.addEventListener(ModuleCommand.FA_BAO_SHOW_GM_ADD, this.#showBonus, this);
    DispatchManager.addEventListener(ModuleCommand.FA_BAO_DETAIL_CHANGE_PAGE, this.#turnPage, this);
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.FA_BAO_SHOW_DETAIL, this.showDetailInfo, this);
    DispatchManager.removeEventListener(ModuleCommand.FA_BAO_SHOW_EDIT, this.#openEditor, this);
    DispatchManager.removeEventListener(ModuleCommand.FA_BAO_SHOW_GM_ADD, this.#showBonus, this);
    DispatchManager.removeEventListener(ModuleCommand.FA_BAO_DETAIL_CHANGE_PAGE, this.#turnPage, this);
    this.#switch?.removeSelf();
    this.#deselect();
    this.#changeState = false;
  }
}
