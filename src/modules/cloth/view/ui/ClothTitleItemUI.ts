import type { TitleRow, WardrobeEntry } from '#data/roles/ClothConfig';
import { data, image, layout } from '#engine';
import { movieBitmap } from '#ui/animation/parts';
import { cellMarks } from './clothParts';

export class ClothTitleItemUI extends layout(
  { width: 292, height: 130 },
  data<WardrobeEntry<TitleRow>>(),
  image('', { skin: 'cloth/img_titleDi.png', x: 4, y: 4, width: 284, height: 122 }),
  movieBitmap('movie', { x: 146, y: 65, alignCenter: true }),
  ...cellMarks(),
) {}
