import { catalogText, notice1 } from '#core/globals';
import { TimerManager } from '#core/schedule/TimerManager';
import { GameData } from '#data/GameData';
import type { BaojiaAttribute_C, BaojiaExp_C, BaojiaMain_C, BaojiaWx_C, BaojiaWxOdds_C, BaojiaWxVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { ReportManager } from '../report/ReportManager';
import { BaoJiaConfig } from './BaoJiaConfig';
import { ForgeCycle } from './ForgeCycle';
import { BaoJiaAutoSetPanel } from './view/BaoJiaAutoSetPanel';
import { BaoJiaComprehendPanel } from './view/BaoJiaComprehendPanel';
import { BaoJiaWindow } from './view/BaoJiaWindow';

const IDS = [FunctionConst.FUNCTION_BAO_JIA, FunctionUIConst.UI_BAO_JIA];
const AUTO_LOCKED = 7020602;
const FROM_BAG_MS = 100;

/** The treasure armours and the level of the hammer. Forging their pieces is the business of `ForgeCycle`. */
export class BaoJiaModule extends BaseModule<BaoJiaWindow> {
  readonly forge = new ForgeCycle(this);
  #comprehension: TabFrame2<BaoJiaComprehendPanel> | undefined;
  #autoSet: TabFrame2<BaoJiaAutoSetPanel> | undefined;

  /** Forging goes on while the window is closed. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.BaojiaExp_C, this.onBaojiaExp_C);
    this.addSocketListener(Cmd.BaojiaAttribute_C, this.onBaojiaAttribute_C);
    this.addMessageListener(ModuleCommand.GET_BAO_JIA_EQUIP, this.onBoxUsed);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/baoJia.json'];
    this.addOpenWindowIds(...IDS);
    this.addCloseWindowIds(...IDS);
  }

  protected override onActive(): void {
    this.moduleUI ??= new BaoJiaWindow(this);
  }

  protected override onOpen(): void {
    const panel = this.moduleUI!.panelView;
    this.addSocketListener(Cmd.BaojiaMain_C, this.onBaojiaMain_C);
    this.addSocketListener(Cmd.BaojiaWx_C, this.onBaojiaWx_C);
    this.addSocketListener(Cmd.BaojiaWxOdds_C, this.onBaojiaWxOdds_C);
    this.addSocketListener(Cmd.BaojiaUnlock_C, panel.onBaojiaUnlock_C, panel);
    this.addSocketListener(Cmd.BaojiaEquip_C, panel.onChuanBack, panel);
    this.addMessageListener(ModuleCommand.PRIVILEGE_LEVEL_CHANGE, () => this.#autoSet?.panelView.showCard());
    this.keepFresh(this.onBaojiaMain_S);
  }

  protected override onClose(): void {
    this.forge.windowClosed();
    this.#comprehension?.removeSelf();
    this.#autoSet?.removeSelf();
  }

  onBaojiaMain_S(): void {
    this.askFor({}, Cmd.BaojiaMain_S);
  }

  openCanwu(): void {
    this.#comprehension ??= new TabFrame2({
      titleSkin: 'baoJia/img_title2.png',
      panelView: new BaoJiaComprehendPanel(this),
    });
    LayerManager.subPanel.addChild(this.#comprehension);
    this.#comprehension.panelView.dataSource = BaoJiaConfig.getInstance().msg;
  }

  openAutoSet(): void {
    const { godPrivilege, level } = GameData.roleVO;
    const needed = BaoJiaConfig.getInstance().baseObj.autoRefineCond;
    if (!godPrivilege && level < needed) {
      notice1(GlobalFlags.wxiosHide ? `角色${needed}级解锁` : catalogText(AUTO_LOCKED, needed));
      return;
    }
    this.forge.endAuto();
    this.#autoSet ??= new TabFrame2({ titleSkin: 'baoJia/img_auto.png', panelView: new BaoJiaAutoSetPanel(this) });
    LayerManager.subPanel.addChild(this.#autoSet);
  }

  /** The player has made his settings. */
  onStartAutoActive(): void {
    this.#autoSet?.removeSelf();
    this.forge.onStartAutoActive();
  }

  private onBaojiaMain_C(reply: BaojiaMain_C): void {
    this.moduleUI!.panelView.showInfo(reply);
  }

  private onBaojiaExp_C(reply: BaojiaExp_C): void {
    this.moduleUI?.panelView.refreshJd(reply);
  }

  private onBaojiaAttribute_C(reply: BaojiaAttribute_C): void {
    this.moduleUI?.panelView.onBaojiaUnlock_C(reply, true);
  }

  private onBaojiaWx_C({ wx, wxList }: BaojiaWx_C): void {
    const { msg } = BaoJiaConfig.getInstance();
    if (!msg) return;
    msg.wx = wx;
    this.#keepChances(wxList, 'per');
    if (this.#comprehension?.onStage) {
      this.#comprehension.panelView.dataSource = msg;
      this.#comprehension.panelView.showEff();
    }
    const unlocked = msg.vo.filter(({ isUnLock }) => isUnLock);
    ReportManager.event('baojia_levelup', { baojia_level: wx, baojia_number: unlocked.length });
  }

  private onBaojiaWxOdds_C({ wxList }: BaojiaWxOdds_C): void {
    if (!this.#comprehension?.onStage) return;
    this.#keepChances(wxList, 'nextPer');
    this.#comprehension.panelView.previewOdds();
  }

  /** What a box from the bag holds is looked at in the window. */
  private onBoxUsed(): void {
    this.forge.stopAuto();
    this.forge.endAuto();
    TimerManager.setTimeout(this.#showBoxed, this, FROM_BAG_MS);
  }

  #showBoxed(): void {
    if (this.isPop) this.moduleUI!.panelView.offerPieces();
    else this.show();
  }

  #keepChances(told: readonly BaojiaWxVO[], field: 'per' | 'nextPer'): void {
    BaoJiaConfig.getInstance().msg?.wxList.forEach((kept, index) => {
      if (told[index]) kept[field] = told[index].per;
    });
  }
}
