/*
 * Lists the extra attributes a hero may gain in a dark popup, as cells that can't be selected.
 */
import { label, layout, list } from '#engine';
import { darkPopup } from '#ui/messages/ui/darkPopup';
import { PetPassiveCellUI } from './PetPassiveCellUI';

/**
 * Four cells of 80 with gaps of 30 take 4 * 80 + 3 * 30 = 410 of the list's 418.
 */
export class PetPassiveTipUI extends layout(
  { width: 493, height: 812 },
  ...darkPopup('额外属性'),
  label('', { text: '任何侠客都有概率获取以下额外属性', centerX: 0, y: 70, fontSize: 22, color: '#fbf9fa' }),
  list('list', {
    cell: PetPassiveCellUI,
    x: 41,
    y: 106,
    width: 418,
    height: 686,
    repeatX: 4,
    spaceX: 30,
    spaceY: 14,
    vScrollBarSkin: '',
    selectEnable: false,
  }),
) {}
