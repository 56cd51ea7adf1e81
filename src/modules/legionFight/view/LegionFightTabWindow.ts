import type { DisplayNode } from '#engine';
import { FunctionConst } from '#tables/FunctionConst';
import { TabFrame } from '#ui/frames/TabFrame';
import { LayerManager } from '#ui/layers/LayerManager';
import type { WarTab } from './warTabs';

/** A side window of the war: two tabs that fill one panel, each with what the server says of its `Side`. */
export class LegionFightTabWindow<Panel extends DisplayNode> extends TabFrame {
  constructor(
    private readonly tabs: readonly WarTab[],
    readonly panelView: Panel,
    ask: (side: number) => void,
  ) {
    super('legionFight');
    this.selectChange = ({ index }) => {
      this.boxUI.addChild(panelView);
      ask(index);
    };
  }

  /** It always opens on its first tab. */
  showInfo(): void {
    LayerManager.subPanel.addChild(this).refreshTab(
      this.tabs.map((tab, place) => ({
        ...tab,
        funcId: FunctionConst.FUNCTION_LEGION_FIGHT,
        index: place + 1,
        labelSkin: `legionFight/lb${tab.skin}.png`,
        isOpen: true,
        isSelect: place === 0,
      })),
    );
  }

  protected override getTitleSkin(index: number): string {
    return super.getTitleSkin(this.tabs[index - 1]!.title);
  }
}
