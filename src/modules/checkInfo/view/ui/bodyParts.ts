import { box, type FreeName, image, label, list } from '#engine';
import { look } from '#ui/controls/look';
import { itemGrid } from '#ui/items/parts';
import { fontImage } from '#ui/text/parts';
import { CheckInfoMiFaItemUI } from './CheckInfoMiFaItemUI';

// What the layouts of a player's details and of the role's own bodies have in common.

interface Place {
  readonly x: number;
  readonly y: number;
}

export const SLOT = 84;

/** The place of a cell on an inset ground. */
export const cellAt = (column: number, row: number): Place => ({ x: 10 + 90 * column, y: 10 + 90 * row });

const cell = <Name extends string>(name: FreeName<Name>, index: number) =>
  itemGrid<Name, []>(name, { name: `${index + 1}`, ...cellAt(index % 4, Math.floor(index / 4)) });

export const wornPieces = (place: Place) =>
  box(
    '',
    { ...place, width: 374, height: 284 },
    image('', look.inset),
    cell('grid1', 0),
    cell('grid2', 1),
    cell('grid3', 2),
    cell('grid4', 3),
    cell('grid5', 4),
    cell('grid6', 5),
    cell('grid7', 6),
    cell('grid8', 7),
    cell('grid9', 8),
    cell('grid10', 9),
    cell('grid11', 10),
    cell('grid12', 11),
  );

export const slot = { skin: 'itemRes/img_itemBg0.png', width: SLOT, height: SLOT };
const inSlot = { centerX: 0, centerY: 0 };
const slotText = { centerX: 0, bottom: 3, fontSize: 18, ...look.outlined };

export const heroSlot = (place: Place) =>
  image('btn_lingShou', { ...slot, ...place }, image('', { skin: 'mainUI/img_lingShou.png', ...inSlot }));

export const treasureSlot = (place: Place) =>
  image('btn_jingGuai', { ...slot, ...place }, image('jingGuai', inSlot), label('txt_jingGuai', slotText));

export const mountSlot = (place: Place) =>
  image('btn_horse', { ...slot, ...place }, image('imgHorse', inSlot), label('txt_zqLv', slotText));

export const spareSlot = (place: Place) =>
  image(
    'btn_qiDai',
    { ...slot, ...place },
    image('', { skin: 'mainUI/img_wait.png', ...inSlot, scaleX: 0.7, scaleY: 0.7 }),
  );

export const wornArts = (place: Place) =>
  box(
    '',
    { ...place, width: 574, height: 148 },
    image('', look.inset),
    label('txt_noArts', { text: '未装备武技', centerX: 0, centerY: 0, color: '#8d9794' }),
    list('_list', {
      cell: CheckInfoMiFaItemUI,
      x: 13,
      y: 6,
      width: 548,
      height: 136,
      repeatY: 1,
      spaceX: 12,
      hScrollBarSkin: '',
    }),
  );

export const powerBar = (place: Place) =>
  image(
    '',
    { skin: 'common/img_powerDi.png', sizeGrid: '0,40,0,40', ...place, width: 260, height: 48 },
    image('', { skin: 'common/power2.png', x: 18, centerY: 0 }),
    fontImage('power', {
      skin: 'common/numPower.png',
      chars: '0123456789.万亿',
      gap: -14,
      numGap: -28,
      x: 96,
      centerY: 0,
    }),
  );
