import { button, data, image, label, layout, list } from '#engine';
import type { HuntingPVPChallengeVO } from '#proto';
import { look } from '#ui/controls/look';
import { powerPlate } from '#ui/controls/plates';
import { HuntZdGridUI } from './HuntZdGridUI';

export class HuntZdItemUI extends layout(
  { width: 574, height: 156 },
  data<{ rival: HuntingPVPChallengeVO; count: number }>(),
  image('', look.row),
  image('body', { skin: 'huntZd/img_rival.png', x: 4, y: 8, width: 118, height: 140 }),
  label('txt_name', { x: 128, y: 18, width: 200 }),
  powerPlate('power', { right: 10, y: 10 }),
  list('list', { cell: HuntZdGridUI, x: 126, y: 60, width: 284, repeatY: 1, hScrollBarSkin: '' }),
  button('btn_fight', { ...look.mainButton, label: '争 夺', labelSize: 28, right: 14, y: 76, width: 142, height: 52 }),
  image('win', { skin: 'huntZd/img_zdcg.png', right: 24, y: 56 }),
) {}
