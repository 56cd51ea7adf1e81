import { box, button, data, image, label, layoutOf, list } from '#engine';
import type { SignMain_C } from '#proto';
import { movieBone } from '#ui/animation/parts';
import { look } from '#ui/controls/look';
import { TabFrame2UI } from '#ui/frames/ui/TabFrame2UI';
import { itemGridHBox } from '#ui/items/parts';
import { DailySignItemUI } from './DailySignItemUI';

export class DailySignPanelUI extends layoutOf(TabFrame2UI)(
  { height: 900 },
  data<SignMain_C>(),
  image('', { skin: 'dailySign/img_banner.png', x: 86, y: 108, width: 559, height: 140 }),
  movieBone('_eff', {
    x: 560,
    y: 176,
    scaleY: -1,
    rotation: 90,
    source: 'res/animation/faBao/10443/10443.skel',
    mouseEnabled: false,
  }),
  list('_list', { cell: DailySignItemUI, x: 86, y: 260, repeatX: 3, repeatY: 2, spaceX: 9, spaceY: 8 }),
  box(
    '',
    { x: 86, y: 566, width: 559, height: 170 },
    image('', look.row),
    label('', { text: '第7天', centerX: 0, y: 12, font: 'KaiTi', fontSize: 30, color: '#b5541c' }),
    itemGridHBox('itemBox7', { type: 2, space: 12, align: 'center', left: 10, right: 10, y: 62, height: 84 }),
  ),
  label('txt_state', { centerX: 8, y: 748 }),
  button('btn_sign', { ...look.mainButton, label: '签 到', centerX: 8, y: 788, visible: false }),
  image('imgSigned', { skin: 'dailySign/img_yqd.png', centerX: 8, y: 784, width: 150, height: 80, visible: false }),
) {}
