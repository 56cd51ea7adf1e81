/*
 * Lists the pictures for the guild trial as requests that say what to draw, not as image data.
 * Fixed requests come first; one bar fill for each hue in HUES and one title for each row in
 * BOSSES are then spread into the same list, so a longer table yields more pictures without a
 * change here.
 */
import { barFill } from '#local/art/bars';
import { toneOf } from '#local/art/palette';
import type { Artwork, FrameRequest } from '#local/art/request';
import { BOSSES } from '../trialRows';

/** Of the boss's bars: neighbours lie far apart. */
const HUES = [280, 4, 130, 36, 205, 330, 170, 52];
/**
 * Shared by the bar's background and its fills, so that both keep the same size when it changes.
 */
const BAR = { width: 380, height: 30 };

/**
 * Position decides a fill's name: hue 4 at index 1 becomes legionExercise/1.png, so reordering
 * HUES recolours existing names. Boss titles go by row.id instead.
 */
const pictures: FrameRequest[] = [
  { name: 'legionExercise/title1.png', kind: 'title', text: '帮派试炼' },
  { name: 'legionExercise/title2.png', kind: 'title', text: '试炼奖励' },
  { name: 'legionExercise/img_tab1.png', kind: 'caption', text: '挑战' },
  { name: 'legionExercise/img_tab2.png', kind: 'caption', text: '奖励' },
  { name: 'legionExercise/img_lair.png', place: 'cave', time: 'night' },
  {
    name: 'legionExercise/img_rewardHead.png',
    place: 'cave',
    time: 'dusk',
    text: '一人斩妖\n全帮同享战利',
    shape: 'open-treasure-chest',
    material: 'gold',
  },
  { name: 'legionExercise/img_formation.png', kind: 'emblem', shape: 'yin-yang', material: 'amethyst' },
  { name: 'legionExercise/btn_reward.png', kind: 'emblem', shape: 'trophy-cup', material: 'gold', text: '成就' },
  { name: 'legionExercise/btn_rank.png', kind: 'emblem', shape: 'podium', material: 'jade', text: '排行' },
  { name: 'legionExercise/img_barBg.png', kind: 'bar', ...BAR },
  ...HUES.map((hue, index) => ({
    name: `legionExercise/${index}.png`,
    kind: 'barFill' as const,
    paint: barFill(toneOf(hue, 0.62, 0.5)),
    ...BAR,
  })),
  ...BOSSES.map(
    ({ row }): FrameRequest => ({
      name: `res/ui/legion/monsterName/${row.id}.png`,
      kind: 'title',
      text: `${row.name}来袭`,
      height: 96,
    }),
  ),
];

export const trialArt: Artwork = { pictures };
