import { button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { countdown, mhtml } from '#ui/text/parts';
import { HuntZdItemUI } from './HuntZdItemUI';

export class HuntZdUI extends layout(
  { width: 614, height: 900 },
  image('', { skin: 'huntZd/img_banner.png', width: 614, height: 130 }),
  emblemButton('btn_tj', 'huntZd/btn_tj.png', { x: 12, y: 20, visible: false }),
  list('_list', { cell: HuntZdItemUI, x: 20, y: 142, width: 574, height: 648, spaceY: 8, vScrollBarSkin: '' }),
  label('txt_count', { x: 24, y: 812 }),
  button('btn_add', { skin: 'common/btn_add.png', x: 176, y: 805, width: 36, height: 36, visible: false }),
  countdown('txt_time', { x: 24, y: 854, fontSize: 20, color: '#74848e' }),
  button('btn_refresh', { ...look.sideButton, label: '刷 新', centerX: 10, bottom: 26 }),
  label('txt_refresh', { right: 30, y: 812 }),
  mhtml('txt_need', { right: 20, y: 848, width: 160, align: 'center' }),
) {}
