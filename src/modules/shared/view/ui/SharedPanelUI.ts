import { image, layout, list } from '#engine';
import { ShareItemUI } from './ShareItemUI';

export class SharedPanelUI extends layout(
  { width: 590, height: 792, centerX: 0, y: -87 },
  image('', { skin: 'sharedPanel/img_top.png', centerX: 0, y: 47, width: 584, height: 186 }),
  list('list', { cell: ShareItemUI, x: 3, y: 241, width: 584, height: 650, spaceY: 6, vScrollBarSkin: '' }),
) {}
