import { box, button, Dialog, image, label, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar, tabPlus } from '#ui/controls/parts';
import { emblemButton } from '#ui/controls/plates';
import { raffleDesk } from '#ui/raffle/parts';
import { countdown, mhtml } from '#ui/text/parts';
import { QingLianPackItemUI } from './QingLianPackItemUI';
import { QingLianTaskItemUI } from './QingLianTaskItemUI';

const page = { top: 40, bottom: 110, width: 720, mouseThrough: true };
const rows = { x: 20, top: 180, bottom: 6, width: 680, spaceY: 8, vScrollBarSkin: '' };
const paper = { skin: 'common/img_giftBg.png', sizeGrid: '10,10,10,10', centerX: 0, y: 124, width: 400, height: 42 };
const hub = { x: 360, y: 501 };

export class QingLianPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('', { skin: 'res/bg/img_qingLianLake.jpg', centerY: 0, width: 720, height: 1560 }),
  box(
    'boxTop',
    { top: 0, bottom: 0, width: 720, mouseThrough: true },
    image('', { skin: 'qingLian/img_title.png', centerX: 0, y: 46, width: 420, height: 104 }),
    box(
      'infoBox1',
      page,
      image('', { ...look.darkPlate, centerX: 0, y: 124, width: 400, height: 74 }),
      mhtml('txt_time1', { color: '#fff60f', fontSize: 21, centerX: 0, y: 132, width: 380, align: 'center' }),
      label('txt_tip1', { text: '活动结束时，清空探宝罗盘', color: '#fbf9fa', fontSize: 21, centerX: 0, y: 164 }),
      box(
        '',
        { centerY: 0, width: 720, height: 1130, mouseThrough: true },
        image('', { ...hub, skin: 'qingLian/img_wheel.png', width: 548, height: 548, anchorX: 0.5, anchorY: 0.5 }),
        box('circleBox', { ...hub, mouseThrough: true }),
        box(
          'zhen',
          { ...hub, width: 70, height: 126, anchorX: 0.5, anchorY: 1, mouseEnabled: false },
          image('', { skin: 'qingLian/img_zhen.png', width: 70, height: 77 }),
        ),
        image('', { ...hub, skin: 'qingLian/img_lotus.png', width: 92, height: 92, anchorX: 0.5, anchorY: 0.5 }),
        emblemButton('btn_gl', 'qingLian/btn_gl.png', { x: 24, y: 214, width: 92, height: 92 }),
        image(
          'leiJiBg',
          { ...look.darkPlate, right: 20, y: 716, width: 130, height: 68, visible: false },
          label('', { text: '大奖保底', color: '#ffe08a', fontSize: 20, centerX: 0, y: 6 }),
          goalBar('leiJiJd', { centerX: 0, y: 36, width: 106 }),
        ),
        raffleDesk('desk', { centerX: 0, y: 798 }),
      ),
    ),
    box(
      'infoBox2',
      page,
      image('', paper),
      countdown('txt_time2', { centerX: 0, y: 132, fontSize: 22 }),
      list('_list2', { ...rows, cell: QingLianTaskItemUI }),
    ),
    box(
      'infoBox3',
      page,
      image('', paper),
      mhtml('txt_time3', { centerX: 0, y: 132, width: 380, align: 'center', fontSize: 22 }),
      list('_list3', { ...rows, cell: QingLianPackItemUI }),
    ),
    image('tanHao', { skin: 'common/img_notice.png', x: 106, y: 164, width: 42, height: 42 }),
    button('btn_close', { skin: 'common/btn_close2.png', x: 16, y: 14, width: 62, height: 62 }),
  ),
  image('', { ...look.darkPlate, left: 0, right: 0, bottom: 0, height: 106 }),
  tabPlus('_tab', {
    skin: 'common/tab_plus2.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'qingLian/lb1.png,qingLian/lb2.png,qingLian/lb3.png',
    space: 30,
    centerX: 0,
    bottom: 22,
  }),
) {}
