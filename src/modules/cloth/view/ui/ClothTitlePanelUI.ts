import { box, image, layoutOf, list } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { attributeList } from '#ui/rows/parts';
import { ClothPageUI } from './ClothPageUI';
import { ClothTitleItemUI } from './ClothTitleItemUI';
import { BONUS, SHELF, STAGE } from './clothParts';

export class ClothTitlePanelUI extends layoutOf(ClothPageUI)(
  {},
  image('', { ...STAGE, skin: 'res/bg/buyBg.png' }),
  movieBitmap('movie', { x: 307, y: 190, alignCenter: true, scaleX: 1.6, scaleY: 1.6 }),
  box('', { x: 10, y: 366, width: 594, height: 66 }, image('', look.row), attributeList('_list1', BONUS)),
  list('_list', { ...SHELF, cell: ClothTitleItemUI, x: 15, width: 584, repeatX: 2 }),
) {}
