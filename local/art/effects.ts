/*
 * Draws single frames of animated effects: water, light, fire, swords, news and small faces. An
 * `Effect` keeps nothing between calls: movement follows from `time`, and scattered details come
 * from `dice`, started afresh with the same seed for each frame, so they stay put while the effect
 * runs. Many movements end where they, or a neighbour of the same look, began, which lets the
 * frames repeat without a jump. Several effects leave the origin, scale or clip changed, so a
 * caller that goes on painting must save and restore the ink, as `news` does around `radiance`.
 */
import { Path2D } from '@napi-rs/canvas';
import { dice, disc, fill, glow, inField, line, part, roundBox, stroke, wash } from './brushes';
import { CINNABAR, clear, GOLD, JADE, RED_POINT, type Tone } from './palette';
import type { Ink } from './sketch';
import { TREASURES } from './treasures';
import { title, write } from './words';

/** One moment of an effect; `time` runs from 0 to just under 1. */
export interface Moment {
  width: number;
  height: number;
  time: number;
  tone: Tone;
  text: string;
  seed: number;
}

export type Effect = (ink: Ink, moment: Moment) => void;

const { PI, cos, sin } = Math;

/** A four-pointed star of light. */
export function spark(ink: Ink, x: number, y: number, size: number, colour: string): void {
  const waist = size * 0.13;
  fill(ink, disc(x, y, size * 1.5), glow(ink, [x, y, size * 1.5], colour, clear('#ffffff', 0)));
  // Each turn of the loop gives a tip and the notch after it, on the diagonal towards the next
  // tip. With size 10 the tips lie 12.5 from the centre and the notches 1.3 off on both axes.
  const points = [0, 1, 2, 3].map(i => {
    // Rounding clears the tiny remainders that `cos` and `sin` leave at right angles.
    const [dx, dy] = [Math.round(cos((i * PI) / 2)), Math.round(sin((i * PI) / 2))];
    return `${x + dx * size * 1.25} ${y + dy * size * 1.25}L${x + (dx - dy) * waist} ${y + (dy + dx) * waist}`;
  });
  fill(ink, new Path2D(`M${points.join('L')}z`), '#ffffff');
}

/** Rings that spread on water, and drops that spring from it. */
export const ripple: Effect = (ink, { width, height, time, tone }) => {
  const fade = 1 - time;
  const reach = width / 2;
  ink.translate(width / 2, height / 2);
  fill(
    ink,
    disc(0, 0, reach * 0.5),
    glow(ink, [0, 0, reach * 0.5], clear('#ffffff', 0.9 * fade), clear(tone.light, 0)),
  );
  for (const delay of [0, 0.2]) {
    const age = time - delay;
    // The second ring starts at 0.2; before that its age is negative and has no square root.
    if (age < 0) continue;
    // The root makes a ring start fast and slow down. At time 0.5 the two stand at about 0.64 and
    // 0.53 of `reach`.
    const ring = disc(0, 0, reach * (0.16 + Math.sqrt(age) * 0.68));
    stroke(ink, ring, clear(tone.base, 0.55 * fade), 7 * fade + 1);
    stroke(ink, ring, clear('#ffffff', fade), 3 * fade + 0.5);
  }
  for (let i = 0; i < 6; i++) {
    const angle = (i / 6) * 2 * PI + 0.4;
    const far = reach * (0.25 + Math.sqrt(time) * 0.55);
    spark(ink, cos(angle) * far, sin(angle) * far, 6 * fade + 1, clear(tone.light, fade));
  }
};

/** A flash from which sparks fly. */
export const burst: Effect = (ink, { width, height, time, tone, seed }) => {
  const roll = dice(seed);
  const reach = Math.min(width, height) / 2;
  const fade = 1 - time;
  ink.translate(width / 2, height / 2);
  fill(
    ink,
    disc(0, 0, reach * 0.9),
    glow(
      ink,
      [0, 0, reach * (0.35 + time * 0.5)],
      clear('#ffffff', fade),
      clear(tone.light, fade * 0.6),
      clear(tone.base, 0),
    ),
  );
  for (let i = 0; i < 14; i++) {
    // The sparks are about 0.45 apart and stray by less than 0.4, so they never swap places. Each
    // takes two rolls, one for the angle and one for the speed; another roll in between would
    // scatter all that follow.
    const angle = (i / 14) * 2 * PI + roll() * 0.4;
    const far = reach * (0.15 + Math.sqrt(time) * (0.45 + roll() * 0.3));
    spark(ink, cos(angle) * far, sin(angle) * far, reach * 0.09 * (0.4 + fade), clear(tone.light, 0.3 + fade * 0.7));
  }
};

/** Two lights that chase each other round an edge. */
export const chase: Effect = (ink, { width, height, time, tone }) => {
  const inset = 9;
  const [w, h] = [width - 2 * inset, height - 2 * inset];
  const outline = roundBox(inset, inset, w, h, 9);
  const length = 2 * (w + h);
  stroke(ink, outline, clear(tone.light, 0.35), 3);
  for (const [share, colour, thick] of [
    [0.26, clear(tone.base, 0.7), 6],
    [0.2, tone.light, 4],
    [0.1, '#ffffff', 2],
  ] as const) {
    // Dash and gap together make half the way round, so the pattern fits twice and shows two
    // lights.
    ink.setLineDash([length * share, length * (0.5 - share)]);
    // The offset puts the front of each dash at `time * 0.5` of the length, whatever its share. So
    // the three layers end in one common head, with the white core shortest. In one run each light
    // travels half way round, to where the other began.
    ink.lineDashOffset = -length * (time * 0.5 - share);
    stroke(ink, outline, colour, thick);
  }
  // The dashes would otherwise stay on the ink and break up later strokes.
  ink.setLineDash([]);
};

/** A band of light that runs over a plate or a bar. */
export const shine: Effect = (ink, { width, height, time, tone }) => {
  const path = roundBox(4, 4, width - 8, height - 8, Math.min(10, height / 2));
  fill(ink, path, clear(tone.light, 0.16 + 0.12 * sin(time * 2 * PI)));
  stroke(ink, path, clear(tone.light, 0.6), 2);
  ink.clip(path);
  // The band enters and leaves outside the plate: with a width of 200, x goes from -50 to 250.
  const x = (time * 1.5 - 0.25) * width;
  const band = Math.max(24, height * 0.7);
  // Slants the band around half height: at height 50 its top moves 10 to the right and its foot 10
  // to the left. The clip was set before, so the plate's shape isn't slanted.
  ink.transform(1, 0, -0.4, 1, height * 0.2, 0);
  fill(
    ink,
    roundBox(x - band, 0, band * 2, height),
    wash(ink, [x - band, 0, x + band, 0], clear('#ffffff', 0), clear('#ffffff', 0.8), clear('#ffffff', 0)),
  );
};

/** Sunbeams that fall from the upper left, grow bright and fade. They end softly, so they may lie over a whole scene. */
export const sunbeams: Effect = (ink, { width, height, time, tone, seed }) => {
  const roll = dice(seed);
  const strength = sin((time + 0.03) * PI);
  const reach = Math.hypot(width, height) * 0.9;
  ink.translate(-width * 0.1, -height * 0.06);
  for (let i = 0; i < 6; i++) {
    // The beams fan out 0.19 apart and drift together by 0.05 during a run.
    const angle = 0.5 + i * 0.19 + time * 0.05;
    const spread = 0.03 + roll() * 0.05;
    const beam = new Path2D(
      `M0 0L${reach * cos(angle - spread)} ${reach * sin(angle - spread)}L${reach * cos(angle + spread)} ${reach * sin(angle + spread)}z`,
    );
    const light = strength * (0.3 + roll() * 0.25);
    // The light fades to nothing at `reach`, where the beam's corners lie, so its far end shows no
    // hard edge.
    fill(
      ink,
      beam,
      glow(ink, [0, 0, reach], clear('#fffbe8', light), clear(tone.light, light * 0.6), clear(tone.light, 0)),
    );
  }
  fill(
    ink,
    disc(0, 0, reach * 0.5),
    glow(ink, [0, 0, reach * 0.5], clear('#fffbe8', strength * 0.6), clear(tone.light, 0)),
  );
};

export const flame: Effect = (ink, { width, height, time, tone }) => {
  inField(ink, width, height, () => {
    fill(ink, disc(50, 62, 38), glow(ink, [50, 62, 38], clear(tone.light, 0.7), clear(tone.base, 0)));
    // From large to small, all standing on the same foot at 50, 92, so the bright core ends up
    // inside the others.
    for (const [size, colour] of [
      [1, tone.base],
      [0.7, tone.light],
      [0.42, '#fffbe0'],
    ] as const) {
      // `size` shifts the phase, so the three layers don't sway as one. Sway completes one wave in
      // a run and the tip two, which closes the loop.
      const sway = 7 * sin(time * 2 * PI + size * 4);
      const tip = 8 + 6 * cos(time * 4 * PI + size * 2);
      ink.save();
      ink.translate(50, 92);
      ink.scale(size, size);
      const flames = new Path2D(
        `M0 0C-34 0-36-28-22-44c0 10 8 12 8 4C-16-60 ${sway - 6}-68 ${sway} ${tip - 92}c4 20 22 28 18 48c6-2 8-8 6-14C42-36 34 0 0 0z`,
      );
      fill(ink, flames, clear(colour, 0.88));
      ink.restore();
    }
  });
};

/** A turning ring of light. */
export const swirl: Effect = (ink, { width, height, time, tone }) => {
  const reach = Math.min(width, height) / 2 - 4;
  ink.translate(width / 2, height / 2);
  // The four colours sit at 0, a third, two thirds and the rim, so the glow is brightest at two
  // thirds of the way out.
  fill(
    ink,
    disc(0, 0, reach),
    glow(
      ink,
      [0, 0, reach],
      clear(tone.light, 0),
      clear(tone.light, 0.06),
      clear(tone.light, 0.45),
      clear(tone.base, 0),
    ),
  );
  for (let i = 0; i < 3; i++) {
    const arc = new Path2D();
    // A run turns the ring by one third, which brings each arc to the place of the next.
    const from = ((i + time) / 3) * 2 * PI;
    arc.arc(0, 0, reach * 0.82, from, from + 1.3);
    stroke(ink, arc, clear(tone.light, 0.9), 4);
    spark(ink, cos(from + 1.3) * reach * 0.82, sin(from + 1.3) * reach * 0.82, reach * 0.11, clear(tone.light, 0.9));
  }
};

/** A pillar of light with rising motes. */
export const ascent: Effect = (ink, { width, height, time, tone, seed }) => {
  const roll = dice(seed);
  const strength = sin(time * PI) * 0.6 + 0.25;
  ink.save();
  ink.translate(width / 2, height / 2);
  // Stretches a circle of radius 1 into the tall oval of the pillar. The motes are painted after
  // the restore, as they would be distorted too.
  ink.scale(width * 0.34, height * 0.5);
  fill(
    ink,
    disc(0, 0, 1),
    glow(ink, [0, 0, 1], clear(tone.light, strength), clear(tone.light, strength * 0.4), clear(tone.light, 0)),
  );
  ink.restore();
  for (let i = 0; i < 12; i++) {
    // The remainder sends a mote that leaves at the top back to the foot. A roll of 0.7 at time
    // 0.5 gives 0.2, so the mote stands at 0.8 of the height.
    const y = height * (1 - ((roll() + time) % 1));
    spark(ink, width * (0.24 + roll() * 0.52), y, 4 + roll() * 5, clear(tone.light, strength + 0.2));
  }
};

/** Two swords that strike each other. */
export const clash: Effect = (ink, { width, height, time, tone }) => {
  const swing = 0.22 * Math.abs(cos(time * PI));
  inField(ink, width, height, () => {
    // The second sword is the mirror image of the first. Moving to 50, 50 and back makes both turn
    // and shrink about the middle of the field.
    for (const flip of [1, -1]) {
      ink.save();
      ink.translate(50, 50);
      ink.scale(flip * 0.84, 0.84);
      ink.rotate(swing);
      ink.translate(-50, -50);
      TREASURES.sword(ink, tone);
      ink.restore();
    }
    // Above zero only between times 0.25 and 0.75, and full at 0.5, just when `swing` reaches 0.
    // At 0.4 it is 0.6.
    const flash = 1 - Math.min(1, Math.abs(time - 0.5) * 4);
    if (flash > 0) spark(ink, 50, 42, 26 * flash, clear('#fff1b0', flash));
  });
};

/** Rays that turn behind good news. */
export const radiance: Effect = (ink, { width, height, time, tone }) => {
  const reach = width / 2;
  const rays = 24;
  ink.translate(width / 2, height / 2);
  // Squeezes everything that follows, so circle and rays fill the box as an oval.
  ink.scale(1, height / width);
  fill(
    ink,
    disc(0, 0, reach),
    glow(
      ink,
      [0, 0, reach],
      clear(tone.light, 0.85),
      clear(tone.base, 0.5),
      clear(tone.base, 0.14),
      clear(tone.base, 0),
    ),
  );
  for (let i = 0; i < rays; i++) {
    const isLong = i % 2 === 0;
    const length = reach * (isLong ? 1 : 0.72);
    ink.save();
    // A run turns the wheel by two rays rather than one, because long and short ones alternate and
    // a long one must end on the place of a long one.
    ink.rotate(((i + time * 2) / rays) * 2 * PI);
    const ray = new Path2D(`M0 0L${length} ${-length * 0.07}V${length * 0.07}z`);
    fill(
      ink,
      ray,
      glow(ink, [0, 0, length], clear('#fffbe8', 0.8), clear(tone.light, isLong ? 0.6 : 0.35), clear(tone.base, 0)),
    );
    ink.restore();
  }
};

/** Two lights that run round an icon. */
export const orbit: Effect = (ink, { width, height, time, tone }) => {
  // The margin of 9 holds the tips of the lights, which reach 8.75 beyond the ring.
  const reach = Math.min(width, height) / 2 - 9;
  const steps = 14;
  ink.translate(width / 2, height / 2);
  stroke(ink, disc(0, 0, reach), clear(tone.base, 0.35), 5);
  stroke(ink, disc(0, 0, reach), clear(tone.light, 0.7), 1.5);
  for (const start of [0, PI]) {
    const head = start + time * PI;
    for (let i = 0; i < steps; i++) {
      const near = (i + 1) / steps;
      const tail = new Path2D();
      // The tail is 1.9 long in radians and cut into 14 short arcs, since a single stroke can't
      // change its width. They get thicker and brighter up to the head.
      tail.arc(0, 0, reach, head - (1 - i / steps) * 1.9, head - (1 - near) * 1.9);
      stroke(ink, tail, clear(tone.light, near * 0.9), 1.5 + near * 5);
    }
    spark(ink, cos(head) * reach, sin(head) * reach, 7, '#fff6d0');
  }
};

/** Lights that twinkle here and there. */
export const twinkle: Effect = (ink, { width, height, time, tone, seed }) => {
  const roll = dice(seed);
  for (let i = 0; i < 18; i++) {
    // All three numbers are drawn before the test below, so a light that is dark just now doesn't
    // shift the places of the others.
    const [x, y, phase] = [roll(), roll(), roll()];
    // The sine is negative for half of a run, and the light stays out for that time.
    const size = Math.max(0, sin((time + phase) * 2 * PI));
    if (size > 0.05)
      spark(ink, width * (0.06 + x * 0.88), height * (0.12 + y * 0.76), 3 + size * 9, clear(tone.light, size));
  }
};

/** A crescent cut through the air. */
export const slash: Effect = (ink, { width, height, time, tone }) => {
  inField(ink, width, height, () => {
    // Applies to everything in this field, down to about a quarter at the end; the restore in
    // `inField` undoes it together with the turn.
    ink.globalAlpha = 1 - time * 0.75;
    ink.translate(50, 50);
    ink.rotate(-1.2 + time * 1.6);
    const cut = new Path2D('M-4-44C34-40 50-4 26 36C34 4 22-24-4-44z');
    fill(ink, disc(12, 0, 37), glow(ink, [12, 0, 37], clear(tone.light, 0.55), clear(tone.base, 0)));
    fill(ink, cut, wash(ink, [0, -40, 34, 30], '#ffffff', tone.light, tone.base));
    for (let i = 0; i < 5; i++) spark(ink, 20 + time * 24 - i * 5, -30 + i * 15, 5 * (1 - time) + 1, tone.light);
  });
};

/** News in one or two words that swell and settle. */
export const news: Effect = (ink, moment) => {
  const { width, height, time, text, tone } = moment;
  ink.save();
  radiance(ink, moment);
  ink.restore();
  // The words shrink from 0.48 to 0.4 of the height during the first third and then stay.
  const size = height * (0.4 + 0.08 * Math.max(0, 1 - time * 3));
  write(ink, text, [width / 2, height / 2, width - 20], {
    hand: 'brush',
    size,
    colours: ['#ffffff', tone.light, tone.base],
    outline: tone.line,
    outlineWidth: 4,
    shadow: clear(tone.dark, 0.9),
  });
};

/** A title of honour on its silk, over which light runs. */
export const honour: Effect = (ink, { width, height, time, tone, text, seed }) => {
  const [w, h] = [width - 30, height * 0.56];
  ink.save();
  ink.translate(15, (height - h) / 2);
  part(ink, `M14 0H${w - 14}L${w} ${h / 2}L${w - 14} ${h}H14L0 ${h / 2}z`, tone, 3);
  stroke(ink, new Path2D(`M18 4H${w - 18}L${w - 6} ${h / 2}L${w - 18} ${h - 4}H18L6 ${h / 2}z`), GOLD.light, 1.5);
  // `title` paints from its own corner in a sketch of the strip's size, which is why the origin
  // was moved before. The other fields only complete the sketch.
  title(GOLD)(ink, { name: '', text, width: w, height: h, state: 0, states: 1, chars: '', seed });
  ink.restore();
  for (const x of [16, width - 16]) spark(ink, x, height / 2, 7 + 4 * sin(time * 2 * PI), GOLD.light);
  // The moved origin no longer applies here, so the light along the upper edge is placed in the
  // measures of the whole picture.
  spark(ink, 20 + time * (width - 40), (height - h) / 2 + 2, 8, GOLD.light);
};

export const pulse: Effect = (ink, { width, height, time }) => {
  const size = 0.85 + 0.15 * sin(time * 2 * PI);
  inField(ink, width, height, () => {
    // The ring spreads from 26 to 48 and fades out on the way. It goes under the dot, which
    // breathes between 0.7 and 1 of its size.
    stroke(ink, disc(50, 50, 26 + time * 22), clear('#ff5a3c', 0.8 * (1 - time)), 5);
    part(ink, disc(50, 50, 27 * size), RED_POINT, 6);
  });
};

/** Light that runs along a cord. */
export const stream: Effect = (ink, { width, height, time, tone }) => {
  // Gives the x of the cord at a height. Cord and sparks both use it, so the sparks stay on the
  // cord while it sways.
  const bend = (y: number) => width / 2 + width * 0.22 * sin((y / height) * 2 * PI + time * 2 * PI);
  const cord = new Path2D();
  // On an empty path the first `lineTo` only sets the starting point.
  for (let y = 0; y <= height; y += 12) cord.lineTo(bend(y), y);
  stroke(ink, cord, clear(tone.base, 0.35), 14);
  stroke(ink, cord, clear(tone.light, 0.9), 5);
  for (let i = 0; i < 5; i++) {
    // In one run a spark moves down a fifth of the height, to where the next one began.
    const y = ((i / 5 + time / 5) % 1) * height;
    spark(ink, bend(y), y, 9, tone.light);
  }
};

/** A light with a tail, on its way to the right. */
export const comet: Effect = (ink, { width, height, time, tone }) => {
  // The head stays in place, half a height from the right edge, so its glow of 0.45 of the height
  // fits in. Only the tail and its sparks move.
  const [head, y] = [width - height / 2, height / 2];
  const breadth = height * (0.16 + 0.05 * sin(time * 2 * PI));
  const tail = new Path2D(
    `M${height / 4} ${y}Q${head} ${y - 2 * breadth} ${head} ${y}Q${head} ${y + 2 * breadth} ${height / 4} ${y}z`,
  );
  fill(ink, tail, wash(ink, [0, 0, head, 0], clear(tone.base, 0), clear(tone.light, 0.9)));
  for (let i = 0; i < 5; i++) {
    // 0 is at the head and 1 is the far end of the tail; on the way a spark shrinks, fades and
    // strays further from the middle line.
    const way = (i / 5 + time) % 1;
    spark(
      ink,
      head * (1 - way * 0.8),
      y + breadth * sin(i * 2.4) * (1 + way),
      5 * (1 - way) + 1,
      clear(tone.light, 1 - way),
    );
  }
  spark(ink, head, y, height * 0.3, tone.light);
};

const MOODS = ['M34 62q16 16 32 0', 'M36 68q14-12 28 0', 'M40 62a10 8 0 1 0 20 0z', 'M36 64h28'];

/** A small round face for the chat. */
export const face: Effect = (ink, { width, height, time, seed }) => {
  inField(ink, width, height, () => {
    // Hops twice in a run, 4 high at most.
    ink.translate(0, -4 * Math.abs(sin(time * 2 * PI)));
    part(ink, disc(50, 54, 40), GOLD, 3);
    for (const x of [33, 67]) fill(ink, disc(x, 60, 8), clear(CINNABAR.light, 0.6));
    // For the last fifth of a run the upright eyes become flat lines.
    const blink = time > 0.8;
    for (const x of [37, 63]) line(ink, blink ? `M${x - 6} 46h12` : `M${x} 42v8`, '#4a2a12', blink ? 4 : 8);
    // The seed picks the mouth by its remainder by 4 and the green curl by its remainder by 3,
    // which makes twelve different faces. Seed 9 has the second mouth and the curl.
    line(ink, MOODS[seed % MOODS.length]!, '#4a2a12', 4.5);
    if (seed % 3 === 0) line(ink, 'M72 22c8-8 16 2 8 12', JADE.base, 5);
  });
};
