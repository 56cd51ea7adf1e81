import { button, image, label, layout, panel, vbox } from '#engine';
import { look } from '#ui/controls/look';

export class LegionFightRankGiftPanelUI extends layout(
  { width: 614, height: 860 },
  panel('panel', { x: 20, y: 18, width: 574, height: 728, vScrollBarSkin: '' }, vbox('rows', { space: 6 })),
  image('', { ...look.inset, left: 20, right: 20, top: 756, bottom: 14 }),
  label('txt_rank', { text: '我的排名:', x: 44, y: 768 }),
  label('txt_point', { text: '我的积分:', x: 44, y: 806 }),
  button('btn_get', { ...look.mainButton, label: '领 取', right: 40, y: 772 }),
  image('ylq', { skin: 'legionFight/img_ylq.png', right: 64, y: 756, visible: false }),
) {}
