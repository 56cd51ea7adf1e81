/*
 * Puts wrapped rich text into a panel on the dark ground; the panel ends at 66 + 525 = 591, 13
 * above the lower edge.
 */
import { Dialog, layoutOf, panel } from '#engine';
import { mhtml } from '#ui/text/parts';
import { darkPopup } from './darkPopup';

export class CommonDescPanelUI extends layoutOf(Dialog)(
  { width: 496, height: 604 },
  ...darkPopup(),
  panel(
    'viewPanel',
    { x: 13, y: 66, width: 471, height: 525, vScrollBarSkin: '' },
    mhtml('txt_desc', { width: 470, wordWrap: true, font: 'KaiTi', fontSize: 23, color: '#fbf9fa', align: 'left' }),
  ),
) {}
