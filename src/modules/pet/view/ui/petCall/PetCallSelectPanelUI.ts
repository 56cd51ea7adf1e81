/*
 * Shows a head with its name and skill above and the heroes that can be named below, with a button
 * to confirm. A note says that the count starts over when the chosen hero turns up in a refresh.
 * Beneath the heroes runs a second list, of items with a button each.
 */
import { box, button, image, label, layout, list } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { bandHeading } from '#ui/text/headings';
import { mhtml } from '#ui/text/parts';
import { PetGrid } from '../../parts/PetGrid';
import { petLook } from '../petParts';
import { PetCallSelectItemUI } from './PetCallSelectItemUI';

/**
 * repeatY 1 makes both lists a single row that runs sideways. list2 is 600 by 100, just the size
 * of one PetCallSelectItemUI, so it shows one entry at a time.
 */
export class PetCallSelectPanelUI extends layout(
  { width: 614, height: 734 },
  image('', { ...petLook.inset, x: 20, y: 14, width: 574, height: 196 }),
  itemGrid('itemHead', { x: 44, y: 40, mouseAbled: false, mouseEnabled: false }),
  label('lblName', { x: 28, y: 150, width: 130, align: 'center', font: 'KaiTi', fontSize: 27 }),
  label('', { text: '参战技能', x: 176, y: 40, font: 'KaiTi', fontSize: 26, color: '#b5541c' }),
  mhtml('htmlSkill', { x: 176, y: 84, width: 396, height: 114, leading: 8, wordWrap: true }),
  bandHeading('指定侠客', 228),
  label('txt_desc', { text: '刷新选中侠客时，次数累计会重置', centerX: 0, y: 278, fontSize: 21, color: '#6b7a80' }),
  image('', { ...petLook.inset, x: 20, y: 316, width: 574, height: 146 }),
  list('list', { cell: PetGrid, x: 40, y: 340, width: 534, height: 98, repeatY: 1, spaceX: 16, hScrollBarSkin: '' }),
  box(
    'box',
    { x: 7, y: 490, width: 600, height: 100 },
    list('list2', {
      cell: PetCallSelectItemUI,
      width: 600,
      height: 100,
      repeatY: 1,
      hScrollBarSkin: '',
      selectEnable: false,
    }),
  ),
  button('btnSubmit', { ...look.mainButton, label: '确 定', centerX: 0, bottom: 36 }),
) {}
