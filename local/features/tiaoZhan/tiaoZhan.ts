import { backdrop } from '#local/art/backdrops';
import { fill, inField, roundBox, stroke, wash } from '#local/art/brushes';
import { MATERIALS } from '#local/art/materials';
import { clear, GOLD, INK } from '#local/art/palette';
import type { FrameRequest } from '#local/art/request';
import { shapeOf } from '#local/art/shapes';
import type { Motif, Painter } from '#local/art/sketch';
import type { Feature } from '#local/Feature';
import { openFunction } from './modes';

type Entry = [index: number, text: string, motif: Required<Omit<Motif, 'body'>>];

const ENTRIES: readonly Entry[] = [
  [1, '挑战群雄', { place: 'peaks', time: 'dusk', shape: 'crossed-swords', material: 'steel' }],
  [7, '狩猎', { place: 'forest', time: 'day', shape: 'high-shot', material: 'amber' }],
  [2, '驱除鞑虏', { place: 'battlefield', time: 'dusk', shape: 'ogre', material: 'blood' }],
  [8, '矿场', { place: 'cave', time: 'day', shape: 'mine-wagon', material: 'bronze' }],
  [3, '降魔塔', { place: 'stars', time: 'night', shape: 'pagoda', material: 'gold' }],
  [5, '王陵地宫', { place: 'hall', time: 'night', shape: 'crowned-skull', material: 'jade' }],
];

const ground: Painter = (ink, sketch) => {
  const { width, height, shape, material } = sketch;
  const outline = roundBox(1.5, 1.5, width - 3, height - 3, 9);
  ink.save();
  ink.clip(outline);
  backdrop(ink, { ...sketch, shape: undefined });
  fill(ink, outline, wash(ink, [0, 0, width, 0], clear(INK.line, 0.7), clear(INK.line, 0.1)));
  ink.translate(width - 112, 4);
  inField(ink, 96, 96, () => shapeOf(shape!)(ink, MATERIALS[material!]));
  ink.restore();
  stroke(ink, outline, GOLD.base, 2);
};

/** The challenge hall. Each mode tells its own entry's status. */
export const tiaoZhan: Feature = {
  tables: { openFunction },
  pictures: ENTRIES.flatMap(([index, text, motif]): FrameRequest[] => [
    { name: `res/ui/tiaoZhan/${index}.png`, width: 312, height: 108, ...motif, paint: ground },
    { name: `res/ui/tiaoZhan/name${index}.png`, kind: 'title', text, height: 42 },
  ]),
};
