import { box, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { goalBar } from '#ui/controls/parts';
import { itemGrid } from '#ui/items/parts';

const plate = { ...look.darkPlate, width: 116, height: 32 } as const;
const words = { width: 116, y: 4, align: 'center', fontSize: 19, color: '#ffe08a' } as const;

export class LotteryGridUI extends layout(
  { width: 104, height: 103 },
  image('', { skin: 'lottery/img_cell.png', width: 104, height: 103 }),
  itemGrid('itemGrid', { centerX: 0, centerY: 0 }),
  box(
    'xlBg1',
    { x: -138, y: 26, visible: false },
    image('', plate),
    label('txt_xl1', words),
    goalBar('jd', { x: 5, y: 38, width: 106 }),
  ),
  box('xlBg2', { x: 126, y: 26, visible: false }, image('', plate), label('txt_xl2', words)),
) {}
