import type { TowerStageRow } from '#data/contests/XiangMoTaData';
import { data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';

export class XiangMoTaGiftRankItemUI extends layout(
  { width: 574, height: 104 },
  data<{ pzVO: TowerStageRow; state: boolean }>(),
  image('', look.row),
  label('txt_tg', { x: 22, y: 18, font: 'KaiTi', fontSize: 27, color: '#8a4b1c' }),
  label('', { text: '扫荡可获得：', x: 22, y: 58, fontSize: 21 }),
  itemGridHBox('_list', { type: 4, space: 10, x: 180, y: 20, width: 250, height: 66 }),
  image('ydc', { skin: 'common/img_hasComplete.png', right: 14, centerY: 0 }),
  image('wwc', { skin: 'common/img_hasNotReach.png', right: 14, centerY: 0 }),
) {}
