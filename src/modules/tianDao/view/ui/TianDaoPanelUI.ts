import { box, button, Dialog, image, label, layoutOf, panel } from '#engine';
import { filled } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { mhtml } from '#ui/text/parts';
import { backButton, helpButton, ring } from './ringParts';

const centre = { x: 360, y: 360 } as const;
const typeButton = (type: number) =>
  ({
    skin: `tianDao/btn_${type}.png`,
    stateNum: 1,
    centerX: 210 * (type - 2),
    bottom: 190,
    width: 180,
    height: 170,
  }) as const;
const lock = { skin: 'tianDao/img_lock1.png', x: 124, y: 10, width: 46, height: 46, mouseEnabled: false } as const;

export class TianDaoPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/ui/tianDao/img_tianDaoBg1.jpg', centerY: 0, width: 720, height: 1560 }),
  box(
    'boxTop',
    { ...filled, mouseThrough: true },
    image('q', { skin: 'res/ui/tianDao/img_quan.png', centerX: 0, centerY: -120, width: 720, height: 720 }),
    box(
      'infoBox',
      filled,
      box(
        '',
        { centerY: -120, width: 720, height: 720 },
        ring('quanBox1', 1, centre),
        ring('quanBox2', 2, centre),
        ring('quanBox3', 3, centre),
      ),
      box(
        '',
        { width: 720, height: 140 },
        image('', { skin: 'tianDao/img_title.png', centerX: 0, y: 44 }),
        button('btn_back', backButton),
        button('btn_tanHao', helpButton),
      ),
      button('btn_1', typeButton(1)),
      button('btn_2', typeButton(2), image('lock1', lock)),
      button('btn_3', typeButton(3), image('lock2', lock)),
      tabPlus('tab', {
        skin: 'tianDao/tab.png',
        stateNum: 2,
        labelStateNum: 2,
        labelSkin: 'tianDao/img_type0.png,tianDao/img_type1.png,tianDao/img_type2.png',
        x: 75,
        bottom: 92,
        space: 15,
      }),
      label('txt_tip', { text: '当前上阵分身', bottom: 58, color: '#f7e6b5', stroke: 4, strokeColor: '#111d22' }),
    ),
    box('pBox', { ...filled, visible: false }),
  ),
) {}

export class TianDaoUnLockTipUI extends layoutOf(Dialog)(
  { width: 530, height: 285 },
  ...darkPopup('解锁条件'),
  panel(
    '',
    { x: 20, y: 66, width: 496, height: 208, vScrollBarSkin: '' },
    mhtml('txt_desc', { width: 496, color: '#fbf9fa', leading: 6, wordWrap: true }),
  ),
) {}
