/*
 * Lays out the dialog for choosing a server: categories on the left, the servers of one on the
 * right, and a legend of the state pictures below.
 */
import { box, button, Dialog, hbox, image, label, layoutOf, list } from '#engine';
import { CateItemUI } from './CateItemUI';
import { ServerItemUI } from './ServerItemUI';

/**
 * Shared by the captions of the legend; a width of 62 sets the next picture apart, which the last
 * caption does not need.
 */
const legend = { font: 'SimHei', fontSize: 18, color: '#6b5636' } as const;

/**
 * The lists are exactly as wide as their cells, 196 and 348, so resize them together. The
 * categories end at 26 + 196 = 222, the dividing line stands at 237 and the servers start at 252.
 * Both lists end at 46 + 766 = 812, ten above the legend. `txtState` has the place and width of
 * the server list and lies over its middle, so it suits a list without entries.
 */
export class ServiceSelectPageUI extends layoutOf(Dialog)(
  { width: 631, height: 867 },
  image('panelBg', { skin: 'comp2/tipsBg.png', sizeGrid: '40,40,40,40', left: 0, right: 0, top: 0, bottom: 0 }),
  image(
    'imgTitle',
    { skin: 'comp2/img_titleBg.png', width: 370, height: 46, centerX: 0, y: -14 },
    label('', { text: '服务器选择', font: 'KaiTi', fontSize: 27, color: '#f7e6b5', centerX: 0, centerY: 0 }),
  ),
  list('listCategory', { cell: CateItemUI, x: 26, y: 46, width: 196, height: 766, spaceY: 5, vScrollBarSkin: '' }),
  box('', { backColor: '#d4c394', width: 1, height: 766, x: 237, y: 46 }),
  list('listService', { cell: ServerItemUI, x: 252, y: 46, width: 348, height: 766, spaceY: 7, vScrollBarSkin: '' }),
  label('txtState', {
    font: 'SimHei',
    fontSize: 21,
    color: '#6b5636',
    x: 252,
    y: 390,
    width: 348,
    align: 'center',
    wordWrap: true,
  }),
  hbox(
    '',
    { centerX: 0, y: 822, space: 8, align: 'middle' },
    image('', { skin: 'selectService/weiArea.png' }),
    label('', { ...legend, text: '维护', width: 62 }),
    image('', { skin: 'selectService/qidai.png' }),
    label('', { ...legend, text: '期待', width: 62 }),
    image('', { skin: 'selectService/putong.png' }),
    label('', { ...legend, text: '流畅', width: 62 }),
    image('', { skin: 'selectService/hotArea.png' }),
    label('', { ...legend, text: '爆满' }),
  ),
  image('', { skin: 'selectService/img_closeBg.png', right: -12, top: -18 }),
  button('btnClose', { skin: 'selectService/btn_close.png', right: -12, top: -18 }),
) {}
