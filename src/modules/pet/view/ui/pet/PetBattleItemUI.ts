/*
 * Lays out the large squad slot, which PetPanel puts into boxMain. The body stands at scale 0.7
 * against 0.45 on the small layout.
 */
import { box, button, image, label, layout } from '#engine';
import { petFigure, petLook, petNamePlate } from '../petParts';

/**
 * The skin of btnAdd is a starting value that PetSlot replaces, while the text of lblLock stays
 * and only its visibility changes.
 */
export class PetBattleItemUI extends layout(
  { width: 249, height: 430 },
  image('', { skin: 'res/bg/img_cgBg.png', x: 28, y: 336, width: 216, height: 72 }),
  box(
    'boxAnim',
    { width: 249, height: 430 },
    petFigure('sp', { x: 128, y: 360, bodyScale: 0.7 }),
    petNamePlate('plate', { x: -2, y: 66, scaleX: 0.85, scaleY: 0.85 }),
    button('btnChange', { skin: 'common/btn_change.png', right: 6, y: 22, width: 46, height: 46 }),
  ),
  image('btnAdd', { skin: 'pet/img_toAdd.png', x: 92, y: 220, width: 88, height: 88 }),
  label('lblLock', { ...petLook.light, text: '激活天赋解锁', centerX: 10, y: 312, fontSize: 20, visible: false }),
  image('lblTitle', { centerX: 0, y: 26 }),
) {}
