import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame round the three bodies. All its tabs have the same title. */
export class ZdfsFrame extends TabFrame {
  constructor() {
    super('zdfs', FunctionUIConst.UI_ZDFS);
  }

  protected override getTitleSkin(): string {
    return 'zdfs/img_swhs.png';
  }
}
