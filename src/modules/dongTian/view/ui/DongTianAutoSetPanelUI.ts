import { button, Dialog, hbox, image, label, layoutOf, list, part } from '#engine';
import { look } from '#ui/controls/look';
import { smallWindow } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';
import { DongTianAutoSetItemUI } from './DongTianAutoSetItemUI';
import { HireOffers } from './HireOffers';
import { lightPlate } from './landParts';

export class DongTianAutoSetPanelUI extends layoutOf(Dialog)(
  { width: 620, height: 880, centerX: 0, centerY: 0 },
  ...smallWindow('', '自动采集'),
  image('', { skin: 'dongTian/img_manager.png', x: 36, y: 78, width: 150, height: 200 }),
  image(
    '',
    { ...lightPlate, x: 200, y: 96, width: 344, height: 92 },
    label('', { text: '总管能够派遣福宝搜集大于等于设定等级的道具', x: 18, centerY: 0, width: 312, wordWrap: true }),
  ),
  image('tanHao', { skin: 'common/img_notice.png', x: 552, y: 96, width: 42, height: 42 }),
  countdown('txt_time', { x: 206, y: 202, width: 380, color: '#2c925b' }),
  countdown('txt_no', { x: 206, y: 238, width: 380 }),
  list('_list', { cell: DongTianAutoSetItemUI, x: 30, y: 290, width: 560, height: 408, spaceY: 6, vScrollBarSkin: '' }),
  hbox(
    '',
    { centerX: 0, bottom: 66, space: 80 },
    button('btn_xf', { ...look.sideButton, label: '续 费' }),
    button('btn_go', look.mainButton),
  ),
  part(HireOffers)('xfBox', { centerX: 0, bottom: 36, visible: false }),
) {}
