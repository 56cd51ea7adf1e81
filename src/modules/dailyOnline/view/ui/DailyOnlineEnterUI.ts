import { image, layout } from '#engine';

export class DailyOnlineEnterUI extends layout(
  { width: 90, height: 90, centerX: 0, bottom: 501, mouseThrough: true },
  image('box', {
    skin: 'res/icon/funcIcon/70113.png',
    x: 45,
    y: 45,
    width: 90,
    height: 90,
    anchorX: 0.5,
    anchorY: 0.5,
  }),
) {}
