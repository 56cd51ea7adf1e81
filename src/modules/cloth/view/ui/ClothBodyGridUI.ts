import type { BodyEntry } from '#data/roles/ClothConfig';
import { data, image, layout } from '#engine';
import { filled } from '#ui/controls/look';
import { activatableMark, cellMarks } from './clothParts';

export class ClothBodyGridUI extends layout(
  { width: 106, height: 106 },
  data<BodyEntry>(),
  image('', { ...filled, skin: 'res/head/2.png' }),
  image('head', filled),
  ...cellMarks(),
  activatableMark(),
) {}
