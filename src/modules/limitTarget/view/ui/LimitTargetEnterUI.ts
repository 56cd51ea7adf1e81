import { layout, list } from '#engine';
import { offerPage } from '../../../offer/view/ui/offerLook';
import { LimitTargetEnterItemUI } from './LimitTargetEnterItemUI';

export class LimitTargetEnterUI extends layout(
  offerPage,
  list('list', { cell: LimitTargetEnterItemUI, y: 10, width: 590, height: 836, spaceY: 10, vScrollBarSkin: '' }),
) {}
