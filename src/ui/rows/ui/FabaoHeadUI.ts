import { image, layout } from '#engine';

export class FabaoHeadUI extends layout(
  { width: 42, height: 42 },
  image('imgHead', { skin: 'common/bgHead.png', width: 80, height: 80, centerX: 0, centerY: 0 }),
) {}
