/*
 * Paints temple buildings and stones from a few shared pieces, and a ring of trigrams that other
 * pictures borrow. Each drawing lays its parts on one ink from back to front, so the order of the
 * calls alone decides what covers what. The foot stands at the origin and y grows downwards, so
 * what rises above the foot has a negative y.
 */
import { disc, fill, line, part, roundBox, stroke } from '#local/art/brushes';
import { CINNABAR, clear, GOLD, type Tone } from '#local/art/palette';
import type { Ink } from '#local/art/sketch';
import { type Corner, type Drawing, halo } from './brush';

/** A tiled roof whose eaves swing up, from the middle of those eaves. */
function roof(ink: Ink, [x, y]: Corner, [half, ridge, height]: readonly [number, number, number], tone: Tone): void {
  const lift = height * 0.3;
  const eaves = `M${-half} ${-lift}Q${-half * 0.8} 2 ${-half * 0.5} 2H${half * 0.5}Q${half * 0.8} 2 ${half} ${-lift}`;
  // The curve from the tip of the eaves to the ridge, on one side. The filled shape runs through
  // the same points, so both must change together or the gold trim leaves the roof's edge.
  const hip = (side: number) =>
    `M${side * half} ${-lift}Q${side * (half * 0.35 + ridge * 0.6)} ${-lift} ${side * ridge} ${-height}`;
  ink.save();
  ink.translate(x, y);
  const shoulder = half * 0.35 + ridge * 0.6;
  part(
    ink,
    `${eaves}Q${shoulder} ${-lift} ${ridge} ${-height}H${-ridge}Q${-shoulder} ${-lift} ${-half} ${-lift}z`,
    tone,
    2,
  );
  // The step of 9 / half keeps the rows of tiles 9 units apart at the eaves whatever the width: a
  // half of 128 gives 21 rows, one of 84 gives 14.
  for (let at = -0.72; at < 0.73; at += 9 / half) {
    const tiles = `M${at * ridge} ${-height + 2}Q${at * shoulder * 0.9} ${-lift} ${at * half} ${-(at ** 4) * lift * 0.5}`;
    line(ink, tiles, clear(tone.line, 0.45), 1.4);
  }
  for (const trim of [eaves, hip(-1), hip(1), `M${-ridge} ${-height}H${ridge}`]) {
    line(ink, trim, GOLD.line, 5);
    line(ink, trim, GOLD.base, 2.6);
  }
  ink.restore();
}

function pillar(ink: Ink, [x, y]: Corner, height: number, stone: Tone): void {
  part(ink, roundBox(x - 6, y - height, 12, height), CINNABAR, 1.8);
  part(ink, roundBox(x - 10, y - 10, 20, 13, 3), stone, 1.6);
}

function paperLamp(ink: Ink, [x, y]: Corner, light: string): void {
  halo(ink, [x, y + 16], [30, 30], light, 0.5);
  // The cord runs on behind the lamp, whose box ends 28 below the hook, so the last 10 of its 38
  // units show as a tassel.
  line(ink, `M${x} ${y}v38`, GOLD.dark, 1.6);
  part(ink, roundBox(x - 9, y + 7, 18, 21, 8), { ...CINNABAR, light }, 1.4);
}

export const pavilion: Drawing = (ink, { stone, roof: tiles, lamp }) => {
  // The same slab as the next, but darker and 10 lower with 10 more height: it ends at 82 and the
  // top at 62, so a strip of 20 shows as the front wall.
  part(ink, roundBox(-96, -40, 192, 122, 5), { ...stone, light: stone.base, base: stone.dark }, 2);
  part(ink, roundBox(-96, -50, 192, 112, 5), stone, 2);
  for (const step of [2, 1, 0]) part(ink, roundBox(-34 - step * 3, 60 + step * 10, 68 + step * 6, 12, 2), stone, 1.4);
  halo(ink, [6, 0], [104, 62], stone.line, 0.55);
  for (const x of [-56, 56]) pillar(ink, [x, -24], 70, stone);
  part(ink, roundBox(-7, 4, 14, 20, 3), stone, 1.4);
  part(ink, roundBox(-24, -6, 48, 16, 8), stone, 1.4);
  for (const side of [-1, 1]) {
    for (const y of [26, 40]) line(ink, `M${side * 74} ${y}H${side * 34}`, CINNABAR.dark, 4);
    for (const x of [34, 47, 60]) line(ink, `M${side * x} 24v24`, CINNABAR.base, 3.4);
    // The front pillars reach up to -56, and the beam painted after them starts at -58, which
    // hides their tops.
    pillar(ink, [side * 76, 48], 104, stone);
  }
  part(ink, roundBox(-84, -58, 168, 18), CINNABAR, 1.8);
  for (const x of [-54, 54]) paperLamp(ink, [x, -42], lamp);
  roof(ink, [0, -54], [128, 46, 64], tiles);
  part(ink, roundBox(-42, -138, 84, 24), CINNABAR, 1.8);
  roof(ink, [0, -132], [84, 5, 62], tiles);
  // The upper roof ends at -132 - 62 = -194, just where this ball of radius 8 begins.
  part(ink, disc(0, -202, 8), GOLD, 1.6);
};

export const gate: Drawing = (ink, { stone, roof: tiles, lamp }) => {
  for (const side of [-1, 1]) {
    pillar(ink, [side * 112, 0], 104, stone);
    part(ink, roundBox(side * 86 - 36, -100, 72, 12), CINNABAR, 1.6);
    roof(ink, [side * 90, -102], [56, 26, 30], tiles);
    pillar(ink, [side * 56, 4], 152, stone);
    paperLamp(ink, [side * 85, -88], lamp);
  }
  for (const y of [-150, -120]) part(ink, roundBox(-68, y, 136, 12), CINNABAR, 1.6);
  part(ink, roundBox(-30, -144, 60, 30, 3), { ...tiles, line: GOLD.base }, 2.4);
  for (const x of [-16, 0, 16]) stroke(ink, disc(x, -129, 4.5), GOLD.light, 1.8);
  roof(ink, [0, -152], [98, 50, 42], tiles);
};

export const lantern: Drawing = (ink, { stone, lamp }) => {
  halo(ink, [0, 0], [64, 36], lamp, 0.3);
  part(ink, roundBox(-18, -8, 36, 16, 4), stone, 1.8);
  part(ink, roundBox(-7, -38, 14, 34, 2), stone, 1.8);
  part(ink, roundBox(-17, -44, 34, 9, 3), stone, 1.8);
  part(ink, roundBox(-12, -66, 24, 23, 2), stone, 1.8);
  fill(ink, roundBox(-7, -61, 14, 14, 3), lamp);
  part(ink, 'M-26-70Q-10-72-3-86h6Q10-72 26-70Q22-62 14-63H-14Q-22-62-26-70z', stone, 1.8);
  part(ink, disc(0, -89, 4.5), stone, 1.4);
  // Comes last so that the glow also spills over the stone round the window.
  halo(ink, [0, -54], [36, 36], lamp, 0.55);
};

export const stele: Drawing = (ink, { stone, rock }, roll) => {
  part(ink, roundBox(-30, -14, 60, 24, 5), rock, 2);
  part(ink, 'M-20-8V-82Q-20-102 0-102T20-82V-8z', stone, 2);
  stroke(ink, roundBox(-13, -84, 26, 68, 4), stone.dark, 1.4);
  for (let y = -76; y < -24; y += 19) {
    line(
      ink,
      `M-7 ${y + 2}h14M${roll() * 6 - 3} ${y - 2}v14M-6 ${y + 12}l5-5M7 ${y + 12}l-4-${3 + roll() * 4}`,
      CINNABAR.dark,
      1.8,
    );
  }
};

/** The eight trigrams round two fish, flat on the ground. */
export function trigrams(ink: Ink, radius: number, colour: string): void {
  const size = radius / 100;
  // The scale is still on the ink when this returns, so a caller who goes on painting must save
  // and restore around it.
  ink.scale(size, size * 0.6);
  for (const ring of [98, 92, 58, 36]) stroke(ink, disc(0, 0, ring), colour, ring > 95 ? 2.4 : 1.2);
  line(ink, 'M0-36A18 18 0 0 1 0 0A18 18 0 0 0 0 36', colour, 1.4);
  for (const y of [-18, 18]) fill(ink, disc(0, y, 4), colour);
  for (let sign = 0; sign < 8; sign++) {
    ink.rotate(Math.PI / 4);
    for (let bar = 0; bar < 3; bar++) {
      // The bits of sign choose the bars from the inside out: 1 is whole, 0 is broken, both 28
      // wide. Sign 1 has a whole inner bar and two broken ones outside it.
      line(ink, `M-14 ${67 + bar * 8}${(sign >> bar) & 1 ? 'h28' : 'h10m8 0h10'}`, colour, 3.2);
    }
  }
}
