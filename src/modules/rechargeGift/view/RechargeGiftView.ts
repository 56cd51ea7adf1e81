import { DispatchManager } from '#core/schedule/DispatchManager';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RechargeGiftItem } from './RechargeGiftItem';
import { RechargeGiftUI } from './ui/RechargeGiftUI';

/** A page of ways to paid features. */
export class RechargeGiftView extends RechargeGiftUI {
  constructor() {
    super();
    this.list.cell = RechargeGiftItem;
    this.list.pickHandler = ({ jump }) => DispatchManager.dispatchEventN(ModuleCommand.OPEN_WINDOW_BY_ID, jump);
  }
}
