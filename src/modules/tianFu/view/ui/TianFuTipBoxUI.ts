/*
 * Lays out the talent box with its costs hanging from the top and its odds, verdicts and button
 * from the bottom, so that a change of height moves the lower part alone. The two verdicts and the
 * button share one place, and the owner has to show one at a time.
 */
import { box, button, image, label, layout, vbox } from '#engine';
import { look } from '#ui/controls/look';
import { mhtml } from '#ui/text/parts';

const costRow = { width: 340, height: 44 };
const icon = { x: 50, width: 44, height: 44 };
const amount = { x: 104, centerY: 0 };
/**
 * At height 328 the odds begin at 328 - 104 - 30 = 194, below two cost rows that end at 88 + 92 =
 * 180.
 */
const verdict = { centerX: 0, bottom: 44, font: 'KaiTi', fontSize: 30 };

export class TianFuTipBoxUI extends layout(
  { width: 380, height: 330, centerX: 0, centerY: 0 },
  image('', { skin: 'tianFu/img_tipBg.png', sizeGrid: '30,30,30,30', left: 0, right: 0, top: 0, bottom: 0 }),
  label('txt_attr', { centerX: 0, y: 26, fontSize: 28 }),
  image('', { ...look.divider, x: 20, y: 68, width: 340 }),
  vbox(
    'boxCosts',
    { x: 20, y: 88, space: 4 },
    box('box1', costRow, image('icon1', icon), label('txt_val1', amount)),
    box('box2', costRow, image('icon2', icon), label('txt_val2', amount)),
  ),
  mhtml('txt_cgl', { x: 20, bottom: 104, width: 340, height: 30, align: 'center' }),
  label('yjh', { text: '属性已激活', color: '#2c925b', ...verdict }),
  label('txt_tip', { text: '境界等级不足', color: '#e74444', ...verdict }),
  button('btn_jh', { ...look.mainButton, label: '激 活', centerX: 0, bottom: 28 }),
) {}
