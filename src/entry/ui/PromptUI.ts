/*
 * Lays out a small question: a text above a row with a button to agree and one to refuse.
 */
import { button, Dialog, hbox, htmlText, image, layoutOf } from '#engine';

const caption = { labelFont: 'SimHei', labelSize: 23, labelColors: '#fefeff' } as const;

/**
 * `maskBg` follows the edges of the dialog, while `bg` keeps its own size in the middle. Enlarging
 * the dialog thus widens only the mask around the question.
 */
export class PromptUI extends layoutOf(Dialog)(
  { width: 401, height: 150 },
  image('maskBg', { skin: 'comp2/txtBg.png', sizeGrid: '4,4,4,4', left: 0, right: 0, top: 0, bottom: 0 }),
  image(
    'bg',
    { skin: 'comp2/promptBg.png', sizeGrid: '20,20,20,20', width: 401, height: 150, centerX: 0, centerY: 0 },
    htmlText('lbltip', { font: 'SimHei', fontSize: 23, color: '#4a3126', leading: 5, centerX: 0, y: 26 }),
    hbox(
      'boxBtn',
      { space: 30, height: 80, align: 'middle', centerX: 0 },
      button('btnYes', { ...caption, skin: 'comp2/btn_110_1.png', label: '确 定' }),
      button('btnNo', { ...caption, skin: 'comp2/bnt_3_2.png', label: '拒 绝' }),
    ),
  ),
) {}
