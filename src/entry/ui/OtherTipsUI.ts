/*
 * Lays out a titled dialog in which one panel holds both a rich text and a plain label.
 */
import { button, Dialog, htmlText, image, label, layoutOf, panel } from '#engine';

const text = { font: 'SimHei', color: '#2d3f48', leading: 8, wordWrap: true } as const;

/**
 * The background stops 31 short of the right edge, which leaves room for the close button; title
 * and panel are placed by the remaining 499. Both texts start at the same corner of the panel, so
 * they would overlap if filled together. `txtLab` has a fixed height and cuts off what exceeds it.
 */
export class OtherTipsUI extends layoutOf(Dialog)(
  { width: 530, height: 697 },
  image('panelBg', { skin: 'comp2/tipsBg.png', sizeGrid: '40,40,40,40', left: 0, right: 31, top: 0, bottom: 0 }),
  image('imgTitle', { skin: 'comp2/img_titleBg.png', width: 370, height: 38, x: 64, y: 18 }),
  label('txtTitle', {
    text: '提示',
    font: 'SimHei',
    fontSize: 25,
    color: '#f7e6b5',
    align: 'center',
    valign: 'middle',
    width: 241,
    height: 38,
    x: 129,
    y: 18,
  }),
  panel(
    'txtPanel',
    { x: 23, y: 75, width: 449, height: 604, vScrollBarSkin: '' },
    htmlText('txtHtml', { ...text, fontSize: 18 }),
    label('txtLab', { ...text, fontSize: 18, width: 452, height: 603, overflow: 'hidden', mouseEnabled: false }),
  ),
  image('', { skin: 'selectService/img_closeBg.png', right: 0, top: 0 }),
  button('btnClose', { skin: 'selectService/btn_close.png', right: 4, top: 4 }),
) {}
