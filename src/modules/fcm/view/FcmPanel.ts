import { DispatchManager } from '#core/schedule/DispatchManager';
import type { FcmModule } from '../FcmModule';
import { FcmUIUI } from './ui/FcmUIUI';

/** Carries whether the page for the verification is to open. */
export const FCM_CLOSE_EVENT = 'FCM_CLOSE_EVENT';

/** A reminder of how long the player may still play. */
export class FcmPanel extends FcmUIUI {
  readonly mustBeRead = true;

  constructor(module: FcmModule) {
    super();
    this.btn_sure.clickHandler = this.btnClose.clickHandler = () =>
      DispatchManager.dispatchEventN(FCM_CLOSE_EVENT, true);
    this.txtLink.on('link', module, module.onClickLink);
  }
}
