import { openById } from '#data/openById';
import { RechargeGiftItem } from './RechargeGiftItem';
import { RechargeGiftUI } from './ui/RechargeGiftUI';

/** A page of ways to paid features. */
export class RechargeGiftView extends RechargeGiftUI {
  constructor() {
    super();
    this.list.cell = RechargeGiftItem;
    this.list.pickHandler = ({ jump }) => openById(jump);
  }
}
