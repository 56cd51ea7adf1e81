import { data, image, layout } from '#engine';
import type { RegularActivity_VO } from '#proto';

export interface ActivityTab {
  readonly activity: RegularActivity_VO;
  /** 0 for none. */
  readonly redId: number;
}

export class ActivityTabUI extends layout(
  { width: 124, height: 116 },
  data<ActivityTab>(),
  image('selectBox', { skin: 'common/img_select.png', sizeGrid: '10,10,10,10', width: 124, height: 116 }),
  image('imgLabel', { x: 7, y: 10, width: 110, height: 96 }),
) {}
