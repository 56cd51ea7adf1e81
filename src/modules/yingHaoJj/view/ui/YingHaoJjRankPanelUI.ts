import { data, image, label, layout, list } from '#engine';
import type { HeadVO } from '#proto';
import { look } from '#ui/controls/look';
import { placeMark, portrait, seat, stagePlate } from '#ui/players/parts';
import type { Occupant } from '#ui/players/Seat';

/** A player or a guild. Without a name the place is free. */
export interface RankEntry extends Partial<Occupant> {
  readonly rank: number;
  readonly head?: HeadVO;
}

export class YingHaoJjRankItemUI extends layout(
  { width: 596, height: 100 },
  data<RankEntry>(),
  image('', { ...look.row, bottom: 4 }),
  placeMark('place', { x: 14, y: 18 }),
  portrait('portrait', { x: 88, y: 10, width: 76, height: 76 }),
  image('imgFlag', { x: 88, y: 10, width: 76, height: 76 }),
  label('lblName', { x: 204, y: 16, width: 220 }),
  stagePlate({ x: 204, y: 50 }),
  label('txt_value', { right: 20, centerY: -2, width: 170, align: 'center', fontSize: 21, leading: 4 }),
) {}

const head = { y: 396, align: 'center', color: '#8a5a1e' } as const;

export class YingHaoJjRankPanelUI extends layout(
  { width: 596, height: 965 },
  image('', { skin: 'res/bg/img_podium.png', width: 596, height: 390 }),
  seat('first', { place: 1, x: 193, y: 0, figureScale: 0.5 }),
  seat('second', { place: 2, x: -4, y: 40, figureScale: 0.5 }),
  seat('third', { place: 3, x: 390, y: 40, figureScale: 0.5 }),
  label('', { ...head, text: '排名', width: 88 }),
  label('txt_type', { ...head, x: 130, width: 170 }),
  label('', { ...head, text: '个人积分', x: 406, width: 170 }),
  list('_list', { cell: YingHaoJjRankItemUI, y: 430, width: 596, height: 470, vScrollBarSkin: '' }),
  label('txt_rank', { x: 20, y: 916 }),
  label('txt_fen', { right: 20, y: 916 }),
) {}
