import type { IncomeLine } from '#data/progress/AdventureConfig';
import { data, image, layout } from '#engine';
import { mhtml } from '#ui/text/parts';

export class MaoXianSyItemUI extends layout(
  { width: 220, height: 36 },
  data<IncomeLine>(),
  image('icon', { x: 8, centerY: 0, width: 30, height: 30 }),
  mhtml('txt_info', { x: 46, centerY: 0 }),
  image('jt', { skin: 'common/img_jt3.png', right: 0, centerY: 0, visible: false }),
) {}
