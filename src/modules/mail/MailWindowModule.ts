import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from '../base/BaseModule';
import type { TabLabelVO } from '../base/TabLabelVO';
import { MailModule } from './MailModule';
import { MailType } from './mailRules';
import { MailFrame } from './view/MailFrame';

/** The window of the mailbox, with a tab for each type of mail. */
export class MailWindowModule extends BaseModule<MailFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/mail.json'];
    const module = MailModule.getInstance();
    const funcId = FunctionConst.FUNCTION_EMAIL;
    this.tabLabelDatas = [
      { uiId: FunctionUIConst.UI_EMAIL, funcId, index: 1, label: '系统', labelSkin: 'mail/tab1.png', module },
      { uiId: FunctionUIConst.UI_EMAIL_DAILY, funcId, index: 2, label: '日常', labelSkin: 'mail/tab2.png', module },
    ];
  }

  protected override onActive(): void {
    this.moduleUI ??= new MailFrame();
  }

  protected override onChangeUI({ uiId }: TabLabelVO): void {
    MailModule.getInstance().showInfo(uiId === FunctionUIConst.UI_EMAIL ? MailType.SYSTEM : MailType.DAILY);
  }
}
