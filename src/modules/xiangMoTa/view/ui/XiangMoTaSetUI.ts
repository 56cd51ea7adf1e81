import { button, image, layout, panel } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

export class XiangMoTaSetUI extends layout(
  { width: 614, height: 480 },
  mhtml('txt_desc1', { x: 107, width: 400, y: 24, align: 'center' }),
  image('', { ...look.inset, left: 70, right: 70, top: 66, bottom: 104 }),
  panel('infoPanel', { x: 127, y: 88, width: 360, height: 275, vScrollBarSkin: '' }),
  button('btn_set', { ...look.mainButton, label: '启用偏好', labelSize: 28, centerX: 0, bottom: 24 }),
  button('btn_sd', { ...look.sideButton, label: '手动选择', labelSize: 28, centerX: 0, bottom: 24 }),
) {}
