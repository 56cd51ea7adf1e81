import { FunctionConst } from '#tables/FunctionConst';
import type { FrameTab } from '#ui/frames/FrameTab';
import { TabFrame } from '#ui/frames/TabFrame';

/** A window whose tabs stand for the types of one request, from 1 on. */
export abstract class TypeTabFrame extends TabFrame {
  /** That of the chosen tab. */
  type = 0;

  /** `labels` are the numbers of the tabs' pictures. */
  constructor(
    titleSkin: string,
    private readonly labels: readonly number[],
  ) {
    super();
    this.height = 1136;
    this.imgTitle.skin = titleSkin;
    this.selectChange = ({ index }) => {
      this.type = index;
      this.onChosen();
    };
  }

  open(type = 1): void {
    const tabs = this.labels.map((picture, place): FrameTab => {
      const index = place + 1;
      const ids = { uiId: 0, funcId: FunctionConst.FUNCTION_LUN_DAO };
      return { ...ids, index, labelSkin: `lunDao/lb${picture}.png`, isOpen: true, isSelect: index === type };
    });
    this.refreshTab(tabs);
  }

  protected abstract onChosen(): void;
}
