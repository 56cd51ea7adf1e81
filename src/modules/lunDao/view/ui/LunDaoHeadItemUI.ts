/*
 * Lays out a contestant's slot in which a large rank numeral lies behind a box with portrait, name
 * and points.
 */
import { box, hbox, image, label, layout } from '#engine';
import { contestLook } from '#modules/contest/view/ui/contestLook';
import { portrait } from '#ui/players/parts';

const line = { centerX: 0, fontSize: 17, align: 'center' } as const;

/**
 * The numeral and infoBox take up the same space with infoBox in front, so infoBox has to be
 * hidden for the numeral to be read alone.
 */
export class LunDaoHeadItemUI extends layout(
  { width: 124, height: 134 },
  image('', { skin: 'lunDao/img_slot.png', sizeGrid: '12,12,12,12', ...contestLook.filled }),
  label('txt_rank', { font: 'KaiTi', fontSize: 38, color: '#8d9794', centerX: 0, centerY: 0 }),
  box(
    'infoBox',
    contestLook.filled,
    portrait('head', { centerX: 0, y: 6, width: 60, height: 60 }),
    label('txt_name', { ...line, y: 67, width: 118, color: '#fbf9fa' }),
    hbox(
      '',
      { centerX: 0, y: 108, space: 2 },
      image('', { skin: 'lunDao/img_fire.png', width: 20, height: 20 }),
      label('txt_point', { fontSize: 17, color: '#f7e6b5' }),
    ),
  ),
) {}
