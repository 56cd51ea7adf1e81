import { data, htmlText, image, layout } from '#engine';
import type { BuffTipData } from '../../BuffTipData';

export class BuffTipUI extends layout(
  { mouseEnabled: false },
  data<BuffTipData>(),
  image('ground', { sizeGrid: '20,20,20,20' }),
  htmlText('text', { x: 10, y: 8, fontSize: 18, color: '#dbd0b3', leading: 6, wordWrap: true }),
) {}
