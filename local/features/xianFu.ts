/*
 * Requests two pictures for each menu entry, a painted ground and a title laid out from its text.
 */
import type { FrameRequest } from '#local/art/request';
import type { Feature } from '#local/Feature';
import { hubGround } from './lunJian/hubGround';

/**
 * The first value goes into the file names, so the lake house makes 2.png and name2.png. Changing
 * it renames the pictures.
 */
const ENTRIES = [
  [2, '家园', { place: 'lake', time: 'day', shape: 'house', material: 'amber' }],
  [3, '道侣', { place: 'blossoms', time: 'dawn', shape: 'lotus', material: 'blossom' }],
  [4, '幻衣舫', { place: 'heaven', time: 'night', shape: 'kimono', material: 'frost' }],
  [5, '乾坤袋', { place: 'hall', time: 'dusk', shape: 'swap-bag', material: 'gold' }],
] as const;

/** The pictures of the home button's menu. */
export const xianFu: Feature = {
  pictures: ENTRIES.flatMap(([index, text, motif]): FrameRequest[] => [
    { name: `res/ui/xianfu/${index}.png`, width: 312, height: 108, ...motif, paint: hubGround },
    { name: `res/ui/xianfu/name${index}.png`, kind: 'title', text, height: 42 },
  ]),
};
