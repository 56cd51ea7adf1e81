import { box, button, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { tabPlus } from '#ui/controls/parts';
import { costLine } from '#ui/items/parts';
import { ACTION, PAGE } from './clothParts';

const overStage = { y: 20, height: 42, zOrder: 1 } as const;

/** What all pages of the wardrobe have. */
export class ClothPageUI extends layout(
  PAGE,
  image(
    '',
    { ...look.darkPlate, ...overStage, x: 20, width: 180 },
    label('txt_has', { ...look.outlined, centerX: 0, centerY: 0 }),
  ),
  image(
    'jcBox',
    { ...look.darkPlate, ...overStage, x: 434, width: 160 },
    label('', { ...look.outlined, text: '累计加成', x: 14, centerY: 0 }),
    button('', { skin: 'common/btn_xiang.png', right: 2, centerY: 0 }),
  ),
  tabPlus('btnTab', { skin: 'common/tab_plus1.png', stateNum: 2, labelStateNum: 2, space: 6, x: 16, y: 438 }),
  box('', { x: 10, y: 498, width: 594, height: 310 }, image('', look.inset)),
  costLine('needBox', { centerX: 0, y: 818, width: 300, format: String, visible: false }),
  button('btn_use', { ...look.sideButton, ...ACTION, label: '使用中' }),
  button('btn_hh', { ...look.mainButton, ...ACTION, label: '幻 化' }),
  button('btn_jh', { ...look.mainButton, ...ACTION, label: '激活解锁' }),
) {}
