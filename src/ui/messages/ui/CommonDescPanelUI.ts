import { Dialog, image, label, layoutOf, panel } from '#engine';
import { mhtml } from '#ui/text/parts';

export class CommonDescPanelUI extends layoutOf(Dialog)(
  { width: 496, height: 604 },
  image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { skin: 'common/img_hdzbTitleBg2.png', sizeGrid: '0,40,0,40', centerX: 0, y: 12, width: 460 }),
  label('txt_title', { font: 'KaiTi', fontSize: 25, color: '#fbf9fa', align: 'center', centerX: 0, y: 20 }),
  panel(
    'viewPanel',
    { x: 13, y: 66, width: 471, height: 525, vScrollBarSkin: '' },
    mhtml('txt_desc', { width: 470, wordWrap: true, font: 'KaiTi', fontSize: 23, color: '#fbf9fa', align: 'left' }),
  ),
) {}
