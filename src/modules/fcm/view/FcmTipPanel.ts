import type { FcmModule } from '../FcmModule';
import { FcmTipUIUI } from './ui/FcmTipUIUI';

/** Stays on the main screen while the player is protected. Where signing up brings a gift, it is a button for that. */
export class FcmTipPanel extends FcmTipUIUI {
  constructor(module: FcmModule, offersGift: boolean) {
    super();
    Object.assign(this, offersGift ? { x: 234, y: 124 } : { centerX: 0, bottom: 190 });
    this.box_fcm.visible = !offersGift;
    this.btn_f.visible = offersGift;
    this.btn_fang.clickHandler = () => module.onShowFcmPanel();
    this.btn_f.clickHandler = () => module.onFcmState_S();
    this.txt_desc.on('link', module, module.onClickLink);
  }
}
