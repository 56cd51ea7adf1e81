import { box, Dialog, layoutOf, panel } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { mhtml } from '#ui/text/parts';

export class LegionFightAlertUI extends layoutOf(Dialog)(
  { width: 580, height: 700 },
  ...darkPopup('提 示'),
  box(
    'box',
    { left: 28, right: 28, top: 76, bottom: 24 },
    panel(
      'infoBox',
      { left: 0, right: 0, top: 0, bottom: 0, vScrollBarSkin: '' },
      mhtml('txtContent', { width: 524, wordWrap: true, leading: 12, fontSize: 23, color: '#fbf9fa' }),
    ),
  ),
) {}
