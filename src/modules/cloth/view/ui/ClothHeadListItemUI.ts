import { image, label, layout, list } from '#engine';
import { ClothHeadListGridUI } from './ClothHeadListGridUI';

export class ClothHeadListItemUI extends layout(
  { width: 574, height: 174 },
  image(
    '',
    { skin: 'common/img_hdzbTitleBg.png', centerX: 0, width: 300, height: 36 },
    label('txt_name', { font: 'KaiTi', fontSize: 25, centerX: 0, centerY: 0 }),
  ),
  list('_list', { cell: ClothHeadListGridUI, x: 25, y: 44, width: 524, repeatX: 4, spaceX: 28 }),
) {}
