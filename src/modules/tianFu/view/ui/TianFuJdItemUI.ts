/*
 * Lays out one row of the talent path: three circles joined from left to right in `box1`, and a
 * single one on a vertical line in `box2`. Segments come before the circles, which cover their
 * ends.
 */
import { box, data, layout, part } from '#engine';
import { realmPlate } from '#ui/players/parts';
import type { PathRow } from '../../talentPath';
import { PathSegment } from '../PathSegment';
import { TalentCircle } from '../TalentCircle';

const circle = part(TalentCircle);
const segment = part(PathSegment);

const HEIGHT = 253;
/** The middles of the circles. */
const [FIRST, SECOND, THIRD, RIGHT] = [82, 215, 348, 516];
const LEVEL = 126;

/**
 * Turns a middle into the corner of an 84 wide circle: (82, 126) gives (40, 84).
 */
const around = (x: number, y: number) => ({ x: x - 42, y: y - 42 });
/**
 * Rotated by -90, a segment runs up from `y`: from 253 with width 90 it ends at 163, just inside
 * the circle whose lower edge is at 168.
 */
const upwards = (x: number, y: number, width: number) => ({ x, y, width, rotation: -90 });

export class TianFuJdItemUI extends layout(
  { width: 614, height: HEIGHT },
  data<PathRow>(),
  box(
    'box1',
    { width: 2 * SECOND, height: HEIGHT },
    // Every second row mirrors it.
    box(
      'jdBox',
      { x: SECOND, width: 2 * SECOND, height: HEIGHT, anchorX: 0.5 },
      segment('entry1', upwards(FIRST, HEIGHT, 90)),
      segment('link1', { x: FIRST + 36, y: LEVEL }),
      segment('link2', { x: SECOND + 36, y: LEVEL }),
      segment('exit1', upwards(THIRD, 90, 90)),
    ),
    realmPlate('icon1', { x: SECOND - 84, y: 26, scaleX: 0.8, scaleY: 0.8, folder: 'res/ui/tianFu' }),
    circle('quan1', around(FIRST, LEVEL)),
    circle('quan2', around(SECOND, LEVEL)),
    circle('quan3', around(THIRD, LEVEL)),
  ),
  box(
    'box2',
    { width: 614, height: HEIGHT, mouseThrough: true },
    segment('jd2_1', upwards(RIGHT, HEIGHT, 100)),
    segment('jd2_2', upwards(RIGHT, 78, 78)),
    circle('r_quan2', around(RIGHT, 115)),
  ),
) {}
