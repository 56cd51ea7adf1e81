import { GuideID } from '#data/progress/GuideID';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame of the companions and the travels. */
export class DaoLvTabFrame extends TabFrame {
  constructor() {
    super('daoLv', FunctionUIConst.UI_DAO_LV);
    this.height = 1139;
    GuideID.regiestUI(GuideID.ID59, this.btnClose);
  }

  protected override getTitleSkin(index: number): string {
    return `daoLv/img_title${index}.png`;
  }
}
