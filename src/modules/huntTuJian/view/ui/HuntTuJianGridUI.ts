import { data, image, label, layout } from '#engine';
import type { Piece } from '../../bookRules';

export class HuntTuJianGridUI extends layout(
  { width: 84, height: 114 },
  data<Piece>(),
  image('bg', { width: 84, height: 84 }),
  image('icon', { x: 6, y: 6, width: 72, height: 72 }),
  label('txt_num', { centerX: 0, y: 88, fontSize: 21 }),
) {}
