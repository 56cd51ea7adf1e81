import { box, button, Dialog, image, layoutOf, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { windowLook } from '#ui/frames/ui/windowLook';
import { countdown } from '#ui/text/parts';
import { LimitTargetDaBiaoItemUI } from './LimitTargetDaBiaoItemUI';
import { LimitTargetGiftItemUI } from './LimitTargetGiftItemUI';
import { LimitTargetRankItemUI } from './LimitTargetRankItemUI';
import { LimitTargetTaskItemUI } from './LimitTargetTaskItemUI';

const ground = { x: 12, y: 206, width: 590, height: 624 } as const;
const rows = { x: 20, y: 214, width: 574, height: 608, spaceY: 8, vScrollBarSkin: '', selectEnable: false } as const;

export class LimitTargetUI extends layoutOf(Dialog)(
  { width: 720, height: 1020 },
  image('', { ...windowLook.ground, bottom: 74 }),
  image('', { ...windowLook.title, skin: 'limitTarget/title.png' }),
  box(
    'content',
    { ...windowLook.content, height: 840 },
    list('_rankRewardList', { ...rows, cell: LimitTargetRankItemUI, y: 14, height: 812 }),
    box(
      'orgLimitTarget',
      { width: 614, height: 840 },
      image('img_top', { x: 12, y: 12, width: 590, height: 152 }),
      countdown('txt_topTime', { y: 172, width: 614, align: 'center' }),
      image('bg1', { ...ground, skin: 'common/img_shopBg.png', sizeGrid: '12,12,12,12' }),
      image('bg2', { ...ground, skin: 'res/ui/limitTarget/img_di2.png' }),
      list('_taskList', { ...rows, cell: LimitTargetTaskItemUI }),
      list('_daBiaoList', { ...rows, cell: LimitTargetDaBiaoItemUI, height: 530, spaceY: -39 }),
      list('_liBaoList', { ...rows, cell: LimitTargetGiftItemUI }),
      button('btn_pay', {
        ...look.mainButton,
        skin: 'limitTarget/img_go.png',
        label: '立即前往',
        centerX: 0,
        y: 756,
        width: 200,
        height: 60,
        visible: false,
      }),
    ),
  ),
  tabPlus('subTab', {
    skin: 'common/tab_plus3.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: [4, 5, 1, 2, 3].map(art => `limitTarget/subLb${art}.png`).join(),
    space: 2,
    centerX: 0,
    bottom: 8,
  }),
  button('btn_close', { ...windowLook.close, name: 'close' }),
) {}
