import { box, button, image, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { emblemButton } from '#ui/controls/plates';
import { MiFaTypeSubItemUI } from './MiFaCellsUI';

const emblem = { y: 240 } as const;
const newMark = (index: number) =>
  ({
    skin: 'miFa/img_new.png',
    x: 24 + 144 * index,
    y: 334,
    width: 36,
    height: 36,
    visible: false,
    mouseEnabled: false,
  }) as const;

export class MiFaPanelUI extends layout(
  { width: 614, height: 974 },
  image('', { skin: 'res/bg/img_miFaLibrary.jpg', width: 614, height: 336 }),
  box('slotBox', { y: 19, width: 614, height: 200 }),
  button('tanHao', { skin: 'common/img_notice.png', stateNum: 1, x: 20, y: 276 }),
  emblemButton('btn_edit', 'miFa/btn_bjzh.png', { ...emblem, right: 204, visible: false }),
  emblemButton('btn_fs', 'miFa/btn_fs.png', { ...emblem, right: 110, visible: false }),
  emblemButton('btn_change', 'miFa/btn_ghzh.png', { ...emblem, right: 16 }),
  box('', { x: 10, y: 404, width: 594, height: 476 }, image('', look.inset)),
  tabPlus('btn_tab', {
    skin: 'common/tab_plus3.png',
    stateNum: 2,
    labelStateNum: 2,
    labelSkin: 'miFa/lb1.png,miFa/lb2.png,miFa/lb3.png,miFa/lb4.png',
    x: 23,
    y: 348,
    space: 8,
  }),
  image('xin0', newMark(0)),
  image('xin1', newMark(1)),
  image('xin2', newMark(2)),
  image('xin3', newMark(3)),
  list('_list', {
    cell: MiFaTypeSubItemUI,
    x: 17,
    y: 416,
    width: 580,
    height: 454,
    repeatX: 4,
    spaceY: 12,
    vScrollBarSkin: '',
  }),
  button('btn_tuJian', { ...look.sideButton, label: '武技图鉴', labelSize: 28, centerX: -130, bottom: 18 }),
  button('btn_get', { ...look.mainButton, label: '获取武技', labelSize: 28, centerX: 130, bottom: 18 }),
) {}
