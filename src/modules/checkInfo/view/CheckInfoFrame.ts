import { FunctionUIConst } from '#tables/FunctionUIConst';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { CheckInfoView } from './CheckInfoView';

/** The window round another player's details. */
export class CheckInfoFrame extends BaseTitleFrame<CheckInfoView> {
  constructor() {
    super({
      titleSkin: 'checkInfo/img_title.png',
      windowId: FunctionUIConst.UI_CHECK_INFO,
      panelView: new CheckInfoView(),
    });
  }
}
