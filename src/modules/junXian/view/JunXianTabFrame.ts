import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame of the military rank. Both of its tabs have the same title. */
export class JunXianTabFrame extends TabFrame {
  constructor() {
    super('junXian', FunctionUIConst.UI_JUN_XIAN_RANK);
  }

  protected override getTitleSkin(): string {
    return 'junXian/title.png';
  }
}
