/*
 * Shows the squad on a picture above and the bag of heroes below. The upper part has one main box
 * and two smaller places for help, then the total power and a line of attributes. Below, one panel
 * holds two headed lists of the same cards, stacked by a vbox, and imgNobody waits hidden in their
 * area.
 */
import { box, image, label, layout, list, panel, vbox } from '#engine';
import { fontImage, mhtml } from '#ui/text/parts';
import { petLook } from '../petParts';
import { PetBagCardUI } from './PetBagCardUI';

/**
 * Both lists start at height 0 and the vbox stacks them by height, so the place of the second band
 * depends on the height the first list is given.
 */
const cards = { cell: PetBagCardUI, x: 3, width: 608, height: 0, repeatX: 4, spaceX: 16, spaceY: 15 } as const;
const count = { width: 588, y: 6, align: 'center' } as const;

/**
 * The panel is tied to both edges: 1004 - 554 - 8 leaves it 442 high. The empty box at its end
 * adds 60 of room beneath the last cards.
 */
export class PetPanelUI extends layout(
  { width: 614, height: 1004 },
  image('', { skin: 'res/ui/pet/img_squadBg.jpg', x: 10, y: 8, width: 594, height: 424 }),
  image('', { ...petLook.line, x: 24, y: 216, width: 292 }),
  image('', { ...petLook.line, x: 336, y: 30, width: 380, rotation: 90 }),
  image('', { ...petLook.frame, x: 8, y: 6, width: 598, height: 428 }),
  box('boxMain', { x: 346, y: 4 }),
  box('boxHelp1', { x: 24, y: 20 }),
  box('boxHelp2', { x: 24, y: 228 }),
  image(
    '',
    { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', centerX: 0, y: 440, width: 320, height: 46 },
    label('', { text: '总加成', font: 'KaiTi', fontSize: 26, color: '#f7e6b5', x: 44, centerY: 0 }),
    fontImage('fontPower', {
      skin: 'common/numPower.png',
      chars: '0123456789.万亿',
      gap: -14,
      numGap: -32,
      x: 134,
      centerY: 0,
    }),
  ),
  label('lblMainAttr', { x: 20, width: 574, align: 'center', y: 492, fontSize: 21, color: '#2c925b' }),
  label('txtDes', {
    text: '侠客无论是否上阵都可提供属性加成，同名侠客只生效属性最高的。',
    centerX: 0,
    y: 522,
    fontSize: 19,
    color: '#6b7a80',
  }),
  image('imgNobody', { skin: 'res/bg/img_kong.png', centerX: 0, y: 700, visible: false }),
  panel(
    'panelCards',
    { top: 554, width: 614, bottom: 8, vScrollBarSkin: '' },
    vbox(
      '',
      { space: 8 },
      image('', { ...petLook.band, x: 13, width: 588 }, mhtml('htmlShengxiao', count)),
      list('listPetBag1', cards),
      image('', { ...petLook.band, x: 13, width: 588 }, mhtml('htmlWeiSX', count)),
      list('listPetBag2', cards),
      box('', { width: 1, height: 60 }),
    ),
  ),
) {}
