import { data, layoutOf } from '#engine';
import type { AccRechargeVO } from '#proto';
import { TaskRow } from '#ui/rewards/TaskRow';

/** A step of a page, and how far the player has come on that page. */
export interface Step {
  readonly step: AccRechargeVO;
  readonly total: number;
}

export class AccRechargeItemUI extends layoutOf(TaskRow)(
  { width: 584, height: 136, groundSkin: 'rechargeGift/img_di.png' },
  data<Step>(),
) {}
