/*
 * Lays out a framed dialog with a title plate, a scrolling text and a close button.
 */
import { button, Dialog, htmlText, image, label, layoutOf, panel } from '#engine';

/**
 * The panel keeps 36 free at both sides and below: 36 + 548 + 36 = 620 and 56 + 768 + 36 = 860.
 * The text is as wide as the panel, so change both together. Negative offsets let the title and
 * the close button stand out over the frame.
 */
export class AnnouncePageUI extends layoutOf(Dialog)(
  { width: 620, height: 860 },
  image('panelBg', { skin: 'comp2/tipsBg.png', sizeGrid: '40,40,40,40', left: 0, right: 0, top: 0, bottom: 0 }),
  image(
    '',
    { skin: 'comp2/img_titleBg.png', width: 370, height: 46, centerX: 0, y: -14 },
    label('txtTitle', { text: '更新公告', font: 'KaiTi', fontSize: 25, color: '#f7e6b5', centerX: 0, centerY: 0 }),
  ),
  panel(
    'txtPanel',
    { x: 36, y: 56, width: 548, height: 768, vScrollBarSkin: '' },
    htmlText('txtInfo', { font: 'SimHei', fontSize: 21, color: '#2d3f48', leading: 7, width: 548, wordWrap: true }),
  ),
  image('', { skin: 'selectService/img_closeBg.png', right: -12, top: -18 }),
  button('btnClose', { skin: 'selectService/btn_close.png', right: -12, top: -18 }),
) {}
