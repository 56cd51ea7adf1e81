import { image, layoutOf } from '#engine';
import { SuccessPopup } from '#ui/messages/SuccessPopup';
import { countdown, mhtml } from '#ui/text/parts';
import { light } from './warParts';

const line = { ...light, centerX: 0, width: 500, align: 'center' } as const;

export class LegionFightWinPopUI extends layoutOf(SuccessPopup)(
  { height: 410, titleSkin: 'legionFight/img_streak.png' },
  image('itemBg', { skin: 'itemRes/img_itemBg5.png', centerX: 0, y: 140, width: 108, height: 108 }),
  image('imgName', { skin: 'legionFight/img_life.png', centerX: 0, y: 150, width: 88, height: 88 }),
  mhtml('txt_desc', { ...line, font: 'KaiTi', fontSize: 28, y: 266 }),
  countdown('txt_time', { ...line, fontSize: 21, color: '#b9c7c9', y: 314, endText: '' }),
) {}
