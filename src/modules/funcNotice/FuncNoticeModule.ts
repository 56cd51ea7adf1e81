import { BaseModule } from '#modules/base/BaseModule';
import { showRewards } from '#modules/common/showRewards';
import type { XianZongGet_C, XianZongMain_C, XianZongVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import { RewardState } from '#ui/rewards/RewardState';
import { FuncNoticePanel } from './view/FuncNoticePanel';

/** The functions that are still to come, each with a reward for the day on which it opens. */
export class FuncNoticeModule extends BaseModule<BaseTitleFrame<FuncNoticePanel>> {
  #previews: readonly XianZongVO[] = [];

  protected override initListeners(): void {
    this.addSocketListener(Cmd.XianZongGet_C, this.onXianZongGet_C);
  }

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['proto/XianZong.proto', 'res/ui/funcNotice.json'];
    this.addOpenWindowIds(FunctionConst.FUNCTION_NOTICE, FunctionUIConst.UI_NOTICE);
  }

  protected override onActive(): void {
    this.moduleUI ??= new BaseTitleFrame({
      titleSkin: 'funcNotice/img_title.png',
      windowId: FunctionUIConst.UI_NOTICE,
      panelView: new FuncNoticePanel(this),
    });
  }

  protected override onOpen(): void {
    this.addSocketListener(Cmd.XianZongMain_C, this.onXianZongMain_C);
    this.keepFresh(this.onXianZongMain_S);
    this.addMessageListener(ModuleCommand.ROLE_LEVEL_CHANGE, this.onXianZongMain_S);
    this.addMessageListener(ModuleCommand.FUNCTION_OPEN, this.onXianZongMain_S);
  }

  onXianZongMain_S(): void {
    this.askFor({}, Cmd.XianZongMain_S);
  }

  onXianZongGet_S(id: number): void {
    this.sendOnceEach({ id }, Cmd.XianZongGet_S, Cmd.XianZongGet_C);
  }

  private onXianZongMain_C({ XianZong }: XianZongMain_C): void {
    this.#previews = XianZong;
    this.moduleUI?.panelView.showInfo(this.#previews);
  }

  private onXianZongGet_C({ id, reward }: XianZongGet_C): void {
    showRewards(reward);
    for (const preview of this.#previews) if (id.includes(preview.id)) preview.state = RewardState.CLAIMED;
    this.moduleUI?.panelView.showInfo(this.#previews);
  }
}
