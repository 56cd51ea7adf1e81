/*
 * Stacks three pictures of 100 by 100 in the middle of a 130 by 130 cell, with a level plate below
 * them. The plate spans y 114 to 140, so it reaches 10 pixels beyond the cell.
 */
import { data, image, label, layout } from '#engine';
import type { ChatUserVO } from '#proto';

const picture = { centerX: 0, centerY: 0, width: 100, height: 100 } as const;

export class HeadItemUI extends layout(
  { width: 130, height: 130 },
  data<Pick<ChatUserVO, 'head' | 'stage'> | undefined>(),
  image('headBg', picture),
  image('img_head', { ...picture, isOverlay: true }),
  image('kuang', { ...picture, isOverlay: true }),
  image(
    'levelBg',
    { centerX: 0, y: 114, width: 104, height: 26 },
    label('txt_level', {
      width: 84,
      height: 20,
      centerX: 0,
      centerY: 0,
      align: 'center',
      valign: 'middle',
      fontSize: 16,
      color: '#fbf9fa',
    }),
  ),
) {}
