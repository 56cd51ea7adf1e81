/*
 * Lays out the small squad slot that PetPanel uses for both helpers. PetSlot fills it and expects
 * the same part names as in PetBattleItemUI.
 */
import { box, button, image, label, layout } from '#engine';
import { petFigure, petLook, petNamePlate } from '../petParts';

/**
 * boxAnim holds the body, plate and change button, so hiding it leaves btnAdd and lblLock for an
 * empty slot.
 */
export class PetBattleItem1UI extends layout(
  { width: 292, height: 192 },
  image('', { skin: 'res/bg/img_cgBg.png', x: 110, y: 146, width: 136, height: 45 }),
  box(
    'boxAnim',
    { width: 292, height: 192 },
    petFigure('sp', { x: 178, y: 162, bodyScale: 0.45 }),
    petNamePlate('plate', { x: 28, y: 40, scaleX: 0.65, scaleY: 0.65 }),
    button('btnChange', { skin: 'common/btn_change.png', right: 0, y: 4, width: 46, height: 46 }),
  ),
  image('btnAdd', { skin: 'pet/img_toAdd.png', x: 142, y: 40, width: 72, height: 72 }),
  label('lblLock', { ...petLook.light, text: '武神之路解锁', centerX: 32, y: 118, fontSize: 20, visible: false }),
  image('lblTitle', { x: 4, y: 4 }),
) {}
