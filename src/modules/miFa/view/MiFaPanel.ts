import { catalogText } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { MiFaConfig } from '#data/skills/MiFaConfig';
import { timers } from '#engine';
import { ZdfsModule } from '#modules/zdfs/ZdfsModule';
import type { HandbookVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { MiFaModule } from '../MiFaModule';
import { ART_TYPES, type ArtEntry, entriesOfType, getWearVO, isReadyToGrow, openArt, ownedOfType } from '../miFaRules';
import { MiFaChangePanel } from './MiFaChangePanel';
import { MiFaDetailPanel } from './MiFaDetailPanel';
import { MiFaEditPanel } from './MiFaEditPanel';
import { MiFaTuiYan } from './MiFaTuiYan';
import { MiFaTuJian } from './MiFaTuJian';
import { MiFaTypeItem } from './MiFaTypeItem';
import { MiFaTypeSubItem } from './MiFaTypeSubItem';
import { MiFaPanelUI } from './ui/MiFaPanelUI';

const HELP = 7021101;
const SLOT_PLACES = [16, 156, 299, 441];
const PATH_CHECK_MS = 200;

/** The worn arts above all arts of one type. It makes the other windows of the arts when they are first needed. */
export class MiFaPanel extends MiFaPanelUI {
  readonly slots = ART_TYPES.map(type => this.slotBox.addChild(new MiFaTypeItem(type)));
  detailPanel?: BaseTitleFrame<MiFaDetailPanel>;
  tuiYanPanel?: MiFaTuiYan;
  tuJianPanel?: BaseTitleFrame<MiFaTuJian>;
  #changePanel?: MiFaChangePanel;
  #editPanel?: MiFaEditPanel;

  constructor(private readonly module: MiFaModule) {
    super();
    for (const [index, slot] of this.slots.entries()) {
      slot.x = SLOT_PLACES[index]!;
      slot.on('click', this, this.#selectTab, [index]);
    }
    this._list.cell = MiFaTypeSubItem;
    this._list.onButton(cell => cell.infoBox, openArt);
    this.btn_tab.selectHandler = () => {
      this.#showPage();
      this._list.scrollTo(0);
    };
    this.btn_get.clickHandler = () => this.openDraw();
    this.btn_tuJian.clickHandler = () => this.openHandbook();
    this.btn_change.clickHandler = () => bringUp((this.#changePanel ??= new MiFaChangePanel(module)));
    this.btn_edit.clickHandler = () => bringUp((this.#editPanel ??= new MiFaEditPanel(module)));
    this.btn_fs.clickHandler = () => openById(FunctionUIConst.UI_ZDFS);
    this.tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '武技');
    RedPointUtil.regUI(RedID.v1200021, this.btn_tuJian);
    RedPointUtil.regUI(RedID.v1200022, this.btn_get);
    GuideID.regiestUI(GuideID.ID51, this.btn_get);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** Draws the snapshot again. */
  showInfo(): void {
    if (this.btn_tab.selectedIndex < 0) this.btn_tab.selectedIndex = 0;
    else this.#showPage();
    this.#checkRed();
    if (this.#changePanel?.onStage) this.#changePanel.showInfo();
    if (this.#editPanel?.onStage) this.#editPanel.showInfo();
  }

  openDraw(): void {
    this.tuiYanPanel ??= new MiFaTuiYan(this.module);
    // It may lie below the detail of a drawn art, which leads here. Then it comes up anew.
    this.tuiYanPanel.clear();
    this.module.onArcaneDrawMain_S();
  }

  openHandbook(): void {
    this.tuJianPanel ??= new BaseTitleFrame({
      titleSkin: 'miFa/img_title6.png',
      windowId: FunctionUIConst.UI_MI_FA_TU_JIAN,
      panelView: new MiFaTuJian(this.module),
    });
    this.module.onArcaneHandbook_S();
  }

  showTuJianBack(handbooks: readonly HandbookVO[]): void {
    if (this.tuJianPanel) bringUp(this.tuJianPanel).panelView.showInfo(handbooks);
  }

  #begin(): void {
    DispatchManager.addEventListener(ModuleCommand.MI_FA_ITEM_CLICK_EVENT, this.#openDetail, this);
    ZdfsModule.getInstance().askUnlessKnown();
    this.#showPathButton();
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.MI_FA_ITEM_CLICK_EVENT, this.#openDetail, this);
    timers.clear(this);
    this.btn_tab.intSelectIndex = -1;
  }

  #showPathButton(): void {
    const { msg } = ZdfsConfig.getInstance();
    this.btn_fs.visible = !!msg && msg.zdType > 0;
    if (!msg) timers.once(PATH_CHECK_MS, this, this.#showPathButton);
  }

  #selectTab(index: number): void {
    this.btn_tab.selectedIndex = index;
  }

  #showPage(): void {
    for (const slot of this.slots) slot.dataSource = getWearVO(slot.type);
    if (MiFaConfig.getInstance().msg) this._list.array = entriesOfType(this.btn_tab.selectedIndex + 1);
  }

  #checkRed(): void {
    for (const [index, mark] of [this.xin0, this.xin1, this.xin2, this.xin3].entries()) {
      const owned = ownedOfType(index + 1);
      mark.visible = owned.some(({ isNew }) => isNew);
      RedPointUtil.showRedOn(this.btn_tab.items[index]!, owned.some(isReadyToGrow));
    }
  }

  /** The record of a drawn cell may be older than the snapshot's. */
  #openDetail({ msgVO, pzVO }: ArtEntry): void {
    if (!pzVO) return;
    const art = MiFaConfig.getInstance().getMsgVO(pzVO.id) ?? msgVO;
    this.detailPanel ??= new BaseTitleFrame({
      titleSkin: 'miFa/img_title2.png',
      panelView: new MiFaDetailPanel(this.module),
    });
    // One that is open may lie below the draw.
    LayerManager.subPanel.addChild(this.detailPanel).panelView.showInfo(art, pzVO);
    this.module.onArcaneGetSkillDesc_S(pzVO.id);
    if (art?.isNew !== 1) return;
    this.module.onArcaneNew_S(art.id);
    art.isNew = 0;
    this.showInfo();
  }
}
