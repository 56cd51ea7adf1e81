/*
 * Holds the rings of a body and swaps them for the page of a type or sub-type. Entering selects
 * the tab of the active body, which requests its state, and showInfo draws the state when it
 * comes. Back from a page asks the module to leave it, and the next state then decides which page
 * follows. The type and sub-type pages are built once and reused.
 */
import { catalogText } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import type { DisplayNode } from '#engine';
import { LegionFightAlert } from '#modules/common/view/LegionFightAlert';
import type { TiandaoGanwuMain_C, TiandaoSubTypeVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { FullScreenAdapter } from '#ui/layers/FullScreenAdapter';
import { TianDaoData } from '../TianDaoData';
import type { TianDaoModule } from '../TianDaoModule';
import { TianDaoDetailPanel } from './TianDaoDetailPanel';
import { TianDaoGanWuPanel } from './TianDaoGanWuPanel';
import { TianDaoUnLockTip } from './TianDaoUnLockTip';
import { turnRings } from './turnRings';
import { TianDaoPanelUI } from './ui/TianDaoPanelUI';

const HELP = 7021301;
/** Of the label below the tab of the active body. */
const TIP_PLACES = [96, 290, 486];
const RED_PLACE = [148, 30] as const;

/**
 * What the frame needs of a page: the two buttons that it connects itself.
 */
type Page = DisplayNode & Pick<TianDaoDetailPanel, 'btn_back' | 'btn_tanHao'>;

/** The three rings of a body. The page of one type, or of one of its sub-types, takes their place. */
export class TianDaoPanel extends TianDaoPanelUI {
  readonly _param = FunctionUIConst.UI_TIAN_DAO;
  detailPanel?: TianDaoDetailPanel;
  ganWuPanel?: TianDaoGanWuPanel;

  readonly #data = TianDaoData.getInstance();
  /**
   * Rings and buttons stand in the same order, and index + 1 is the type in both.
   */
  readonly #rings = [this.quanBox1, this.quanBox2, this.quanBox3];
  readonly #typeButtons = [this.btn_1, this.btn_2, this.btn_3];
  /** The type whose page was shown last. */
  #type = 1;
  /** The player goes back. The next state leads him. */
  #isLeaving = false;
  #unlockTip?: TianDaoUnLockTip;
  #help?: LegionFightAlert;

  constructor(private readonly module: TianDaoModule) {
    super();
    new FullScreenAdapter(this);
    // The rings have the same back and help buttons as the pages and are connected in the same
    // way.
    this.#connect(this);
    this.tab.selectHandler = index => this.#selectBody(index);
    for (const [index, one] of this.#typeButtons.entries()) one.clickHandler = () => this.showPage(index + 1);
    this.on('enter', this, this.#begin).on('leave', this, this.#end);
  }

  /** The state has come anew. */
  showInfo(): void {
    const isRed = RedPointUtil.hasRedId(RedID.v26);
    for (const [index, one] of this.#typeButtons.entries()) {
      const isLocked = !this.#data.ringOf(index + 1)?.unlock;
      this.#rings[index]!.gray = isLocked;
      // Type 1 gets its mark even while its ring is locked or not known yet, just as showPage
      // opens it without asking.
      if (isRed && (index === 0 || !isLocked)) RedPointUtil.addRedToUI(one, ...RED_PLACE);
      else RedPointUtil.removeRedFromUI(one);
    }
    for (const item of this.tab.items) RedPointUtil.showRedOn(item, isRed);
    // Taken from the gray just set on the rings, so this must follow the loop.
    this.lock1.visible = this.quanBox2.gray;
    this.lock2.visible = this.quanBox3.gray;
    this.#follow();
  }

  showPage(type: number): void {
    // Type 1 is exempt, so its page can open before the first state is there. The others show
    // their condition while locked.
    if (type > 1 && !this.#data.ringOf(type)?.unlock) {
      (this.#unlockTip ??= new TianDaoUnLockTip()).showInfo(type);
      return;
    }
    this.#type = type;
    this.detailPanel ??= this.#connect(new TianDaoDetailPanel());
    this.#turnTo(this.detailPanel);
    this.detailPanel.showInfo(type);
  }

  showGanWuPanel(state: TiandaoGanwuMain_C): void {
    // Built at the first state of a sub-type, since few visits need it before.
    this.ganWuPanel ??= this.#connect(new TianDaoGanWuPanel(this.module));
    this.#turnTo(this.ganWuPanel);
    this.ganWuPanel.showInfo(state);
  }

  #begin(): void {
    const { fsId } = GameData.roleVO;
    DispatchManager.addEventListener(ModuleCommand.TIAN_DAO_GAN_WU, this.#askForSubType, this);
    // The page of the last visit may still be attached and is removed before the new body is
    // chosen.
    this.#turnTo(undefined);
    // The selection runs #selectBody, which sets the body and asks for its state.
    this.tab.selectedIndex = fsId;
    this.txt_tip.x = TIP_PLACES[fsId] ?? 0;
  }

  #end(): void {
    DispatchManager.removeEventListener(ModuleCommand.TIAN_DAO_GAN_WU, this.#askForSubType, this);
    // Clears the tab, so that choosing the same body at the next opening counts as a change and
    // asks for its state again. The handler ignores the -1.
    this.tab.intSelectIndex = -1;
    turnRings(this.#rings, false);
  }

  #selectBody(fsId: number): void {
    if (fsId < 0) return;
    this.#type = 1;
    // A way back begun on the former body must not steer the state of the new one.
    this.#isLeaving = false;
    this.#data.fsId = fsId;
    this.module.onTiandaoMain_S(fsId);
  }

  #askForSubType(type: number, { subType }: TiandaoSubTypeVO): void {
    // The page opens with the reply and not here.
    this.module.onTiandaoGanwuMain_S(type, subType, this.#data.fsId);
  }

  /** A new state is the way back from a page, but may also be late for one that has been opened since. */
  #follow(): void {
    const isBack = this.#isLeaving;
    const isOnSubType = !!this.ganWuPanel?.parent;
    // Cleared before any branch, so one press on back is used up by one state.
    this.#isLeaving = false;
    // Without a press on back, a state leaves the sub-type page as it is.
    if (isOnSubType && !isBack) return;
    // A type page stays and is refreshed if its type is open. On the way back, a sub-type page
    // leads to its type, and a type page to the rings.
    const staysOnType = !isBack && this.detailPanel?.parent && this.#data.ringOf(this.#type)?.unlock;
    if (isOnSubType || staysOnType) this.showPage(this.#type);
    else this.#turnTo(undefined);
  }

  /** Without a page the rings show. */
  #turnTo(page: Page | undefined): void {
    // A page that is attached already is left alone, so a refresh does not take it off the stage
    // and put it on again.
    if (!page?.parent) this.pBox.removeChildren();
    if (page && !page.parent) this.pBox.addChild(page);
    this.pBox.visible = !!page;
    this.infoBox.visible = this.q.visible = !page;
    turnRings(this.#rings, !page);
  }

  #goBack(): void {
    // With a page open the window waits for the next state to lead back. On the rings, back closes
    // the window.
    this.#isLeaving = this.pBox.visible;
    if (this.#isLeaving) this.module.leavePage(this.#data.fsId);
    else this.module.close();
  }

  #connect<View extends Page>(page: View): View {
    page.btn_back.clickHandler = () => this.#goBack();
    // The help window is created once and shared by the rings and both pages.
    page.btn_tanHao.clickHandler = () => (this.#help ??= new LegionFightAlert()).showInfo(catalogText(HELP));
    return page;
  }
}
