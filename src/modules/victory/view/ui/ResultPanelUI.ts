import { box, button, Dialog, data, hbox, image, label, layoutOf } from '#engine';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { mhtml } from '#ui/text/parts';
import { closeTip, ground, rewards, title, words } from './resultParts';

export class ResultPanelUI extends layoutOf(Dialog)(
  { width: 720, height: 540, mouseThrough: true },
  data<FightResultVO>(),
  image('bg', { ...ground, sizeGrid: '229,0,88,0', top: -74, bottom: -50 }),
  image('img_sl', { ...title, y: -59 }),
  mhtml('txtResult0', { ...words, width: 688, y: 129 }),
  mhtml('txtResult', { ...words, width: 688, y: 158 }),
  itemGridHBox('rewardList', { ...rewards, y: 164 }),
  hbox('boxLose', { centerX: 0, y: 204, space: 16, mouseThrough: true }),
  label('tipBottom', { ...closeTip, height: 46, bottom: -40 }),
  button('btnReplay', {
    skin: 'common/btn_4.png',
    label: '重播',
    labelColors: '#ead3ad',
    sizeGrid: '10,14,10,14',
    width: 88,
    height: 42,
    right: 20,
    y: 60,
  }),
  box(
    'boxAutoNext',
    { width: 424, height: 105, centerX: 0, y: 410, mouseThrough: true },
    button('btnExit', { ...look.sideButton, label: '退 出', left: 0 }),
    button('btnAttr', { ...look.mainButton, label: '选择加成', centerX: 0 }),
    button('btnNext', { ...look.mainButton, label: '下一关', right: 0 }),
    label('tipCount', { ...words, fontSize: 25, y: 77 }),
  ),
) {}
