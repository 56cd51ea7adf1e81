import { box, image, label, layoutOf, list, panel } from '#engine';
import { filled, look } from '#ui/controls/look';
import { portrait } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';
import { ClothHeadPopGridUI } from './ClothHeadPopGridUI';
import { ClothPageUI } from './ClothPageUI';
import { SHELF, STAGE } from './clothParts';

const PREVIEW = { ...STAGE, height: 422 } as const;
const CAPTION = { ...look.darkPlate, centerX: 0, y: 300, width: 420, height: 92 } as const;

export class ClothHeadPanelUI extends layoutOf(ClothPageUI)(
  {},
  box(
    'headBox',
    PREVIEW,
    image('', { ...filled, skin: 'res/bg/img_clothHeadBg.png' }),
    portrait('portrait', { centerX: 0, y: 110, width: 162, height: 162 }),
    image(
      '',
      CAPTION,
      mhtml('txt_desc', {
        x: 10,
        y: 4,
        width: 400,
        height: 84,
        wordWrap: true,
        align: 'center',
        valign: 'middle',
        leading: 10,
        color: '#fbf9fa',
      }),
    ),
  ),
  box(
    'popBox',
    { ...PREVIEW, visible: false },
    image('', { ...filled, skin: 'res/bg/img_clothPopBg.png' }),
    image('img_pop', { centerX: 0, y: 130, width: 220, height: 124 }),
    image(
      '',
      CAPTION,
      label('txt_name', { ...look.outlined, font: 'KaiTi', fontSize: 28, x: 10, y: 12, width: 400, align: 'center' }),
      label('txt_desc2', { ...look.outlined, x: 10, y: 54, width: 400, align: 'center' }),
    ),
  ),
  list('_list', { ...SHELF, cell: ClothHeadPopGridUI, x: 13, width: 588, repeatX: 4, spaceX: -4, spaceY: -3 }),
  panel('infoPanel', { ...SHELF, x: 20, width: 574 }),
) {}
