import { box, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { raffleDesk } from '#ui/raffle/parts';
import { mhtml } from '#ui/text/parts';
import { page } from './pageLook';

export class LotteryPanelUI extends layout(
  page,
  image('', { skin: 'lottery/title1.png', centerX: 0, y: 56, width: 420, height: 104 }),
  image('', { ...look.darkPlate, centerX: 0, y: 168, width: 400, height: 74 }),
  mhtml('txt_time1', { color: '#fff60f', fontSize: 21, width: 380, align: 'center', centerX: 0, y: 176 }),
  label('txt_tip1', { text: '活动结束时，清空抽奖券', color: '#fbf9fa', fontSize: 21, centerX: 0, y: 208 }),
  image('tanHao', { skin: 'common/img_notice.png', x: 572, y: 184, width: 42, height: 42 }),
  box(
    '',
    { width: 720, height: 900, centerY: 66, mouseThrough: true },
    box(
      'gridBox',
      { y: 84, width: 720, height: 440 },
      image('', { skin: 'lottery/img_board.png', x: 125, y: 50, width: 473, height: 379 }),
      image('', { skin: 'lottery/img_lantern.png', x: 306, y: 184, width: 110, height: 110 }),
      image('kuang', {
        skin: 'lottery/img_k.png',
        width: 120,
        height: 120,
        zOrder: 1,
        visible: false,
        mouseEnabled: false,
      }),
    ),
    emblemButton('btn_dh', 'lottery/btn_jfdh.png', { x: 28, y: 20, width: 92, height: 92 }),
    mhtml('txt_point', { ...look.outlined, text: '当前积分:0', x: 130, y: 56 }),
    emblemButton('btn_gl', 'lottery/btn_gl.png', { right: 28, y: 20, width: 92, height: 92 }),
    raffleDesk('desk', { centerX: 0, y: 548 }),
  ),
) {}
