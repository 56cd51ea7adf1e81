/*
 * Lays out the page for rerolling a hero's extra attributes: the banner, two attribute rows with
 * lock buttons, two costs and the main button.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { button, data, hbox, image, layout } from '#engine';
import { look } from '#ui/controls/look';
import { costLine } from '#ui/items/parts';
import { bandHeading } from '#ui/text/headings';
import { attributeRows, petBanner, petLook } from '../petParts';

const lock = { skin: 'pet/btn_clearLock.png', stateNum: 1, width: 56, height: 56 } as const;
/**
 * Four buttons of width 56 with three gaps of 64 take 224 + 192 = 416, centred on the page.
 */
const locks = { centerX: 0, space: 64 } as const;

/**
 * The second row of locks lies 742 - 570 = 172 below the first, the same number that attributeRows
 * gets, so a change to one needs the other.
 */
export class PetClearPanelUI extends layout(
  { width: 614, height: 974 },
  data<PetInfo>(),
  petBanner('banner', {}),
  bandHeading('额外属性', 410),
  image('', { ...petLook.inset, x: 20, y: 456, width: 574, height: 366 }),
  attributeRows({ x: 70, y: 480, width: 474, space: 40 }, 172),
  hbox(
    'boxLock1',
    { ...locks, y: 570 },
    button('lock1', lock),
    button('lock2', lock),
    button('lock3', lock),
    button('lock4', lock),
  ),
  hbox(
    'boxLock2',
    { ...locks, y: 742 },
    button('lock5', lock),
    button('lock6', lock),
    button('lock7', lock),
    button('lock8', lock),
  ),
  hbox(
    'boxCost',
    { centerX: 0, y: 844, space: 50 },
    costLine('rerollCost', { width: 170 }),
    costLine('lockCost', { width: 170 }),
  ),
  button('btnClear', { ...look.mainButton, label: '洗 炼', centerX: 0, y: 890 }),
) {}
