import { ZdfsConfig } from '#data/growth/ZdfsConfig';
import { Cmd } from '#tables/Cmd';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { ZdfsFrame } from './view/ZdfsFrame';
import { ZdfsShenPanel } from './view/ZdfsShenPanel';
import { ZdfsModule } from './ZdfsModule';

/** By the number of the body. */
const BODIES = [
  { uiId: FunctionUIConst.UI_ZDFS_YUAN, index: 1, label: '元神', labelSkin: 'zdfs/tab1.png' },
  { uiId: FunctionUIConst.UI_ZDFS_YANG, index: 2, label: '阳神', labelSkin: 'zdfs/tab2.png' },
  { uiId: FunctionUIConst.UI_ZDFS_YING, index: 2, label: '阴神', labelSkin: 'zdfs/tab3.png' },
];

/** The window of a role that has chosen its path, with a tab for each of its bodies. */
export class ZdfsShenModule extends BaseModule<ZdfsFrame> {
  shenPanel: ZdfsShenPanel | undefined;

  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/zdfs.json', 'res/ui/checkInfo.json'];
    this.tabLabelDatas = BODIES.map(tab => ({ ...tab, funcId: FunctionConst.FUNCTION_ZDFS }));
  }

  protected override onActive(): void {
    this.shenPanel ??= new ZdfsShenPanel(ZdfsModule.getInstance());
    this.moduleUI ??= new ZdfsFrame();
  }

  protected override onOpen(): void {
    const { msg } = ZdfsConfig.getInstance();
    this.moduleUI!.btnTab.selectedIndex = msg?.type ?? 0;
    if (msg) return;
    // Opened by a tab's id before anybody has asked for the bodies.
    this.addSocketListener(Cmd.ZdfsMain_C, this.onZdfsMain_C);
    ZdfsModule.getInstance().askUnlessKnown();
  }

  private onZdfsMain_C(): void {
    this.shenPanel!.showInfo(this.moduleUI!.btnTab.selectedIndex);
  }

  protected override onClose(): void {
    ZdfsModule.getInstance().close();
  }

  protected override onChangeUI(tab: TabLabelVO): void {
    if (this.shenPanel) this.moduleUI?.boxUI.addChild(this.shenPanel).showInfo(this.tabLabelDatas!.indexOf(tab));
    else this.show();
  }
}
