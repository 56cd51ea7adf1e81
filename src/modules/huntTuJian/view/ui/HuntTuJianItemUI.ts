import { button, data, image, layout, list } from '#engine';
import type { HuntingBookVO } from '#proto';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';
import { HuntTuJianGridUI } from './HuntTuJianGridUI';

export class HuntTuJianItemUI extends layout(
  { width: 574, height: 184 },
  data<HuntingBookVO>(),
  image('', look.row),
  image('', { skin: 'common/img_hw.png', x: 18, y: 16, width: 24, height: 24 }),
  mhtml('txt_name', { x: 48, y: 14, width: 294, fontSize: 25, color: '#8a4b1c' }),
  list('_list', { cell: HuntTuJianGridUI, x: 20, y: 56, width: 326, repeatY: 1, spaceX: 12, hScrollBarSkin: '' }),
  attributeList('txt_attr', { x: 350, y: 16, width: 204, height: 92, columns: 1, align: 'center', isCentred: true }),
  button('btn_jh', {
    ...look.mainButton,
    label: '激 活',
    labelSize: 28,
    right: 44,
    bottom: 18,
    width: 142,
    height: 52,
  }),
) {}
