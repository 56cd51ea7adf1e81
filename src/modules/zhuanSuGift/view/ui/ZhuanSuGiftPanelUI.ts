/*
 * Lays out the gift's dialog from top to bottom: hero figure and name plate, a row of prices, the
 * rewards, the purchase button, and a row of packs between two arrows. It holds no behaviour; the
 * named children are what other code fills, shows and hides.
 */
import { box, button, Dialog, image, label, layoutOf, list, part } from '#engine';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { itemGridHBox } from '#ui/items/parts';
import { namePlate } from '#ui/players/parts';
import { fontImage } from '#ui/text/parts';
import { PackPriceItemUI } from '../../../offer/view/ui/PackPriceItemUI';
import { ZhuanSuGiftTypeItemUI } from './ZhuanSuGiftTypeItemUI';

/**
 * Shared by the price and pack lists: one centred row, so more cells make it longer sideways, up
 * to the maxWidth of each list.
 */
const row = { centerX: 0, repeatY: 1, hScrollBarSkin: '' } as const;
/**
 * The left arrow is this picture mirrored by a scaleX of -1. With the anchor in the middle, x is
 * the centre of either arrow, 80 and 565, and mirroring does not shift it.
 */
const arrow = { skin: 'common/btn_page.png', y: 1010, width: 52, height: 52, anchorX: 0.5, visible: false } as const;

/**
 * The button in btnBox is 280 by 90 at a scale of 0.8, which gives the 224 by 72 of its box. The
 * box and ylq share the same place and both start hidden.
 */
export class ZhuanSuGiftPanelUI extends layoutOf(Dialog)(
  { width: 645, height: 1136 },
  image('', { skin: 'res/bg/img_firstRechargeBg.png', x: 2, y: 2, width: 641, height: 1132 }),
  image('', { skin: 'zhuanSuGift/img_shade.png', x: 2, y: 470, width: 641, height: 664 }),
  image('', { skin: 'zhuanSuGift/img_k.png', sizeGrid: '24,24,24,24', width: 645, height: 1136 }),
  image('', { skin: 'res/bg/img_cgBg.png', x: 205, y: 434, width: 260, height: 86 }),
  part(RoleDisplay)('figure', { x: 335, y: 462, bodyScale: 1, mouseEnabled: false }),
  image('', { skin: 'zhuanSuGift/img_title.png', centerX: 0, y: 26 }),
  namePlate('plate', { x: 70, y: 140 }),
  image('desc', { skin: 'zhuanSuGift/img_desc.png', centerX: 0, y: 532 }),
  list('_priceList', { ...row, cell: PackPriceItemUI, y: 604, maxWidth: 586, height: 44, spaceX: 30 }),
  image('', { skin: 'common/img_tipsBg2.png', sizeGrid: '10,14,10,12', x: 24, y: 650, width: 597, height: 150 }),
  itemGridHBox('_list', { x: 40, y: 676, width: 565, height: 98, align: 'center' }),
  label('txt_limit', { centerX: 0, y: 814 }),
  image('ylq', { skin: 'common/img_hasGet.png', centerX: 0, y: 842, visible: false }),
  box(
    'btnBox',
    { centerX: 0, y: 852, width: 224, height: 72, visible: false },
    button('', { skin: 'zhuanSuGift/btn_an2.png', width: 280, height: 90, scaleX: 0.8, scaleY: 0.8 }),
    fontImage('txt_price', {
      skin: 'common/font_rmb2.png',
      chars: '0123456789.¥',
      centerX: 0,
      centerY: 0,
      scaleX: 1.4,
      scaleY: 1.4,
    }),
  ),
  list('_typeList', { ...row, cell: ZhuanSuGiftTypeItemUI, y: 962, maxWidth: 385, height: 147 }),
  button('btn_left', { ...arrow, x: 80, scaleX: -1 }),
  button('btn_right', { ...arrow, x: 565 }),
  button('btn_close', { skin: 'common/btn_close.png', right: 14, y: 14, width: 54, height: 54 }),
) {}
