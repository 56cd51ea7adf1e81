import { box, button, image, layoutOf, panel, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { TabFrame2UI } from '#ui/frames/ui/TabFrame2UI';

export class HelpUI extends layoutOf(TabFrame2UI)(
  { height: 1000 },
  box(
    '',
    { x: 70, y: 106, width: 190, height: 864 },
    image('', look.inset),
    panel('', { x: 6, width: 184, top: 8, bottom: 8, vScrollBarSkin: '' }, vbox('column', { space: 4 })),
  ),
  box(
    '',
    { x: 266, y: 106, width: 400, height: 864 },
    image('', { ...look.inset, skin: 'help/img_page.png' }),
    panel('page', { x: 14, width: 372, top: 14, bottom: 100, vScrollBarSkin: '' }),
    image('imgMore', { skin: 'help/img_more.png', right: 20, bottom: 62, width: 32, height: 32, visible: false }),
    button('btn_jl', {
      skin: 'help/btn_jl.png',
      stateNum: 1,
      centerX: 0,
      bottom: 12,
      width: 84,
      height: 84,
      visible: false,
    }),
  ),
) {}
