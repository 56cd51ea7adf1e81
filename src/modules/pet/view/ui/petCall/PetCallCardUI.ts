/*
 * Draws the card of one hero on offer, with his figure, name and cost, and marks that can be laid
 * over it.
 */
import { box, data, image, label, layout } from '#engine';
import type { PetCallViewVo } from '#proto';
import { movieBitmap } from '#ui/animation/parts';
import { costLine } from '#ui/items/parts';
import { petFigure, petLook } from '../petParts';

/**
 * imgBg is anchored at its middle, so scaling it would grow the card about (95, 142), where
 * effSelect is centred too. The rest of the card is its child and would scale with it. The effect
 * is a sibling that comes first, so it lies behind the card and keeps its own size.
 */
export class PetCallCardUI extends layout(
  { width: 190, height: 285 },
  data<PetCallViewVo>(),
  movieBitmap('effSelect', { x: 95, y: 142, alignCenter: true }),
  image(
    'imgBg',
    { x: 95, y: 142, width: 190, height: 285, anchorX: 0.5, anchorY: 0.5 },
    box(
      'box',
      { x: 3, y: 3, width: 184, height: 233 },
      petFigure('sp', { x: 90, y: 205, bodyScale: 0.4, headroom: 175 }),
    ),
    image('imgQua', { x: 8, y: 8, width: 46, height: 46 }),
    image('imgHasNot', { skin: 'pet/img_hasNot.png', right: 6, y: 12, visible: false }),
    label('lblPetName', {
      ...petLook.light,
      centerX: 0,
      y: 206,
      width: 176,
      align: 'center',
      font: 'KaiTi',
      fontSize: 26,
    }),
    image(
      'costBg',
      { skin: 'common/img_whiteBg4.png', sizeGrid: '12,12,12,12', centerX: 0, y: 239, width: 112, height: 36 },
      costLine('cost', { centerY: 0, width: 112, showNeed: true, mouseEnabled: false }),
    ),
    image('imgHasGet', { skin: 'pet/img_hasCall.png', centerX: 0, y: 120 }),
  ),
) {}
