import { box, data, image, label, layout } from '#engine';
import type { MarkVO } from '#proto';
import { artPicture, itemGrid } from '#ui/items/parts';
import { fontImage } from '#ui/text/parts';
import type { ArtEntry } from '../../miFaRules';
import { fragmentDigits } from './miFaDigits';

export const FRAGMENT_BAR = 98;

const bar = { x: 28, y: 150, width: FRAGMENT_BAR, height: 22, sizeGrid: '0,8,0,8' } as const;

const levelPlate = (y: number) =>
  image(
    '',
    { skin: 'itemRes/img_lvBg.png', sizeGrid: '8,10,8,10', centerX: 0, y, width: 96, height: 24 },
    label('txt_lv', { centerX: 0, centerY: 0, fontSize: 18, color: '#fbf9fa' }),
  );

export class MiFaTypeItemUI extends layout(
  { width: 160, height: 200 },
  data<ArtEntry>(),
  image(
    'addBox',
    { skin: 'miFa/img_cwd.png', centerX: 0, y: 14, width: 124, height: 124 },
    image('', { skin: 'miFa/btn_add.png', centerX: 0, centerY: 0, width: 52, height: 52, mouseEnabled: false }),
  ),
  box(
    'infoBox',
    { x: 14, width: 132, height: 154, visible: false },
    artPicture('art', { x: -6, scaleX: 0.9, scaleY: 0.9 }),
    levelPlate(130),
  ),
  image('imgKind', { centerX: 0, y: 164, width: 100, height: 34 }),
) {}

export class MiFaTypeSubItemUI extends layout(
  { width: 145, height: 180 },
  data<ArtEntry>(),
  box(
    'infoBox',
    { x: 8, y: 6, width: 128, height: 140 },
    artPicture('art', { scaleX: 0.8, scaleY: 0.8 }),
    levelPlate(116),
  ),
  image('imgNew', { skin: 'miFa/img_new.png', x: 2, y: 2, width: 42, height: 42, mouseEnabled: false }),
  image('', { ...bar, skin: 'miFa/img_jd.png' }),
  image('process', { ...bar, skin: 'miFa/img_jdProcess.png' }),
  image('', { skin: 'miFa/img_sp.png', x: 12, y: 146, width: 30, height: 30 }),
  fontImage('txt_jd', { ...fragmentDigits, centerX: 8, y: 151 }),
) {}

export class MiFaBaseGridUI extends layout(
  { width: 99, height: 99 },
  data<ArtEntry>(),
  image('', { skin: 'itemRes/img_itemBg0.png', width: 99, height: 99 }),
  image('add', { skin: 'itemRes/img_itemAdd.png', centerX: 0, centerY: 0 }),
  artPicture('art', { x: 5, y: 3, scaleX: 0.55, scaleY: 0.55 }),
) {}

export class MiFaGridUI extends layout(
  { width: 114, height: 128 },
  data<MarkVO>(),
  box('', { x: 8, y: 3, mouseEnabled: false }, itemGrid('grid', {})),
  image('selectBox', {
    name: 'selectBox',
    skin: 'common/img_select.png',
    x: 5,
    width: 104,
    height: 104,
    visible: false,
  }),
  label('txt_name', { centerX: 0, y: 105, fontSize: 19 }),
) {}
