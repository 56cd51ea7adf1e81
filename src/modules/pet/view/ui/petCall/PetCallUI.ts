/*
 * Lays out the place where heroes are offered, looked at and called. The top inset shows one item
 * with its text and the way to the refresh rates, and the picture below it holds the row of cards.
 * Under the cards stand attributes and a skill, with the button and cost of a call. At the bottom
 * are a refresh that costs something and a free one.
 */
import { box, button, data, image, label, layout, list } from '#engine';
import type { PetCallMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { costLine, itemGrid } from '#ui/items/parts';
import { attributeList } from '#ui/rows/parts';
import { mhtml } from '#ui/text/parts';
import { petLook } from '../petParts';
import { PetCallCardUI } from './PetCallCardUI';

/**
 * Three cards sit evenly: 3 * 190 + 2 * 8 = 586 leaves 14 on both sides of 614. imgHasGet is
 * hidden at first and lies over btnCall when shown. The two refresh boxes have their middles 260
 * apart and are 220 wide, so 40 stays between them. The video icon ignores the mouse, so where it
 * covers btnMianfei a click still reaches the button.
 */
export class PetCallUI extends layout(
  { width: 614, height: 1004 },
  data<PetCallMain_C>(),
  image('', { ...petLook.inset, x: 10, y: 8, width: 594, height: 122 }),
  itemGrid('itemGodPet', { x: 22, y: 20, width: 98, height: 98 }),
  mhtml('htmlGodPet', { x: 134, y: 36, width: 320, leading: 12 }),
  label('', { text: '刷新概率', right: 62, y: 25, fontSize: 21 }),
  image('btnRateTip', { ...petLook.help, right: 20, y: 17 }),
  image('', { skin: 'res/ui/pet/img_callBg.jpg', x: 4, y: 140, width: 606, height: 372 }),
  image('', { ...petLook.frame, x: 2, y: 138, width: 610, height: 376 }),
  list('list', { cell: PetCallCardUI, x: 14, y: 166, repeatX: 3, spaceX: 8 }),
  label('', { ...petLook.light, text: '点击选择查看或结识侠客', centerX: -20, y: 468, fontSize: 22 }),
  image('btnCallTip', { ...petLook.help, x: 416, y: 460 }),
  image(
    '',
    { ...petLook.band, x: 13, y: 522, width: 588 },
    attributeList('lblMainAttr', { ...petLook.bandAttributes, fontSize: 20 }),
  ),
  image('', { ...petLook.inset, x: 20, y: 570, width: 574, height: 226 }),
  label('', { text: '参战技能(等级1)', x: 40, y: 592, font: 'KaiTi', fontSize: 26, color: '#b5541c' }),
  mhtml('htmlSkill', { x: 40, y: 640, width: 340, height: 144, leading: 8, wordWrap: true }),
  button('btnCall', { skin: 'pet/btn_callPet.png', stateNum: 1, x: 424, y: 590, width: 140, height: 140 }),
  image(
    'callCostBg',
    { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', x: 424, y: 738, width: 140, height: 42 },
    costLine('callCost', { centerY: 0, width: 140, showNeed: true }),
  ),
  image('imgHasGet', { skin: 'pet/img_hasCall.png', x: 434, y: 636, visible: false }),
  box(
    'boxRefresh',
    { centerX: 130, y: 826, width: 220, height: 100 },
    costLine('refreshCost', { width: 220 }),
    button('btnRefresh', { ...look.mainButton, label: '刷 新', centerX: 0, y: 38 }),
  ),
  box(
    'boxFree',
    { centerX: -130, y: 826, width: 220, height: 100 },
    mhtml('htmlFree', { y: 2, width: 220, align: 'center', fontSize: 22 }),
    button('btnMianfei', { ...look.sideButton, label: '免费刷新', labelSize: 27, centerX: 0, y: 38 }),
    image('', { skin: 'common/img_video.png', x: 8, y: 30, mouseEnabled: false }),
  ),
  mhtml('lblBottom', { y: 950, width: 614, align: 'center', fontSize: 22, color: '#e74444' }),
) {}
