import { notice1 } from '#core/globals';
import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { BenYuanClean_C, BenYuanMain_C, BenYuanMainVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { TianDaoBattleConfig } from './TianDaoBattleConfig';
import { TianDaoBattleView } from './view/TianDaoBattleView';
import { TianDaoBattleCleanUI } from './view/ui/TianDaoBattleUI';

/** The origin trials: five ladders of fights, and a sweep each day. */
export class TianDaoBattleModule extends BaseModule<TianDaoBattleView> {
  mainMesg: BenYuanMain_C | undefined;
  /** The trial that a sweep is paid by. */
  highestLayerVO: BenYuanMainVO | undefined;
  clearWin?: TianDaoBattleCleanUI;

  protected override initListeners(): void {
    this.addSocketListener(Cmd.BenYuanMain_C, this.onBenYuanMain_C);
    this.addSocketListener(Cmd.BenYuanClean_C, this.onBenYuanClean_C);
  }

  protected override onInit(): void {
    const ids = [FunctionUIConst.UI_BEN_YUAN, FunctionConst.FUNCTION_BEN_YUAN];
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/TianDaoBattle.json', 'proto/BenYuan.proto'];
    this.addOpenWindowIds(...ids);
    this.addCloseWindowIds(...ids);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TianDaoBattleView();
    this.moduleUI.btnSuzhan.clickHandler = () => this.#offerSweep();
  }

  protected override onOpen(): void {
    this.keepFresh(this.onBenYuanMain_S);
  }

  protected override onClose(): void {
    this.clearWin?.removeSelf();
  }

  private onBenYuanMain_S(): void {
    this.askFor({}, Cmd.BenYuanMain_S);
  }

  private onBenYuanMain_C(progress: BenYuanMain_C): void {
    const config = TianDaoBattleConfig.getInstance();
    this.mainMesg = progress;
    for (const trial of progress.benYuan) config.guanka.set(trial.id, trial);
    this.highestLayerVO = config.furthestOf(progress.benYuan);
    if (this.isPop) this.moduleUI!.setDataSource(progress);
  }

  private onBenYuanClean_C({ cleanNum, rewardList }: BenYuanClean_C): void {
    if (this.mainMesg) this.mainMesg.num = cleanNum;
    this.moduleUI?.onCleanNum(cleanNum);
    showRewards(rewardList);
  }

  #offerSweep(): void {
    if (!this.highestLayerVO) notice1('请先击败任意本源boss');
    else if (this.mainMesg!.num <= 0) notice1('今日可扫荡次数不足');
    else this.#askToSweep(this.highestLayerVO);
  }

  #askToSweep({ id, barrierId }: BenYuanMainVO): void {
    const dialog = (this.clearWin ??= new TianDaoBattleCleanUI());
    dialog.lbl1.text = `将扫荡所有试炼中最高通关层数的试炼\n当前最高通关层数试炼：${TianDaoBattleConfig.benyuanName[id] ?? ''}`;
    dialog.itembox.dataSource = TianDaoBattleConfig.getInstance().getBattleMode(id, barrierId)?.cleanReward;
    dialog.btnSubmit.clickHandler = () => this.sendOnce({}, Cmd.BenYuanClean_S, Cmd.BenYuanClean_C);
    LayerManager.subPanel.addChild(dialog);
  }
}
