import { image, label, layout, list } from '#engine';
import { AnQiTuJianSubItemUI } from './AnQiTuJianSubItemUI';

export class AnQiTuJianSubViewUI extends layout(
  { width: 556, height: 34 },
  image('', { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', width: 556, height: 34 }),
  label('txt_name', { centerX: 0, y: 4, font: 'KaiTi', fontSize: 25 }),
  list('_list', { cell: AnQiTuJianSubItemUI, y: 48, repeatX: 4, spaceX: 20, spaceY: 20 }),
) {}
