import { box, button, data, image, label, layout, list } from '#engine';
import type { DTTreasureVO } from '#proto';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { DongTianGuanLiItemUI } from './DongTianGuanLiItemUI';

const BAR = { x: 61, y: 62, width: 491, height: 23, sizeGrid: '0,12,0,12' } as const;
const QUARTER = BAR.width / 4;
const count = { ...look.darkPlate, x: 50, width: 170, height: 40 } as const;
const number = { x: 66, centerY: 0, fontSize: 25, color: '#fbf9fa' } as const;
const word = (text: string) => label('', { text, x: 26, centerY: 0, fontSize: 25, color: '#f7e6b5' });

export class DongTianGuanLiPanelUI extends layout(
  { width: 614, height: 800 },
  data<readonly DTTreasureVO[]>(),
  box('', { x: 9, y: 10, width: 596, height: 176 }, image('', look.inset)),
  ...['充沛', '正常', '虚弱', '枯竭'].map((text, place) =>
    box(
      '',
      { x: BAR.x + QUARTER * place, y: 20, width: QUARTER },
      label('', { text, centerX: 0, font: 'KaiTi', fontSize: 25 }),
      box('', { centerX: 0, y: 32, width: 2, height: 10, backColor: '#a98f5f' }),
    ),
  ),
  image('', { ...BAR, skin: 'common/progBig.png' }),
  image('jd', { ...BAR, skin: 'common/progBig$progress.png' }),
  label('txt_desc', {
    text: '福宝当前状态（福宝也是需要休息呀！心疼哟...）',
    x: 20,
    width: 574,
    align: 'center',
    y: 104,
    fontSize: 22,
  }),
  label('txt_ts', { text: '前往提升体力', centerX: 0, y: 142, color: '#2c925b', underline: true, mouseEnabled: true }),
  image('', { ...count, y: 202 }, word('闲'), label('txt_free', number)),
  image('', { ...count, y: 252 }, word('总'), label('txt_total', number)),
  image('', { skin: 'dongTian/img_role1.png', centerX: -10, y: 198, width: 76, height: 96 }),
  costLine('cost', { x: 394, y: 200, width: 170 }),
  button('btn_hire', { ...look.mainButton, label: '雇 佣', x: 394, y: 236 }),
  label('txt_full', { text: '可雇佣数量已满', x: 394, y: 234, color: '#b5541c', visible: false }),
  list('_list', { cell: DongTianGuanLiItemUI, x: 9, y: 312, width: 600, height: 380, spaceY: 5, vScrollBarSkin: '' }),
  box(
    'emptyBox',
    { x: 9, y: 312, width: 596, height: 380 },
    image('', look.inset),
    image('', { skin: 'dongTian/img_role0.png', centerX: 0, y: 110, width: 110, height: 110 }),
    label('', { text: '暂无采集', centerX: 0, y: 236, font: 'KaiTi', fontSize: 28 }),
  ),
  button('btn_tx', { ...look.mainButton, label: '前往探寻', centerX: 0, bottom: 24 }),
) {}
