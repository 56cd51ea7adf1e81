import type { BuffInstance } from '#data/skills/BuffInstance';
import { data, htmlText, image, label, layout } from '#engine';

export class BuffItem_mobileUI extends layout(
  { width: 335, height: 60 },
  data<BuffInstance>(),
  image('line', { skin: 'itemRes/img_line.png', width: 335, y: 58 }),
  image('icon', { x: 5, y: 5, width: 24, height: 24 }),
  label('nameTxt', { x: 40, y: 5, fontSize: 18 }),
  label('numTxt', { y: 5, fontSize: 18, color: '#fca300' }),
  label('timeTxt', { x: 207, y: 5, width: 119, fontSize: 14, align: 'right', color: '#dbd0b3' }),
  htmlText('descTxt', { x: 40, y: 29, width: 268, fontSize: 16, color: '#dbd0b3', leading: 6, wordWrap: true }),
) {}
