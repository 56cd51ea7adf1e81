import { box, image, label, part } from '#engine';
import { look } from '#ui/controls/look';
import { itemGridHBox } from '#ui/items/parts';
import { PetBanner } from '../parts/PetBanner';
import { PetFigure } from '../parts/PetFigure';
import { PetNamePlate } from '../parts/PetNamePlate';
import { PetStars } from '../parts/PetStars';

export const petBanner = part(PetBanner);
export const petFigure = part(PetFigure);
export const petNamePlate = part(PetNamePlate);
export const petStars = part(PetStars);

export const petLook = {
  inset: { skin: 'common/img_laShenDi.png', sizeGrid: '12,12,12,12' },
  band: { skin: 'common/img_gridTitleBg.png', sizeGrid: '0,40,0,40', height: 38 },
  /** Attributes on a band. */
  bandAttributes: { x: 30, y: 3, width: 528, height: 32, columns: 3, align: 'center', isCentred: true },
  line: { ...look.divider, height: 8 },
  frame: { skin: 'pet/img_frame.png', sizeGrid: '24,24,24,24', mouseEnabled: false },
  help: { skin: 'common/img_notice.png', width: 38, height: 38 },
  /** Words on a picture. */
  light: { color: '#fffbe8', stroke: 3, strokeColor: '#1d2b2e' },
  /** A row of extra attributes. Their level badges stand out of the cells. */
  attributes: { type: 3, height: 80, align: 'center', clipContent: 2 },
} as const;

/** The two rows of a hero's extra attributes. */
export const attributeRows = ({ x, y, width, space }: Record<'x' | 'y' | 'width' | 'space', number>, step = 92) =>
  box(
    'boxAttrs',
    { x, y, width, height: step + petLook.attributes.height },
    itemGridHBox('itemBox1', { ...petLook.attributes, width, space }),
    itemGridHBox('itemBox2', { ...petLook.attributes, width, space, y: step }),
  );

/** The attributes of a hero in a popup that celebrates him. */
export const celebratedAttributes = {
  height: 106,
  spaceY: 11,
  fontSize: 23,
  align: 'center',
  color: '#fbf9fa',
  nextColor: '#6ef76e',
} as const;

/** The hero in a popup that celebrates him. What follows begins at y 400. */
export const celebratedHero = () =>
  [
    image('', { skin: 'pet/img_fazhe.png', centerX: 0, y: 104, width: 250, height: 250, mouseEnabled: false }),
    petFigure('sp', { x: 360, y: 346, bodyScale: 0.5 }),
    image(
      '',
      {
        skin: 'common/img_hdzbTitleBg2.png',
        sizeGrid: '0,40,0,40',
        centerX: 0,
        y: 352,
        width: 220,
        height: 42,
        mouseEnabled: false,
      },
      label('lblName', {
        font: 'KaiTi',
        fontSize: 27,
        color: '#f7e6b5',
        centerX: 0,
        centerY: 0,
        width: 190,
        align: 'center',
      }),
    ),
  ] as const;
