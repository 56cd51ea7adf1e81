import { button, Dialog, image, layoutOf } from '#engine';
import { mhtml } from '#ui/text/parts';

const text = { x: 33, width: 376, align: 'center', fontSize: 20 } as const;

export class FcmUIUI extends layoutOf(Dialog)(
  { width: 445, height: 258 },
  image('', { skin: 'common1/img_minPanel.png', sizeGrid: '173,104,46,99', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { skin: 'common/img_alertTitle.png', centerX: 0, y: 18 }),
  button('btnClose', { skin: 'common/btn_close6.png', right: 10, y: 10 }),
  mhtml('txtDesc', { ...text, y: 82, height: 94, color: '#dbd0b3', leading: 3, wordWrap: true }),
  mhtml('txtLink', { ...text, y: 154, height: 24, color: '#eae4ce' }),
  button('btn_sure', {
    skin: 'common/btn_w110_1.png',
    label: '确 定',
    labelSize: 22,
    labelColors: '#dbd0b3',
    centerX: 0,
    y: 192,
  }),
) {}
