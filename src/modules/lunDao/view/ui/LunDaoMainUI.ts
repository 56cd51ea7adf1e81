/*
 * Lays out the tournament's main screen: a backdrop, an empty infoBox for content added later, a
 * top band with edition, group and countdown, emblem buttons at the bottom and the chat bar.
 */
import { box, button, hbox, image, label, layout, part } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { emblemButton } from '#ui/controls/plates';
import { countdown } from '#ui/text/parts';
import { ChatBar } from '../ChatBar';

/**
 * It sets no width, because txt_canYu takes that of its text while txt_time adds 300.
 */
const line = { centerX: 0, align: 'center' } as const;

/**
 * infoBox and boxTop let the mouse through, or their empty areas would catch clicks meant for what
 * lies behind. btn_wj and btnBox share one spot, x 21 and bottom 58; btn_wj starts hidden, and
 * showing it calls for hiding the row.
 */
export class LunDaoMainUI extends layout(
  contestLook.screen,
  image('', { skin: 'res/bg/img_lunDaoBg.jpg', ...contestLook.backdrop }),
  box('infoBox', { width: 720, height: 1280, centerY: 0, mouseThrough: true }),
  box(
    'boxTop',
    { width: 720, height: 300, mouseThrough: true },
    image('', { skin: 'lunDao/img_title.png', centerX: 0, y: 8 }),
    hbox(
      '',
      { centerX: 0, y: 76, space: 12 },
      label('txt_jie', { ...contestLook.gold, text: '第1届' }),
      label('txt_type', { ...contestLook.gold, text: '· 大乘组 ·' }),
    ),
    image('', { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', centerX: 0, y: 107, width: 290, height: 34 }),
    countdown('txt_time', { ...line, y: 111, width: 300 }),
    label('txt_canYu', { ...line, ...contestLook.light, text: '参与位面', underline: true, y: 148 }),
    button('btn_close', { ...contestLook.back, skin: 'lunDao/btn_back.png', x: 4, y: 4, width: 66, height: 66 }),
  ),
  emblemButton('btn_wj', 'lunDao/btn_wj.png', { x: 21, bottom: 58, visible: false }),
  hbox(
    'btnBox',
    { x: 21, bottom: 58, space: 10 },
    emblemButton('btn_shop', 'lunDao/btn_shop.png', {}),
    emblemButton('btn_log', 'lunDao/btn_log.png', {}),
    emblemButton('btn_rank', 'lunDao/btn_rank.png', {}),
    emblemButton('btn_gift', 'lunDao/btn_gift.png', {}),
    emblemButton('btn_cai', 'lunDao/btn_cai.png', {}),
  ),
  part(ChatBar)('chatBar'),
) {}
