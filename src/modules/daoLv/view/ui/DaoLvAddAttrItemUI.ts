import { image, label, layout, list } from '#engine';
import { DaoLvAddAttrSubItemUI } from './DaoLvAddAttrSubItemUI';

export class DaoLvAddAttrItemUI extends layout(
  { width: 555, height: 188 },
  image(
    '',
    { skin: 'common/img_hdzbTitleBg.png', centerX: 0, y: 4, width: 300, height: 36 },
    label('txt_title', { font: 'KaiTi', fontSize: 25, color: '#5a3a12', centerX: 0, centerY: 0 }),
  ),
  list('_list', { cell: DaoLvAddAttrSubItemUI, centerX: 0, y: 48, selectEnable: false }),
) {}
