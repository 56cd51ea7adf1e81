/*
 * Lays out the main dialog of the war over a full background. The lower box holds the countdown,
 * the fight button with its cost and six side buttons. A chat strip lies under it, and the top box
 * carries the title, the player's standing and the close and help buttons.
 */
import { box, button, Dialog, image, label, layoutOf } from '#engine';
import { look } from '#ui/controls/look';
import { countdown, mhtml } from '#ui/text/parts';
import { gilt, help, light, tipPlate } from './warParts';

/**
 * Six buttons fill the width evenly: place 0 starts at 22, and place 5 at 22 + 116 × 5 = 602 and
 * ends at 698, again 22 from the edge. A seventh would start at 718, practically outside the 720.
 */
const side = (name: string, place: number) =>
  ({ skin: `legionFight/${name}.png`, stateNum: 1, x: 22 + 116 * place, bottom: 0, width: 96, height: 96 }) as const;
/**
 * Defaults for the centred lines, meant to be spread first: txt_limit replaces the width of 500
 * with 650, and txt_kqTime lets the values of gilt win.
 */
const line = { ...look.outlined, centerX: 0, width: 500, align: 'center' } as const;

/**
 * The background is 1560 high and centred in 1280, so it reaches 140 past both ends. boxTop comes
 * last and covers the full height, so it must let the mouse through or the fight button and chat
 * below it would get no clicks. txt_limit spans 262 to 342 and crosses needBg and txt_addTimeBg,
 * so it should not be visible together with them. The chat strip ends 76 above the bottom, 20
 * below downBox.
 */
export class LegionFightMainUI extends layoutOf(Dialog)(
  { width: 720, height: 1280 },
  image('bg', { skin: 'res/bg/img_legionFightBg.png', width: 720, height: 1560, centerY: 0 }),
  box(
    'downBox',
    { bottom: 96, width: 720, height: 470, mouseThrough: true },
    countdown('txt_kqTime', { ...line, ...gilt, fontSize: 30, endText: '' }),
    button('btn_fight', { skin: 'legionFight/btn_2.png', stateNum: 1, centerX: 0, y: 48, width: 190, height: 190 }),
    image(
      'needBg',
      { ...look.darkPlate, centerX: 0, y: 250, width: 150, height: 42 },
      image('icon', { x: 28, centerY: 0, width: 40, height: 40 }),
      label('txt_need', { fontSize: 26, x: 84, centerY: 0 }),
    ),
    image(
      'txt_addTimeBg',
      { ...look.darkPlate, centerX: 0, y: 298, width: 200, height: 34 },
      countdown('txt_addTime', { ...light, fontSize: 21, width: 200, centerY: 0, align: 'center', endText: '' }),
    ),
    mhtml('txt_limit', {
      ...line,
      font: 'KaiTi',
      fontSize: 24,
      leading: 5,
      wordWrap: true,
      y: 262,
      width: 650,
      height: 80,
    }),
    button('btn_rank', side('btn_rank', 0)),
    button('btn_jl', side('btn_jl', 1)),
    button('btn_dh', side('btn_dh', 2)),
    button('btn_cj', side('btn_cj', 3)),
    button('btn_zb', side('btn_zb', 4)),
    button('btn_lb', side('btn_lb', 5)),
  ),
  image(
    'chatBox',
    { ...look.darkPlate, centerX: 0, bottom: 24, width: 680, height: 52 },
    image('chatIcon', { skin: 'legionFight/img_chat.png', x: 10, centerY: 0, width: 36, height: 36 }),
    mhtml('txt_chat', {
      text: '点击与道友聊天',
      fontSize: 20,
      color: '#b9c7c9',
      x: 54,
      y: 14,
      width: 614,
      height: 28,
      overflow: 'hidden',
    }),
  ),
  box(
    'boxTop',
    { top: 0, bottom: 0, width: 720, mouseThrough: true },
    box(
      'topBox',
      { y: 30, width: 720, height: 630, mouseThrough: true },
      image('', { skin: 'legionFight/img_title.png', centerX: 0 }),
      image('', { skin: 'legionFight/img_swords.png', centerX: 0, y: 290, width: 340, height: 340 }),
      image(
        '',
        { ...tipPlate, centerX: 0, y: 116, width: 600, height: 124 },
        label('txt_time', { ...light, x: 28, y: 22, width: 430 }),
        mhtml('txt_more', { text: '<u>查看更多</u>', color: '#ffe08a', right: 28, y: 22 }),
        mhtml('txt_myPoint', { ...light, fontSize: 25, x: 28, y: 72 }),
        mhtml('txt_myRank', { ...light, fontSize: 25, x: 320, y: 72 }),
      ),
    ),
    button('btn_close', { skin: 'common/btn_close2.png', x: 18, y: 34, width: 62, height: 62 }),
    button('btn_tanHao', { ...help, right: 24, y: 44 }),
  ),
) {}
