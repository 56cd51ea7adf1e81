import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import type { FrameTab } from '../FrameTab';

/** An entry of a hub. */
export class TabFrame3ItemUI extends layout(
  { width: 312, height: 108 },
  data<FrameTab>(),
  image('bg', { width: 312, height: 108 }),
  image('imgName', { x: 24, y: 20 }),
  image('numBg', {
    ...look.darkPlate,
    right: 10,
    y: 68,
    height: 30,
    visible: false,
  }),
  label('lblFunName', { x: 24, y: 20 }),
  label('lblState', { x: 84, y: 70, width: 180, fontSize: 23, align: 'right', stroke: 3, strokeColor: '#1c1416' }),
) {}
