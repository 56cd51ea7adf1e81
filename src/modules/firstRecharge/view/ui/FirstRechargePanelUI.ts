import { box, button, Dialog, image, label, layoutOf, list, part } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';
import { emblemButton } from '#ui/controls/plates';
import { fontImage } from '#ui/text/parts';
import { darkPlate, posterClose, posterDress, priceDigits } from '../../../offer/view/ui/offerLook';
import { FirstRechargeDayItemUI } from './FirstRechargeDayItemUI';
import { FirstRechargeTabUI } from './FirstRechargeTabUI';

const middle = { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false } as const;
const arrow = { skin: 'common/btn_page.png', y: 956, width: 48, height: 48, anchorX: 0.5, visible: false } as const;

export class FirstRechargePanelUI extends layoutOf(Dialog)(
  { width: 660, height: 1076 },
  image('', { skin: 'res/ui/firstRecharge/img_bg.jpg', x: 2, y: 2, width: 656, height: 720 }),
  ...posterDress(460),
  box(
    'page',
    { width: 660, height: 920, visible: false },
    image('bgTitle', { ...middle, skin: 'firstRecharge/img_titleBg.png', x: 330, y: 60, width: 520, height: 116 }),
    image('imgTitle', { ...middle, x: 330, y: 58 }),
    image('imgSubtitle', { ...middle, x: 330, y: 128 }),
    image('', { skin: 'res/bg/img_cgBg.png', x: 110, y: 462, width: 260, height: 86 }),
    box(
      'img_weapon',
      { x: 240, y: 492, mouseEnabled: false },
      part(RoleDisplay)('figure'),
      movieBitmap('movie', { y: -140, alignCenter: true }),
    ),
    image('img_desc', { ...middle, x: 240, y: 556 }),
    image('imgRight', { x: 420, y: 200, width: 212, height: 270 }),
    emblemButton('btnSkill', 'firstRecharge/btn_skill.png', { x: 484, y: 484 }),
    image('iconExtr', { x: 24, y: 180, width: 96, height: 96 }),
    image('', { ...darkPlate, x: 24, y: 592, width: 612, height: 316 }),
    list('list', {
      cell: FirstRechargeDayItemUI,
      x: 42,
      y: 606,
      width: 331,
      height: 289,
      spaceY: 5,
      vScrollBarSkin: '',
    }),
    image('char2', { ...middle, x: 506, y: 656 }),
    box(
      'boxTask',
      { x: 396, y: 846, width: 220, height: 40 },
      label('', { ...look.outlined, text: '距侠客开启任务数', fontSize: 20, centerY: 0 }),
      fontImage('taskNum', { ...priceDigits, x: 166, centerY: 0 }),
    ),
    image('imgBought', { ...middle, skin: 'firstRecharge/img_buyed.png', x: 506, y: 772 }),
    image('imgBuyPre', { ...middle, skin: 'firstRecharge/img_buyPre.png', x: 506, y: 772 }),
    fontImage('txt_money', { ...priceDigits, x: 506, y: 730, anchorX: 0.5, anchorY: 0.5, scaleX: 1.5, scaleY: 1.5 }),
    button('btn_buy', {
      ...look.mainButton,
      skin: 'firstRecharge/btn_buy.png',
      label: '购 买',
      x: 406,
      y: 766,
      width: 200,
      height: 66,
    }),
  ),
  list('itemPage', {
    cell: FirstRechargeTabUI,
    centerX: 0,
    y: 924,
    height: 128,
    repeatY: 1,
    spaceX: 16,
    hScrollBarSkin: '',
  }),
  button('btnLeft', { ...arrow, x: 56, scaleX: -1 }),
  button('btnRight', { ...arrow, x: 604 }),
  button('btn_close', posterClose),
) {}
