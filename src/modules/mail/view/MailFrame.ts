import { FunctionUIConst } from '#tables/FunctionUIConst';
import { TabFrame } from '#ui/frames/TabFrame';

/** The frame of the mailbox. Both of its tabs have the same title. */
export class MailFrame extends TabFrame {
  constructor() {
    super('mail', FunctionUIConst.UI_EMAIL);
  }

  protected override getTitleSkin(): string {
    return 'mail/img_title.png';
  }
}
