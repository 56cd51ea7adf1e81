import { button, Dialog, image, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { smallWindow } from '#ui/controls/plates';
import { mhtml } from '#ui/text/parts';

const OFFER = '观看视频后，必定会刷新一个5级道具，该道具存在时间内只有自己才能采集。要观看视频吗？';

export class DongTianSuperRefreshUI extends layoutOf(Dialog)(
  { width: 560, height: 360, centerX: 0, centerY: 0 },
  ...smallWindow('', '提 示'),
  mhtml('', { text: OFFER, x: 56, y: 116, width: 448, wordWrap: true, fontSize: 25, leading: 8 }),
  button('btn_cancl', { ...look.sideButton, label: '取 消', centerX: -120, bottom: 44 }),
  button(
    'btn_watch',
    { ...look.mainButton, label: '观看视频', labelSize: 28, centerX: 120, bottom: 44 },
    image('', { skin: 'common/img_video.png', x: -18, centerY: 0 }),
  ),
) {}
