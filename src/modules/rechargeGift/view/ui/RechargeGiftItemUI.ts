import { button, data, image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { countdown } from '#ui/text/parts';
import type { GiftEntry } from '../../RechargeGiftConfig';

export class RechargeGiftItemUI extends layout(
  { width: 590, height: 174 },
  data<GiftEntry>(),
  image('imgBg', { sizeGrid: '49,41,36,25', width: 590, height: 174 }),
  button('btnGogo', { ...look.mainButton, label: '前 往', x: 366, y: 71 }),
  countdown('lblTime', {
    x: 362,
    y: 139,
    width: 181,
    align: 'center',
    font: 'KaiTi',
    fontSize: 21,
    color: '#09a93e',
    stroke: 3,
    strokeColor: '#fbf9fa',
    endText: '',
  }),
) {}
