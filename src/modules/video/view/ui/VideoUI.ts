import { box, data, image, layout } from '#engine';
import type { VideoDescription } from '../../VideoDescription';

export class VideoUI extends layout(
  { centerX: 0, centerY: 0 },
  data<VideoDescription>(),
  image('imgBg', { sizeGrid: '10,10,10,10', left: 0, right: 0, top: 0, bottom: 0 }),
  box('area'),
) {}
