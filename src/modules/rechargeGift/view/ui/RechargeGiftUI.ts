import { layout, list } from '#engine';
import { RechargeGiftItemUI } from './RechargeGiftItemUI';

export class RechargeGiftUI extends layout(
  { width: 590, height: 745, centerY: 0 },
  list('list', { cell: RechargeGiftItemUI, width: 590, height: 801, spaceY: 8, vScrollBarSkin: '' }),
) {}
