/*
 * Lays out the strip that compares two fighters, with portrait, name and bar on either side of
 * crossed swords and two texts of points beneath. It takes no mouse input.
 */
import { data, image, label, layout } from '#engine';
import type { FightResultVO } from '#modules/fight/FightResultVO';
import { movieBitmap } from '#ui/animation/parts';
import { goalBar } from '#ui/controls/parts';
import { portrait } from '#ui/players/parts';
import { mhtml } from '#ui/text/parts';
import { light } from './warParts';

/**
 * Offsets from the middle of the panel. Spread into the parts numbered 1 and 2, they keep both
 * halves mirrored, so a change here moves a whole half.
 */
const [LEFT, RIGHT] = [{ centerX: -190 }, { centerX: 190 }];
const head = { width: 100, height: 100 } as const;
const name = { ...light, y: 108, width: 250, align: 'center' } as const;
const bar = { y: 142, width: 190 } as const;
const points = { ...light, font: 'KaiTi', fontSize: 25, y: 190, width: 240, align: 'center' } as const;

/**
 * The clip's position 320, 76 is the centre of the swords: half of the width 640, and 38 + 76 / 2.
 * If the picture moves, the clip must follow.
 */
export class LegionFightEndPanelUI extends layout(
  { centerX: 0, y: 112, width: 640, height: 230, mouseEnabled: false },
  data<FightResultVO>(),
  portrait('head1', { ...head, ...LEFT }),
  label('txt_name1', { ...name, ...LEFT }),
  goalBar('jd1', { ...bar, ...LEFT }),
  portrait('head2', { ...head, ...RIGHT }),
  label('txt_name2', { ...name, ...RIGHT }),
  goalBar('jd2', { ...bar, ...RIGHT }),
  image('', { skin: 'legionFight/img_swords.png', centerX: 0, y: 38, width: 76, height: 76 }),
  movieBitmap('_eff', { source: 'res/animation/fighting.json', autoPlay: true, alignCenter: true, x: 320, y: 76 }),
  mhtml('txt_leiJi', { ...points, centerX: -110 }),
  mhtml('txt_point', { ...points, centerX: 110 }),
) {}
