import { box, image, layoutOf } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { mhtml } from '#ui/text/parts';

export class ZdfsSuccessPanelUI extends layoutOf(SuccessPopup)(
  { height: 640, titleSkin: 'res/bg/img_zdcg.png' },
  box(
    '',
    { width: 720, height: 640, mouseEnabled: false },
    image('imgPath', { skin: 'res/bg/img_zdfsBg4.png', centerX: 0, y: 110, width: 360, height: 360 }),
    box('bodySp', { x: 360, y: 420, scaleX: 1.4, scaleY: 1.4 }),
    image('imgName', { skin: 'zdfs/img_n1.png', centerX: 0, y: 460 }),
    mhtml('txt_desc', {
      x: 90,
      y: 536,
      width: 540,
      height: 92,
      fontSize: 22,
      align: 'center',
      color: '#fbf9fa',
      wordWrap: true,
    }),
  ),
) {}
