import { button, layout } from '#engine';

export class TipsFootUI extends layout(
  { height: 85, centerX: 0 },
  button('btn', { skin: 'common/btn_1.png', y: 20, labelFont: 'KaiTi', labelSize: 32, labelColors: '#fefeff' }),
) {}
