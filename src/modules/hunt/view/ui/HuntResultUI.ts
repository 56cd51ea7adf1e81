import { button, Dialog, data, image, label, layoutOf, part } from '#engine';
import type { HuntingResult_C } from '#proto';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { QualityRow } from './QualityRow';

const caption = (text: string, y: number) =>
  label('', { text, x: 72, y, font: 'KaiTi', fontSize: 26, color: '#f7e6b5' });

export class HuntResultUI extends layoutOf(Dialog)(
  { width: 720, height: 560 },
  data<HuntingResult_C>(),
  image('', {
    skin: 'res/bg/img_fight_victoryBg.png',
    sizeGrid: '229,0,88,0',
    left: 0,
    right: 0,
    top: -40,
    bottom: -40,
  }),
  image('', { skin: 'huntGame/imgResult.png', centerX: 0, y: 20 }),
  caption('逃脱猎物:', 175),
  part(QualityRow)('escaped', { x: 204, y: 170 }),
  caption('成功狩猎:', 235),
  part(QualityRow)('killed', { x: 204, y: 230 }),
  caption('获得奖励:', 324),
  itemGridHBox('itemReward', { type: 2, space: 10, x: 204, y: 296, width: 480, height: 86 }),
  button('btnReFight', { ...look.sideButton, label: '重新挑战', labelSize: 28, centerX: -120, y: 426 }),
  button('btnGetReward', { ...look.mainButton, label: '领取奖励', labelSize: 28, centerX: 120, y: 426 }),
) {}
