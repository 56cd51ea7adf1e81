import { box, data, image, label, layout } from '#engine';
import type { LegionFightRankVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark, portrait, stagePlate } from '#ui/players/parts';
import { muted } from './warParts';

export interface RankedPlace {
  readonly rank: number;
  /** None while the place is free. */
  readonly holder?: LegionFightRankVO;
}

export class LegionFightRankItemUI extends layout(
  { width: 574, height: 92 },
  data<RankedPlace>(),
  image('', look.row),
  placeMark('place', { x: 12, centerY: 0 }),
  box(
    'boxHolder',
    { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false },
    portrait('portrait', { x: 84, centerY: 0, width: 72, height: 72 }),
    image('imgFlag', { x: 84, centerY: 0, width: 72, height: 72 }),
    label('txt_name', { x: 168, y: 14, width: 250 }),
    label('txt_server', { ...muted, x: 160, y: 52, width: 152 }),
    stagePlate({ x: 316, y: 48 }),
    label('txt_fen', { color: '#8a5a1e', x: 512, width: 112, anchorX: 0.5, align: 'center', centerY: 0 }),
  ),
  label('txt_xw', { ...muted, text: '虚位以待', fontSize: 23, centerX: 0, centerY: 0 }),
) {}
