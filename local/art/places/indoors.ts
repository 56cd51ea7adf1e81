/*
 * Paints the enclosed places: a crystal cave, a forge over molten rock, and a hall with a round
 * opening onto the mountains. Cave and forge both start from the grotto, which covers the whole
 * picture, and then add their own floor, lights or ornaments on top. The hall builds its walls
 * from bands and lines instead, and borrows the view's outdoor pieces for what is seen through the
 * gate. Paired pieces go through the view's mirroring, and floating sparks come last.
 */
import { Path2D } from '@napi-rs/canvas';
import { disc, fill, line, oval, roundBox, stroke, wash } from '../brushes';
import { CINNABAR, clear, GOLD, mix } from '../palette';
import type { View } from './View';

/** Rock behind rock round an opening, from the light in the depth to the dark close by. */
function grotto(view: View, depth: string, rock: string): void {
  const { ink, roll, width, height } = view;
  view.band(0, 1, mix(depth, rock, 0.5), depth, mix(depth, rock, 0.4));
  // Goes from the deepest wall to the closest. Openings widen from 0.23 of the width to 0.54 on
  // either side of the centre, so the deeper walls stay visible inside the nearer ones.
  for (const near of [0.3, 0.5, 0.7, 0.88, 1]) {
    const colour = mix(depth, rock, near);
    const [across, down] = [width * (0.1 + near * 0.44), height * (0.06 + near * 0.44)];
    const wall = roundBox(0, 0, width, height);
    for (let step = 0; step < 44; step++) {
      const [turn, out] = [(step / 44) * Math.PI * 2, 0.93 + roll() * 0.14];
      wall[step ? 'lineTo' : 'moveTo'](
        width / 2 + Math.cos(turn) * across * out,
        height * 0.5 + Math.sin(turn) * down * out,
      );
    }
    wall.closePath();
    ink.fillStyle = colour;
    // The path holds the full picture and a ragged ring. The even-odd rule leaves the ring's
    // inside unpainted, and that is the opening.
    ink.fill(wall, 'evenodd');
    stroke(ink, wall, clear(depth, 0.22), 2);
    for (let spike = 0; spike < 9; spike++) {
      const off = roll() * 1.7 - 0.85;
      // Follows the opening's upper curve. The factor 1.08 and the 10 pixels set the root above
      // the ragged edge, which strays by at most 0.07, so the spike grows out of rock of its own
      // colour.
      const [x, y] = [width / 2 + off * across, height * 0.5 - Math.sqrt(1 - off * off) * down * 1.08 - 10];
      fill(
        ink,
        new Path2D(
          `M${x - 20 * near} ${y}l${20 * near} ${near * (70 + roll() * 110)}l${20 * near} ${-near * 20}V${y}z`,
        ),
        colour,
      );
    }
  }
}

function crystals(view: View, x: number, y: number, size: number, colour: string): void {
  const { ink } = view;
  view.shine(x, y - size * 0.4, size * 1.7, colour, 0.6);
  for (const [turn, long] of [
    [-0.75, 0.6],
    [0.7, 0.7],
    [-0.25, 0.85],
    [0.18, 1.1],
  ] as const) {
    ink.save();
    ink.translate(x, y);
    ink.rotate(turn);
    // The shard is drawn 100 units high, so its length becomes size * long: 120 and 1.1 give 132
    // pixels.
    ink.scale(size / 100, (size * long) / 100);
    fill(
      ink,
      new Path2D('M-9 0L-15-76L0-100L15-76L9 0z'),
      wash(ink, [0, 0, 0, -100], mix(colour, '#101428', 0.7), colour),
    );
    // Covers just the left half with a white sheen, which makes it look like a lit facet.
    fill(
      ink,
      new Path2D('M-9 0L-15-76L0-100z'),
      wash(ink, [0, 0, 0, -100], clear('#ffffff', 0), clear('#ffffff', 0.7)),
    );
    ink.restore();
  }
}

export function cave(view: View): void {
  const { light, roll, height } = view;
  grotto(view, mix(light.sky[1]!, '#4fd0e0', 0.7), mix(light.near, '#080c18', 0.6));
  view.beams('#c9f6ff');
  view.bothSides(() => {
    // The small cluster stands higher up and comes first, so the large one in front can overlap
    // it.
    crystals(view, 150 + roll() * 50, height * 0.76, 50, '#b48cff');
    crystals(view, 50 + roll() * 40, height * 0.93, 120, '#5fe0f0');
  });
  view.motes('#b8f6ff', 1.8, true);
}

function chain(view: View, x: number, long: number): void {
  // The odd step makes y alternate between even and odd, which turns links by turns broad and
  // narrow; an even step would make them all broad. Links are 24 tall and 19 apart, so they
  // interlock.
  for (let y = 0; y < long; y += 19) stroke(view.ink, oval(x, y, y % 2 ? 2 : 7, 12), '#160a0a', 4);
}

export function forge(view: View): void {
  const { ink, roll, width, height } = view;
  grotto(view, '#ff6a26', '#1c0612');
  // Covers the lower part of the grotto with the melt. The glows that follow hide its hard upper
  // edge.
  view.band(0.72, 1, '#ffd36a', '#f0601c', '#7a1410');
  view.across(180, x => view.shine(x, height * 0.72, 170, '#ffb040', 0.6));
  for (let slab = 0; slab < 46; slab++) {
    const near = slab / 46;
    const [x, y, size] = [roll() * width, height * (0.73 + near * 0.28), 30 + near * 80];
    const crust = `M${x - size} ${y}l${size * 0.5} ${-size * 0.16}h${size}l${size * 0.5} ${size * 0.18}l${-size * 0.6} ${size * 0.2}h${-size}z`;
    // The outline comes before the crust, whose fill covers its inner half and leaves a thin
    // glowing rim.
    line(ink, crust, clear('#ffd36a', 0.5), 3);
    fill(ink, new Path2D(crust), mix('#5a2016', '#1c0a0e', near));
  }
  view.bothSides(() => {
    chain(view, 60, height * 0.4);
    chain(view, 128, height * 0.24);
  });
  view.motes('#ffc15a', 2.4, true);
}

function pillar(view: View, x: number, thick: number, foot: number): void {
  const { ink } = view;
  // The shading runs across the shaft, dark to light to dark, which makes flat boxes look round.
  // The gold collars share its span.
  const round = (...colours: string[]) => wash(ink, [x, 0, x + thick, 0], ...colours);
  fill(ink, roundBox(x, 0, thick, foot), round(CINNABAR.line, CINNABAR.dark, CINNABAR.base, CINNABAR.dark));
  for (const y of [foot * 0.22, foot - thick * 0.5])
    fill(ink, roundBox(x - 4, y, thick + 8, thick * 0.5, 5), round(GOLD.line, GOLD.base, GOLD.light, GOLD.dark));
}

export function hall(view: View): void {
  const { ink, width, height } = view;
  // The cap keeps the gate between the inner pillars. At 210 its frame ends 219 from the middle,
  // while their collars begin at 224.
  const [middle, radius] = [width / 2, Math.min(210, height * 0.27)];
  view.band(0, 0.68, '#1c0f10', '#4a2418', '#6b3a20');
  for (let x = 0; x < width; x += 26) line(ink, `M${x} 0V${height * 0.68}`, clear(GOLD.base, 0.12), 2);
  for (let y = 0; y < height * 0.68; y += 52) line(ink, `M0 ${y}H${width}`, clear(GOLD.base, 0.12), 2);
  const moonGate = disc(middle, height * 0.36, radius);
  ink.save();
  // Sky and crags paint across the whole picture, so the clip confines them to the gate. It has to
  // be undone before the frame and floor.
  ink.clip(moonGate);
  view.sky(0.66);
  view.crags(0.24, 0.66, 0.2);
  ink.restore();
  stroke(ink, moonGate, '#2a130c', 18);
  stroke(ink, moonGate, GOLD.base, 4);
  view.pavement(0.68, ['#7a4a2c', '#3d2016', '#1c0f10'], clear('#000000', 0.3));
  const carpet = new Path2D(`M${middle - 70} ${height * 0.68}h140L${middle + 230} ${height + 4}h-460z`);
  fill(ink, carpet, wash(ink, [0, height * 0.68, 0, height], CINNABAR.base, CINNABAR.line));
  stroke(ink, carpet, clear(GOLD.base, 0.8), 3);
  view.bothSides(() => {
    pillar(view, middle - 262, 34, height * 0.72);
    pillar(view, 6, 60, height * 0.88);
    // Spans from the edge to the middle, so its mirrored copy completes the drapery.
    fill(
      ink,
      new Path2D(`M0 0H${middle}Q${middle * 0.6} 96 0 70z`),
      wash(ink, [0, 0, 0, 80], CINNABAR.line, CINNABAR.dark),
    );
    line(ink, `M${middle} 0Q${middle * 0.6} 96 0 70`, GOLD.base, 3);
    view.lantern(middle - 200, 150);
  });
}
