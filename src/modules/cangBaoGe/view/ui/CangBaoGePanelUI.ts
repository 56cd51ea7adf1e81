import { box, button, Dialog, data, hbox, image, label, layoutOf, list, part } from '#engine';
import type { GuildTreasureShopMain_C } from '#proto';
import { RoleDisplay } from '#ui/bodies/RoleDisplay';
import { look } from '#ui/controls/look';
import { lightDialog } from '#ui/messages/ui/lightDialog';
import { mhtml } from '#ui/text/parts';
import { CangBaoGeGridUI } from './CangBaoGeGridUI';
import { CangBaoGeItemUI } from './CangBaoGeItemUI';

const diamond = { skin: 'common/img_iconStone.png', width: 40, height: 40 } as const;
const figure = {
  fontSize: 32,
  color: '#ffe08a',
  stroke: 3,
  strokeColor: '#45230a',
  height: 40,
  valign: 'middle',
} as const;

export class CangBaoGePanelUI extends layoutOf(Dialog)(
  { width: 651, height: 1000 },
  data<GuildTreasureShopMain_C>(),
  ...lightDialog('藏宝阁'),
  image('', { skin: 'cangBaoGe/img_shop.png', x: 31, y: 78, width: 589, height: 430 }),
  part(RoleDisplay)('imgRole', { x: 200, y: 488, bodyScale: 1, mouseEnabled: false }),
  image(
    'imgPop',
    { skin: 'common/img_chatleftbg2.png', sizeGrid: '31,67,39,65', x: 270, y: 104, width: 366, height: 116 },
    label('txt_pop', {
      text: '便宜这么多，还犹豫什么呢？',
      x: 48,
      y: 24,
      width: 266,
      height: 70,
      fontSize: 22,
      wordWrap: true,
      leading: 6,
      valign: 'middle',
    }),
  ),
  list('goods', {
    cell: CangBaoGeGridUI,
    x: 290,
    y: 330,
    width: 322,
    height: 112,
    repeatY: 1,
    spaceX: 10,
    hScrollBarSkin: '',
  }),
  hbox(
    '',
    { centerX: 0, y: 522, space: 20 },
    image(
      'moneyBox',
      { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', width: 230, height: 56 },
      label('', { text: '售价', font: 'KaiTi', fontSize: 26, color: '#fbf9fa', x: 20, centerY: 0 }),
      image('', { ...diamond, x: 80, centerY: 0 }),
      label('price1', { ...figure, x: 124, centerY: 0 }),
      box('line', { backColor: '#ff5a4a', x: 78, y: 27, width: 136, height: 4, rotation: -3 }),
    ),
    image(
      'priceBg',
      { skin: 'cangBaoGe/img_cutPrice.png', width: 230, height: 56 },
      label('', { text: '现价', font: 'KaiTi', fontSize: 26, color: '#fbf9fa', x: 20, centerY: 0 }),
      image('', { ...diamond, x: 80, centerY: 0 }),
      label('price2', { ...figure, x: 124, centerY: 0 }),
    ),
  ),
  button('btn_buy', { ...look.mainButton, labelSize: 28, width: 190, centerX: 0, y: 592 }),
  image('ygm', { skin: 'common/img_hasBuy.png', centerX: 0, y: 580, visible: false }),
  image('hen', {
    skin: 'cangBaoGe/img_cut.png',
    x: 210,
    y: 520,
    width: 230,
    height: 60,
    visible: false,
    mouseEnabled: false,
  }),
  image('dao', {
    skin: 'cangBaoGe/img_dao.png',
    x: 520,
    y: 590,
    width: 100,
    height: 100,
    anchorX: 1,
    anchorY: 1,
    visible: false,
    mouseEnabled: false,
  }),
  box(
    '',
    { x: 31, y: 676, width: 589, height: 290 },
    image('', look.inset),
    hbox(
      '',
      { x: 34, y: 14, space: 4 },
      mhtml('txt_now', { height: 34, valign: 'middle' }),
      image('icon', { ...diamond, width: 34, height: 34 }),
      label('txt_val', { color: '#2c925b', height: 34, valign: 'middle' }),
    ),
    button('tanHao', { skin: 'common/btn_xiang.png', right: 20, y: 10, width: 42, height: 42 }),
    image('', { ...look.divider, left: 20, right: 20, y: 56 }),
    list('_list', { cell: CangBaoGeItemUI, x: 24, y: 68, width: 540, height: 210, vScrollBarSkin: '' }),
    label('txt_tip', { text: '暂无人参与议价', color: '#6f7d80', centerX: 0, centerY: 26, visible: false }),
  ),
  hbox(
    'boxCut',
    { x: 325, anchorX: 0.5, anchorY: 0.5, space: 4, visible: false, mouseEnabled: false },
    label('', { ...figure, text: '-', fontSize: 44 }),
    image('', diamond),
    label('txt_cut', { ...figure, fontSize: 44 }),
  ),
) {}
