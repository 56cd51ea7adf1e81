/*
 * Draws a stretch of path as a filling over a ground, with its `y` on the middle line.
 */
import { image, layout } from '#engine';

const filled = { left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '0,2,0,2' };

export class PathSegmentUI extends layout(
  { width: 60, height: 14, anchorY: 0.5, mouseEnabled: false },
  image('ground', { skin: 'tianFu/img_jdBg.png', ...filled }),
  image('filling', { skin: 'tianFu/img_jd.png', ...filled }),
) {}
