import { box, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import type { BodhiLevel } from '../../BodhiSlurryConfig';

export interface BodhiRung {
  readonly level: BodhiLevel;
  readonly isFirst: boolean;
  readonly isLast: boolean;
  /** Buying the privilege activates it. */
  readonly isOnSale: boolean;
}

export class BodhiSlurryItemUI extends layout(
  { width: 611, height: 130 },
  data<BodhiRung>(),
  image('imgLine', { skin: 'bodhiSlurry/img_shu.png', x: 34, width: 10, top: 0, bottom: 0 }),
  image('imgProgress', { skin: 'bodhiSlurry/img_circle.png', x: 2, y: 28, width: 74, height: 74 }),
  label('lblName', { ...look.outlined, x: 2, width: 74, centerY: 0, align: 'center' }),
  image('bg', { skin: 'bodhiSlurry/img_di0.png', sizeGrid: '14,14,14,14', left: 84, right: 0, top: 5, bottom: 5 }),
  box(
    'spProp',
    { x: 94, y: 20, width: 104, height: 90 },
    image('iconProp', { x: 4, width: 46, height: 46 }),
    label('', { text: '消耗', x: 52, y: 10, fontSize: 21 }),
    label('lblCondition', { y: 54, width: 104, align: 'center', fontSize: 26, color: '#b5541c' }),
  ),
  label('lblActive', {
    text: '解锁后\n激活',
    x: 94,
    width: 104,
    centerY: 0,
    align: 'center',
    leading: 8,
    color: '#b5541c',
  }),
  label('lblDes', { x: 208, centerY: 0, leading: 12, fontSize: 21 }),
  image('iconGeted', { right: 8, centerY: 0, width: 92, height: 70 }),
) {}
