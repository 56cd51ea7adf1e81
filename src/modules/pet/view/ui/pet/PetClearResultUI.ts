/*
 * Sets two rows of items one above the other, with arrows between, over a button to cancel and one
 * to save.
 */
import { button, hbox, image, label, layout } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { petLook } from '../petParts';

/**
 * Each row adds its own y: the upper one ends at 32 + 80 = 112, above the arrows at 121.
 */
const row = { ...petLook.attributes, x: 20, width: 574, valign: 'middle' } as const;

export class PetClearResultUI extends layout(
  { width: 614, height: 401 },
  image('', { ...petLook.inset, x: 10, y: 12, width: 594, height: 252 }),
  itemGridHBox('itemBox1', { ...row, y: 32 }),
  hbox('boxArrows', { centerX: 0, y: 121 }),
  itemGridHBox('itemBox2', { ...row, y: 164 }),
  label('', { text: '洗炼的结果可以选择取消或者保留', centerX: 0, y: 278, fontSize: 22 }),
  button('btnCancel', { ...look.sideButton, label: '取 消', centerX: -120, y: 320 }),
  button('btnSave', { ...look.mainButton, label: '保 存', centerX: 120, y: 320 }),
) {}
