/*
 * Paints a straight wooden walk with a rope railing on both sides. It works from below upwards:
 * shade, dark underside, boards, then railings. The boards are laid along a turned axis, while the
 * railings use the picture's own coordinates so that their posts stay upright.
 */
import { dice, fill, line, part, roundBox, stroke } from '#local/art/brushes';
import { clear, mix } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import { between } from '../noise';
import type { Knot } from '../Survey';
import { about, type Corner, lit } from './brush';
import type { Look } from './looks';
import { CELL, pixelOf } from './soil';

const BOARD = 17;
const POSTS_APART = 84;
const RAIL = 26;

function railing(ink: Ink, from: Corner, to: Corner, { bark, soil }: Look): void {
  // Rounds to whole spans, so that posts stand evenly: 300 units give 4 spans of 75. The count is
  // a divisor below, so a run needs at least 42 units to reach one span.
  const spans = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / POSTS_APART);
  const posts = Array.from(
    { length: spans + 1 },
    (_, i): Corner => [between(from[0], to[0], i / spans), between(from[1], to[1], i / spans)],
  );
  for (const [i, [x, y]] of posts.slice(1).entries()) {
    const [lastX, lastY] = posts[i]!;
    const rope = `M${lastX} ${lastY - RAIL}Q${(x + lastX) / 2} ${(y + lastY) / 2 - RAIL + 16} ${x} ${y - RAIL}`;
    line(ink, rope, bark.line, 4.4);
    line(ink, rope, soil.base, 2.2);
  }
  for (const [x, y] of posts) part(ink, roundBox(x - 5, y - RAIL - 7, 10, RAIL + 14, 4), bark, 1.6);
}

/** A straight walk of boards between rope railings. */
export function paintPlanks(ink: Ink, [from, to]: readonly Knot[], look: Look): void {
  const [x, y, toX, toY] = [pixelOf(from![0]), pixelOf(from![1]), pixelOf(to![0]), pixelOf(to![1])];
  const [length, angle, half] = [Math.hypot(toX - x, toY - y), Math.atan2(toY - y, toX - x), from![2] * CELL];
  // Seeded by the length, so the same walk gets the same boards each time it is painted.
  const roll = dice(length);
  const lay = (drop: number, paint: () => void) => {
    ink.save();
    // The drop is applied before the turn, so it goes straight down the picture at any angle.
    ink.translate(x, y + drop);
    ink.rotate(angle);
    paint();
    ink.restore();
  };
  // Keeps the shade to what is already painted; empty places stay empty.
  ink.globalCompositeOperation = 'source-atop';
  lay(20, () => fill(ink, roundBox(8, -half - 4, length - 24, 2 * half + 8, 12), clear(look.water.line, 0.4)));
  ink.globalCompositeOperation = 'source-over';
  lay(6, () => fill(ink, roundBox(0, -half + 2, length, 2 * half - 4), look.bark.line));
  lay(0, () => {
    // Leaves out a last board that would start within 4 units of the end: at a length of 105 the
    // boards stop with the one at 85, since 102 is not below 101.
    for (let along = 0; along < length - 4; along += BOARD) {
      const board = roundBox(along, -half + about(roll, 3), BOARD - 1.5, 2 * half, 2);
      fill(ink, board, mix(lit(look.bark, 0.75 + roll() * 0.25), look.soil.base, 0.25 + roll() * 0.2));
      stroke(ink, board, clear(look.bark.line, 0.7), 1.2);
      line(
        ink,
        `M${along + 4 + roll() * 8} ${about(roll, half * 0.5) - 20}v${20 + roll() * 24}`,
        clear(look.bark.dark, 0.3),
        1,
      );
    }
  });
  for (const side of [-1, 1]) {
    const [offX, offY] = [-Math.sin(angle) * side * (half - 4), Math.cos(angle) * side * (half - 4)];
    railing(ink, [x + offX, y + offY], [toX + offX, toY + offY], look);
  }
}
