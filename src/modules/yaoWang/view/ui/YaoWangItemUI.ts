import { box, button, data, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { priceButton } from '#ui/controls/parts';
import { itemGridHBox } from '#ui/items/parts';
import type { Barrier } from '../../YaoWangConfig';

const action = { labelSize: 26, width: 142, height: 52 };
const hint = { fontSize: 19, color: '#74848e', align: 'center', wordWrap: true, width: 116 } as const;

export class YaoWangItemUI extends layout(
  { width: 574, height: 128 },
  data<Barrier>(),
  image('', look.row),
  image(
    'headBg',
    { skin: 'common/bgHead.png', x: 12, y: 10, width: 108, height: 108 },
    image('head', { width: 108, height: 108 }),
  ),
  label('txt_jie', { x: 132, y: 8, font: 'KaiTi', fontSize: 25, color: '#8a4b1c' }),
  itemGridHBox('_list', { type: 3, space: 6, x: 130, y: 40, width: 256, height: 82 }),
  box(
    'box_sweep',
    { right: 10, y: 16, width: 166, height: 96 },
    label('txt_count', { centerX: 0, y: 4, fontSize: 20 }),
    button('btn_free', { ...look.mainButton, ...action, label: '免费扫荡', centerX: 0, bottom: 4 }),
    priceButton('btn_buy', { centerX: 0, bottom: 5 }),
  ),
  button('btn_fight', {
    ...look.mainButton,
    ...action,
    skin: 'yaoWang/btn_fight.png',
    label: '挑 战',
    right: 22,
    centerY: 0,
  }),
  label('txt_tip2', { ...hint, text: '请先完成上一关挑战', width: 100, right: 43, centerY: 0 }),
  box(
    'lock',
    { right: 10, centerY: 0, width: 166, height: 76 },
    image('', { skin: 'common/img_lock.png', centerX: 0 }),
    label('txt_lockTip', { ...hint, width: 166, y: 52 }),
  ),
  image('ytz', { skin: 'common/img_hasFight.png', right: 32, centerY: 0 }),
) {}
