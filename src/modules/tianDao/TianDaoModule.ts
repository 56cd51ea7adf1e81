import { Connection } from '#core/net/Connection';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { BaseModule } from '#modules/base/BaseModule';
import type { TiandaoGanwuMain_C, TiandaoLockAttr_C, TiandaoMain_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { TianDaoData } from './TianDaoData';
import { TianDaoPanel } from './view/TianDaoPanel';

/** The heavenly dao: random attributes in three rings, apart for each body. */
export class TianDaoModule extends BaseModule<TianDaoPanel> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/tianDao.json', 'proto/Tiandao.proto'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_TIAN_DAO, FunctionUIConst.UI_TIAN_DAO);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TianDaoPanel(this);
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.TiandaoMain_C, this.onTiandaoMain_C);
    this.addSocketListener(Cmd.TiandaoGanwuMain_C, this.onTiandaoGanwuMain_C);
    this.addSocketListener(Cmd.TiandaoLockAttr_C, this.onTiandaoLockAttr_C);
    this.addMessageListener(ModuleCommand.CONTENTS_OLD, this.askAgain);
  }

  override openWindow(id: number): void {
    if (id !== FunctionUIConst.UI_TIAN_DAO) return;
    if (FuncOpenManager.getInstance().checkAndShowTips(FunctionConst.FUNCTION_TIAN_DAO)) this.show();
  }

  get isComprehending(): boolean {
    return Connection.getInstance().isWaitingOn(Cmd.TiandaoGanwu_S);
  }

  onTiandaoMain_S(fsId = 0): void {
    this.askFor({ fsId }, Cmd.TiandaoMain_S);
  }

  /** Each reply leaves a page, so a second request waits for it. */
  leavePage(fsId: number): void {
    this.sendOnce({ fsId }, Cmd.TiandaoMain_S, Cmd.TiandaoMain_C);
  }

  onTiandaoGanwuMain_S(type: number, subType: number, fsId = 0): void {
    this.askFor({ type, subType, fsId }, Cmd.TiandaoGanwuMain_S);
  }

  onTiandaoLockAttr_S(type: number, subType: number, index: number, fsId = 0, action = 0): void {
    this.sendSocketMessage({ type, subType, index, fsId, action }, Cmd.TiandaoLockAttr_S);
  }

  /** A second request would discard new attributes before the intercept has seen them. */
  onTiandaoGanwu_S(type: number, subType: number, action: number, fsId = 0): void {
    this.sendOnce({ type, subType, action, fsId }, Cmd.TiandaoGanwu_S, Cmd.TiandaoGanwuMain_C);
  }

  /** New attributes whose reply was lost with the link must be seen before the next comprehension discards them. */
  private askAgain(): void {
    const { fsId } = TianDaoData.getInstance();
    const { ganWuPanel, pBox } = this.moduleUI!;
    const sub = ganWuPanel?.onStage ? ganWuPanel.sub : undefined;
    if (sub) this.onTiandaoGanwuMain_S(sub.type, sub.subType, fsId);
    else if (!pBox.visible) this.onTiandaoMain_S(fsId);
  }

  private onTiandaoMain_C(state: TiandaoMain_C): void {
    TianDaoData.getInstance().makeMsgData(state);
    this.moduleUI!.showInfo();
  }

  private onTiandaoGanwuMain_C(state: TiandaoGanwuMain_C): void {
    const { msg } = TianDaoData.getInstance();
    if (msg) Object.assign(msg, { gnum: state.gnum, subtypeNum: state.subtypeNum });
    this.moduleUI!.showGanWuPanel(state);
  }

  private onTiandaoLockAttr_C(reply: TiandaoLockAttr_C): void {
    this.moduleUI!.ganWuPanel?.onLockBack(reply);
  }
}
