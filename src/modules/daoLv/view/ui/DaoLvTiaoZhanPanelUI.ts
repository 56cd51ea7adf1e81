import { image, layout, list } from '#engine';
import { DaoLvTiaoZhanItemUI } from './DaoLvTiaoZhanItemUI';

export class DaoLvTiaoZhanPanelUI extends layout(
  { width: 614, height: 726 },
  image('', { skin: 'daoLv/img_banner.png', x: 8, y: 8, width: 598, height: 156 }),
  list('_list', { cell: DaoLvTiaoZhanItemUI, x: 8, y: 170, height: 544, vScrollBarSkin: '', selectEnable: false }),
) {}
