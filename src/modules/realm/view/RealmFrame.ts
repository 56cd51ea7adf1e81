import { FunctionConst } from '#tables/FunctionConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame round the stage and the talents. */
export class RealmFrame extends TabFrame {
  constructor() {
    super('realm', FunctionConst.FUNCTION_STAGE);
    this.height = 1139;
  }
}
