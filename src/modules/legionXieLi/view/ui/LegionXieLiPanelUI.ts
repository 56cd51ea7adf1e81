import { box, button, data, image, label, layout, list } from '#engine';
import type { GuildCooperationMain_C } from '#proto';
import { look } from '#ui/controls/look';
import { countdown } from '#ui/text/parts';
import { LegionXieLiItemUI } from './LegionXieLiItemUI';
import { LegionXieLiNameItemUI } from './LegionXieLiNameItemUI';

export class LegionXieLiPanelUI extends layout(
  { width: 614, height: 950 },
  data<GuildCooperationMain_C>(),
  image('', { skin: 'res/bg/img_legionXieLi.png', x: 20, y: 14, width: 574, height: 190 }),
  button('tanHao', { skin: 'common/img_notice.png', stateNum: 1, right: 28, y: 22, width: 42, height: 42 }),
  countdown('txt_time', { x: 30, y: 226, color: '#2c925b' }),
  button('btn_go', { ...look.mainButton, label: '前往充值', labelSize: 26, width: 150, height: 50, right: 20, y: 214 }),
  list('_list1', { cell: LegionXieLiItemUI, x: 20, y: 274, width: 574, height: 520, spaceY: 6, vScrollBarSkin: '' }),
  box(
    '',
    { x: 20, y: 804, width: 574, height: 128 },
    image('', look.inset),
    label('txt_num', { font: 'KaiTi', fontSize: 24, color: '#8a5a1e', centerX: 0, y: 12 }),
    list('_list2', {
      cell: LegionXieLiNameItemUI,
      x: 11,
      y: 48,
      width: 552,
      height: 70,
      repeatX: 4,
      vScrollBarSkin: '',
    }),
  ),
) {}
