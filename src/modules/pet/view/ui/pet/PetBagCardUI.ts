/*
 * Lays out a hero's card with body, stars, name, level, slot mark and a selection frame that
 * starts hidden. It holds no logic; the quoted names are how other code reaches the parts.
 */
import type { PetInfo } from '#data/roles/PetModeVO';
import { box, data, image, label, layout } from '#engine';
import { petFigure, petLook, petStars } from '../petParts';

/**
 * Shared by the card, its background and the body box, which keeps the three equal in size.
 */
const card = { width: 140, height: 205 };

/**
 * The selection frame reaches 3 beyond every edge and so measures 146 by 211.
 */
export class PetBagCardUI extends layout(
  card,
  data<PetInfo>(),
  image('imgBg', card),
  box('boxBody', card, petFigure('sp', { x: 70, y: 160, bodyScale: 0.4, headroom: 150, pause: true })),
  petStars('hboxStar', { centerX: 0, y: 152, starSize: 15 }),
  label('lblPetName', {
    ...petLook.light,
    centerX: 0,
    y: 171,
    width: 132,
    align: 'center',
    font: 'KaiTi',
    fontSize: 23,
  }),
  label('lblLv', { ...petLook.light, x: 10, y: 9, fontSize: 18 }),
  image('iconRole', { right: 6, y: 22, width: 36, height: 36 }),
  image('imgSelect', {
    skin: 'common/img_select.png',
    sizeGrid: '10,10,10,10',
    left: -3,
    right: -3,
    top: -3,
    bottom: -3,
    visible: false,
  }),
) {}
