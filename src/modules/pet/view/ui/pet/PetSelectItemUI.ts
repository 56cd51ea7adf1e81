/*
 * Lays out one hero to choose from: figure, stars and lock on the left, a divider, and two rows of
 * extra attributes on the right.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { data, image, layout } from '#engine';
import { attributeRows, petFigure, petLook, petStars } from '../petParts';

/**
 * Figure and stars both stand at x 104, the middle of the picture under them: 32 + 144 / 2.
 */
export class PetSelectItemUI extends layout(
  { width: 614, height: 215 },
  data<PetInfo>(),
  image('', { ...petLook.inset, x: 10, y: 4, width: 594, height: 207 }),
  image('', { skin: 'res/bg/img_cgBg.png', x: 32, y: 152, width: 144, height: 48 }),
  petFigure('sp', { x: 104, y: 168, bodyScale: 0.46 }),
  petStars('hboxStar', { x: 104, anchorX: 0.5, y: 182, starSize: 22 }),
  image('imgLock', { skin: 'itemRes/img_lock.png', x: 22, y: 16 }),
  image('', { ...petLook.line, x: 204, y: 20, width: 176, rotation: 90 }),
  attributeRows({ x: 208, y: 22, width: 386, space: 14 }),
) {}
