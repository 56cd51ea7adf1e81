/*
 * Supplies the art and the opening rules of the challenge hall. Every entry becomes two picture
 * requests, a painted ground and a title laid out from its text, while the opening rules and red
 * point needs come from the modes module.
 */
import type { FrameRequest } from '#local/art/request';
import type { Motif } from '#local/art/sketch';
import type { Feature } from '#local/Feature';
import { hubGround } from '../lunJian/hubGround';
import { needs, openFunction } from './modes';

/**
 * The motif must be complete except for its body, which an entry can't set.
 */
type Entry = [index: number, text: string, motif: Required<Omit<Motif, 'body'>>];

/**
 * The index goes into the file names, so entry 7 makes 7.png and name7.png. The order of the rows
 * doesn't affect the names.
 */
const ENTRIES: readonly Entry[] = [
  [1, '挑战群雄', { place: 'peaks', time: 'dusk', shape: 'crossed-swords', material: 'steel' }],
  [7, '狩猎', { place: 'forest', time: 'day', shape: 'high-shot', material: 'amber' }],
  [2, '驱除鞑虏', { place: 'battlefield', time: 'dusk', shape: 'ogre', material: 'blood' }],
  [8, '矿场', { place: 'cave', time: 'day', shape: 'mine-wagon', material: 'bronze' }],
  [3, '降魔塔', { place: 'stars', time: 'night', shape: 'pagoda', material: 'gold' }],
  [5, '王陵地宫', { place: 'hall', time: 'night', shape: 'crowned-skull', material: 'jade' }],
];

/** The challenge hall. Each mode tells its own entry's status. */
export const tiaoZhan: Feature = {
  tables: { openFunction },
  redPoints: { nodes: [], needs },
  pictures: ENTRIES.flatMap(([index, text, motif]): FrameRequest[] => [
    { name: `res/ui/tiaoZhan/${index}.png`, width: 312, height: 108, ...motif, paint: hubGround },
    { name: `res/ui/tiaoZhan/name${index}.png`, kind: 'title', text, height: 42 },
  ]),
};
