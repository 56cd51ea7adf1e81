import { box, button, Dialog, data, image, label, layout, layoutOf, list } from '#engine';
import type { AssembleCollectTypeVO, AssembleGiftVO } from '#proto';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { itemGrid } from '#ui/items/parts';
import { PackRow } from '#ui/rewards/PackRow';
import { countdown, mhtml } from '#ui/text/parts';

export class YingHaoJjShouJiItemUI extends layout(
  { width: 582, height: 124 },
  data<AssembleCollectTypeVO>(),
  image('', look.row),
  image('icon', { x: 18, centerY: 0, width: 88, height: 88 }),
  label('txt_name', { x: 124, y: 18, font: 'KaiTi', fontSize: 28, color: '#8a5a1e' }),
  mhtml('txt_desc', { x: 124, y: 58, width: 430, fontSize: 21, wordWrap: true }),
  label('txt_jd', { right: 24, y: 20 }),
) {}

export class YingHaoJjLiBaoItemUI extends layoutOf(PackRow)(
  { width: 582, stampSkin: 'yingHaoJj/img_ylq.png' },
  data<AssembleGiftVO>(),
) {}

const page = { x: 72, y: 116, width: 582, height: 900, mouseThrough: true };
const rows = { width: 582, spaceY: 8, vScrollBarSkin: '' };
const corner = { ...look.sideButton, y: 126, width: 110, height: 44, labelSize: 21 };

export class YingHaoJjPanelUI extends layoutOf(Dialog)(
  { width: 714, height: 1170 },
  image('', { skin: 'res/bg/shopBg.png', width: 714, height: 1080 }),
  image('imgTitle', { x: 366, y: 58, anchorX: 0.5, anchorY: 0.5 }),
  box('pages', page),
  box(
    'box3',
    page,
    label('', { text: '掉落道具', x: 12, y: 66, font: 'KaiTi', fontSize: 28, color: '#8a5a1e' }),
    itemGrid('icon3', { x: 140, y: 40 }),
    list('_list3', { ...rows, cell: YingHaoJjShouJiItemUI, y: 140, height: 756 }),
  ),
  box('box4', page, list('_list4', { ...rows, cell: YingHaoJjLiBaoItemUI, y: 56, height: 840 })),
  box(
    '',
    { x: 334, y: 120, width: 316, height: 36, mouseEnabled: false },
    image('', look.row),
    countdown('txt_time1', { centerX: 0, centerY: 0 }),
  ),
  button('btn_rank', { ...corner, x: 82, label: '排行榜' }),
  button('btn_gift', { ...corner, x: 200, label: '排行奖励' }),
  button('btnClose', { ...look.close, name: 'btnClose', right: 12, top: 14 }),
  tabPlus('tab', { skin: 'common/tab_plus2.png', stateNum: 2, labelStateNum: 2, space: 2, centerX: 6, bottom: 34 }),
) {}
