import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { nameCard } from '#ui/players/parts';
import { attributeList } from '#ui/rows/parts';
import { bandHeading } from '#ui/text/headings';
import { fontImage } from '#ui/text/parts';
import { AnQiSkillGridUI } from './AnQiSkillGridUI';
import { growthButton, onPlate, plate } from './anQiParts';

const lines = { y: 54, height: 122, align: 'center', isCentred: true } as const;

export class AnQiUpPanelUI extends layout(
  { width: 614, height: 924 },
  image('', { skin: 'res/bg/img_anQiBg1.png', width: 614, height: 360 }),
  nameCard('card', { centerX: 0, y: 10 }),
  image('nameBg', { ...plate, centerX: 0, y: 304, width: 96, height: 34 }, label('txt_anQiLv', onPlate)),
  button('btn_cz', { skin: 'anQi/btn_cz.png', stateNum: 1, right: 14, y: 262, width: 84, height: 84 }),

  bandHeading('参战技能', 372),
  button('btn_xiang1', { ...growthButton, y: 372 }),
  list('_list', { cell: AnQiSkillGridUI, centerX: 0, y: 424, repeatY: 1, spaceX: 5, hScrollBarSkin: '' }),

  bandHeading('属性加成', 552),
  button('btn_xiang2', { ...growthButton, y: 552 }),
  box(
    '',
    { x: 20, y: 604, width: 574, height: 184 },
    image('', look.inset),
    fontImage('txt_lv', { skin: 'anQi/img_num.png', chars: '0123456789级', centerX: 0, y: 10 }),
    attributeList('txt_attr1', { ...lines, x: 10, width: 554, columns: 2, spaceX: 54 }),
    attributeList('txt_attr3', { ...lines, x: 87, width: 400, columns: 1 }),
  ),
  costLine('moneyBox', { centerX: 0, y: 804, width: 300 }),
  button('btn_up', { ...look.mainButton, label: '升 级', centerX: 0, bottom: 20 }),
  image('max', { skin: 'anQi/img_max.png', centerX: 0, y: 808, width: 130, height: 98 }),
) {}
