import { GuideID } from '#data/progress/GuideID';
import { BaseModule, sameParams } from '#modules/base/BaseModule';
import { MiFaModule, OpenType } from '#modules/miFa/MiFaModule';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';

const { UI_MI_FA_BASE, UI_MI_FA_TUI_YAN, UI_MI_FA_TU_JIAN, UI_SPRITE_FRONT } = FunctionUIConst;

/** The windows that open over the arts. */
const ABOVE: Readonly<Record<number, number | undefined>> = {
  [UI_MI_FA_TUI_YAN]: OpenType.DRAW,
  [UI_MI_FA_TU_JIAN]: OpenType.HANDBOOK,
};

/** The window whose one tab holds the secret arts. */
export class SpriteFrontWindowModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/spriteFront.json', 'proto/Lingzhen.proto'];
    this.tabLabelDatas = [
      {
        uiId: UI_MI_FA_BASE,
        funcId: FunctionConst.FUNCTION_MI_FA,
        index: 1,
        labelSkin: 'spriteFront/img_lab1.png',
        guideId: GuideID.ID50,
        redId: RedID.v120002,
        module: MiFaModule.getInstance(),
      },
    ];
    this.addOpenWindowIds(UI_MI_FA_TUI_YAN, UI_MI_FA_TU_JIAN);
  }

  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('spriteFront', UI_SPRITE_FRONT);
  }

  /** Only the same request again closes the window. */
  override openWindow(id: number, params?: unknown): void {
    const above = ABOVE[id];
    const tab = this.tabLabelDatas![0]!;
    const isNews = !!above || (id === tab.uiId && !sameParams(tab.params, params));
    if (this.isPop && isNews) tab.params = params;
    else super.openWindow(above ? tab.uiId : id, params);
    if (above && tab.isOpen) MiFaModule.getInstance().openAbove(above);
  }

  /** The arts stay when what is above them closes. */
  override closeWindow(id = 0): void {
    if (!this.isPop || !ABOVE[id]) super.closeWindow(id);
  }
}
