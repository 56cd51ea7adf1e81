import { GameData } from '#data/GameData';
import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { timers } from '#engine';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import {
  MissionStatus,
  type ZdfsChoose_C,
  type ZdfsFly_C,
  type ZdfsIcon_C,
  type ZdfsMain_C,
  type ZdfsPut_C,
  type ZdfsRoleVO,
} from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import { ZdfsMainPanel } from './view/ZdfsMainPanel';

const LOOK_AGAIN_MS = 50;

/** The ascension, the choice of a path, and which of its three bodies the role acts with. */
export class ZdfsModule extends BaseModule<ZdfsMainPanel> {
  /** A window of another feature has asked for the state. */
  #isAwaited = false;

  /** Other windows ask for the state too, and the choice is made when this one has closed. */
  protected override initListeners(): void {
    this.addSocketListener(Cmd.ZdfsMain_C, this.onZdfsMain_C);
    this.addSocketListener(Cmd.ZdfsIcon_C, this.onZdfsIcon_C);
    this.addSocketListener(Cmd.ZdfsChoose_C, this.onZdfsChoose_C);
    this.addSocketListener(Cmd.ZdfsPut_C, this.onZdfsPut_C);
    this.addSocketListener(Cmd.ZdfsFly_C, this.onZdfsFly_C);
    this.addMessageListener(ModuleCommand.ZDFS_LUN_HUI, this.#beginRebirth);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.#askAgain);
    this.addMessageListener(ModuleCommand.LOGIN_SUCCESS, this.#forget);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/zdfs.json'];
    // The page of the choice outlasts the window.
    this.disposeOnClose = false;
    this.addOpenWindowIds(FunctionConst.FUNCTION_ZDFS, FunctionUIConst.UI_ZDFS);
  }

  override openWindow(id: number): void {
    if (id !== FunctionUIConst.UI_ZDFS) return;
    if (FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_ZDFS)) this.show();
  }

  protected override onActive(): void {
    this.moduleUI ??= new ZdfsMainPanel(this);
  }

  protected override onOpen(): void {
    this.keepFresh(this.onZdfsMain_S);
  }

  /** For the windows of others: once the state has come, it is kept until the next login. */
  askUnlessKnown(): void {
    this.#isAwaited = !ZdfsConfig.getInstance().msg;
    this.#askAgain();
  }

  onZdfsMain_S(): void {
    this.askFor({}, Cmd.ZdfsMain_S);
  }

  onZdfsChoose_S(zdType: number): void {
    this.sendOnce({ zdType }, Cmd.ZdfsChoose_S, Cmd.ZdfsChoose_C);
  }

  onZdfsPut_S(type: number): void {
    this.sendOnce({ type }, Cmd.ZdfsPut_S, Cmd.ZdfsPut_C);
  }

  onZdfsFly_S(missionId: number): void {
    this.sendOnce({ missionId }, Cmd.ZdfsFly_S, Cmd.ZdfsFly_C);
  }

  private onZdfsMain_C(state: ZdfsMain_C): void {
    ZdfsConfig.getInstance().msg = state;
    this.#isAwaited = false;
    if (this.isPop) this.moduleUI?.showInfo(state);
  }

  #askAgain(): void {
    if (this.#isAwaited) this.onZdfsMain_S();
  }

  /** The role may have changed its body without hearing of it. */
  #forget(): void {
    ZdfsConfig.getInstance().msg = undefined;
  }

  /** It may come before the main screen is there. Of several that wait, the last one counts. */
  private onZdfsIcon_C(push: ZdfsIcon_C): void {
    timers.once(1, this, this.delayShow, [push]);
  }

  private delayShow(push: ZdfsIcon_C): void {
    if (MainUIModule.getInstance().moduleUI) this.dispatch(ModuleCommand.SHOW_ZDFS_ENTER, [push.type, push.zdType]);
    else timers.once(LOOK_AGAIN_MS, this, this.delayShow, [push]);
  }

  private onZdfsChoose_C({ zdType }: ZdfsChoose_C): void {
    const { msg } = ZdfsConfig.getInstance();
    GameData.roleVO.zdType = zdType;
    if (!msg) return;
    msg.zdType = zdType;
    this.moduleUI?.showZdBack(zdType);
    this.onZdfsIcon_C({ type: msg.type, zdType });
  }

  private onZdfsPut_C({ type, roleVO: body }: ZdfsPut_C): void {
    const { msg } = ZdfsConfig.getInstance();
    GameData.roleVO.fsId = type;
    if (body) this.#takeCompanions(body);
    this.dispatch(ModuleCommand.UPDATE_ROLE_EQUIP_DATA);
    if (body) this.#tellOfCompanions(body);
    // Each body has arts and the like of its own, and such a window may lie below this one.
    this.dispatch(ModuleCommand.CONTENTS_OLD);
    if (!msg) return;
    msg.type = type;
    this.moduleUI?.onPutBack();
  }

  private onZdfsFly_C({ missionId }: ZdfsFly_C): void {
    for (const mission of ZdfsConfig.getInstance().msg?.mvos ?? []) {
      if (mission.missionId === missionId) mission.status = MissionStatus.DELIVERY;
    }
    this.moduleUI?.taskPanel?.showFlyEff(missionId);
  }

  #takeCompanions({ horseTid, petVO, lingZhenLv, logo }: ZdfsRoleVO): void {
    const horseId = logo?.horseId ?? 0;
    Object.assign(GameData.roleVO, { horseTid, lingZhenLv, horseId });
    GameData.battlePet = petVO;
    GameData.myHorseID = horseId;
  }

  #tellOfCompanions({ horse }: ZdfsRoleVO): void {
    const { fsId, zdType } = GameData.roleVO;
    this.dispatch(ModuleCommand.FIGHT_PET_REFRESH);
    this.dispatch(ModuleCommand.PET_CHANGE);
    this.dispatch(ModuleCommand.LINGZHEN_LEVE_CHANGE);
    this.dispatch(ModuleCommand.SHOW_ZDFS_ENTER, [fsId, zdType]);
    this.dispatch(ModuleCommand.SHOW_HORSE_ENTER, [horse]);
  }

  /** Until the state is known, a rebirth would pass for the first choice, and be paid for without a question. */
  #beginRebirth(): void {
    if (!ZdfsConfig.getInstance().msg) return;
    this.close();
    this.moduleUI?.openChoosePanel();
  }
}
