import { box, button, image, label, layoutOf, list, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';
import { namePlate } from '#ui/players/parts';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';
import { ClothBodyGridUI } from './ClothBodyGridUI';
import { ClothPageUI } from './ClothPageUI';
import { ACTION, BONUS, SHELF, STAGE } from './clothParts';

export class ClothBodyUI extends layoutOf(ClothPageUI)(
  {},
  image('', { ...STAGE, skin: 'res/bg/img_clothBg.png' }),
  part(RoleDisplay)('bodySp', { x: 307, y: 312, bodyScale: 0.78, mouseEnabled: false }),
  label('txt_name', { ...look.outlined, font: 'KaiTi', fontSize: 30, centerX: 0, y: 322 }),
  namePlate('box', { x: 60, y: 90, visible: false }),
  box(
    '',
    { x: 10, y: 366, width: 594, height: 66 },
    image('', look.row),
    attributeList('_list1', BONUS),
    mhtml('txt_desc', { width: 594, centerY: 0, align: 'center' }),
  ),
  list('_list', { ...SHELF, cell: ClothBodyGridUI, x: 26, width: 562, repeatX: 5, spaceX: 8, spaceY: 8 }),
  button('btn_go', { ...look.mainButton, ...ACTION, label: '前 往' }),
  label('txt_yrz', { ...ACTION, y: 862, text: '易容中', font: 'KaiTi', fontSize: 34, color: '#2c925b' }),
  label('txt_wjs', { ...ACTION, y: 822, text: '未结识该侠客', color: '#e74444' }),
) {}
