import { FunctionConst } from '#tables/FunctionConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame of the wardrobe. All its tabs have the same title. */
export class ClothTabFrame extends TabFrame {
  constructor() {
    super('cloth', FunctionConst.FUNCTION_CLOTH);
  }

  protected override getTitleSkin(): string {
    return 'cloth/img_title.png';
  }
}
