import { layout, list } from '#engine';
import { XiangMoTaGiftRankItemUI } from './XiangMoTaGiftRankItemUI';

export class XiangMoTaGiftRankPanelUI extends layout(
  { width: 614, height: 760 },
  list('_list', {
    cell: XiangMoTaGiftRankItemUI,
    x: 20,
    y: 20,
    width: 574,
    height: 720,
    spaceY: 8,
    vScrollBarSkin: '',
  }),
) {}
