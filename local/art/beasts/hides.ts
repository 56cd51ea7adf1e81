/*
 * Paints the pieces a beast is put together from: trunk, neck, leg bones, tails, wings and saddle.
 * Each piece is drawn around its own origin, so the caller moves and turns the ink to the joint
 * before calling. Trunk and neck look up their colours from the `Beast`, while the other pieces
 * are handed finished tones or use fixed ones. Within a piece, what is painted later covers the
 * roots and seams of what came before, so the order of the calls is part of the drawing.
 */
import { Path2D } from '@napi-rs/canvas';
import { cel, fill, line, oval, part } from '../brushes';
import { MATERIALS } from '../materials';
import { CINNABAR, clear, GOLD, type Tone } from '../palette';
import type { Ink } from '../sketch';
import { paler } from './heads';
import type { Beast } from './species';

/**
 * Walks along the trunk in columns 22 apart; a tiger with `long` 90 gets nine, from -90 to 86. The
 * shapes run past the body's outline, so the caller must have clipped to the trunk first.
 */
function markings(ink: Ink, { coat, hide, accent, build: [long, deep] }: Beast): void {
  const tone = MATERIALS[hide];
  for (let x = -long, i = 0; x < long; x += 22, i++) {
    if (coat === 'stripes')
      fill(ink, new Path2D(`M${x} ${-deep - 12}h13q2 ${deep * 0.7}-12 ${deep * (1.2 + (i % 2) * 0.3)}z`), tone.line);
    // Odd columns sit higher than even ones: with `deep` 48 the centres alternate between -7.2 and
    // -28.8.
    if (coat === 'spots') fill(ink, oval(x, -deep * (i % 2 ? 0.6 : 0.15), 8, 6), MATERIALS[accent].dark);
    if (coat !== 'scales') continue;
    // Odd rows shift by 11, half a column, so that the arcs overlap like tiles.
    for (let y = -deep, row = 0; y < deep * 0.3; y += 13, row++)
      line(ink, `M${x + (row % 2) * 11} ${y}q11 15 22 0`, clear(MATERIALS[accent].base, 0.65), 1.8);
  }
}

/**
 * The paths are drawn for a trunk of 80 by 36 and stretched to the real one, line widths included.
 * The bony spikes come first, so the dome hides their feet.
 */
function shell(ink: Ink, long: number, deep: number, tone: Tone): void {
  ink.save();
  ink.scale(long / 80, deep / 36);
  part(ink, 'M-60-46l-6-26l24 12zM-20-66l6-28l18 26zM26-64l20-20l4 30z', MATERIALS.bone, 2.4);
  cel(ink, 'M-92 12C-84-96 76-96 84 8C40 26-50 26-92 12z', tone, 3.2);
  line(ink, 'M-24-44H16L32-18L16 6H-24L-40-18zM-24-44L-34-60M16-44L28-60M32-18H76M-40-18H-82', GOLD.base, 2.6);
  cel(ink, 'M-94 4C-50 18 40 18 86 0L88 14C40 32-50 32-96 18z', MATERIALS.bronze);
  ink.restore();
}

/** Deep in the chest and lean in the loins, round its middle. */
export function paintTrunk(ink: Ink, beast: Beast): void {
  const [long, deep] = beast.build;
  const [hide, accent] = [MATERIALS[beast.hide], MATERIALS[beast.accent]];
  // Outline for a trunk of 100 by 100 half measures.
  const unit = new Path2D(
    'M-100-10C-102-80-66-98-30-86C0-80 20-116 58-108C112-96 116 60 66 96C30 116-10 72-40 76C-80 90-98 50-100-10z',
  );
  // The path is scaled here instead of the ink, which keeps the outline equally thick on long and
  // deep beasts.
  const trunk = new Path2D();
  trunk.addPath(unit, { a: long / 100, b: 0, c: 0, d: deep / 100, e: 0, f: 0 });
  // The spines are painted before the hide, which then covers their roots. They grow towards the
  // front: with `deep` 32 the rise is about 31 at x -56 and 40 at x 28.
  if (beast.back === 'spines')
    for (let x = -long * 0.8; x < long * 0.7; x += 21)
      cel(ink, `M${x} ${-deep * 0.6}l-8 ${-deep * 0.4 - 24 - x * 0.1}q26 10 34 ${deep * 0.4 + 20}z`, accent, 2.6);
  cel(ink, trunk, hide, 3.2);
  ink.save();
  ink.clip(trunk);
  // A pale belly, centred below the trunk so that only its upper part shows inside the clip.
  fill(ink, oval(long * 0.3, deep * 1.05, long, deep * 0.58), clear(paler(hide).base, 0.85));
  markings(ink, beast);
  ink.restore();
  // Belly and markings have covered the inner half of the first outline, so it is drawn again once
  // the clip is lifted.
  ink.lineWidth = 3.2;
  ink.strokeStyle = hide.line;
  ink.stroke(trunk);
  if (beast.back === 'shell') shell(ink, long, deep, accent);
}

/** From the shoulders up to a head that lies so far ahead and above. */
export function paintNeck(ink: Ink, { hide, accent }: Beast, [ahead, above]: [number, number]): void {
  // `above` counts upwards while y grows downwards, hence the minus signs. The crest goes first
  // and the neck covers its inner edge.
  const crest = `M${ahead - 6} ${-above - 34}C${ahead - 60} ${-above - 30}-40-40-58-14l20-2l-8 14L0-10z`;
  cel(ink, crest, MATERIALS[accent]);
  const neck = `M-34-4Q-14 ${-above * 0.7} ${ahead - 18} ${-above - 20}L${ahead + 16} ${-above + 8}Q30 ${-above * 0.3} 30 22`;
  cel(ink, neck, MATERIALS[hide], 3);
}

/** A bone of a leg, thick at its top. It is open there, so that it grows out of what it hangs on. */
export function paintHaunch(ink: Ink, tone: Tone, [long, top, foot]: [number, number, number]): void {
  // Runs down one side, round the foot in a half circle and up the other side, so the bone ends at
  // `long + foot`. It isn't closed, which leaves the top without a line.
  const outline = `M${-top}-8C${-top - 3} ${long * 0.5} ${-foot} ${long * 0.6} ${-foot} ${long}a${foot} ${foot} 0 0 0 ${2 * foot} 0C${foot} ${long * 0.7} ${top + 3} ${long * 0.4} ${top}-8`;
  fill(ink, new Path2D(`${outline}C${top} ${-top - 4} ${-top} ${-top - 4} ${-top}-8z`), tone.base);
  line(ink, outline, tone.line, 3);
}

export function paintShank(ink: Ink, tone: Tone, [long, thick]: [number, number], hoof: boolean): void {
  const [back, y] = [-thick * 0.85, long];
  const paw = `M${-thick} 0L${back} ${y - 6}Q${back - 2} ${y + 8} ${back + 6} ${y + 8}H${thick + 10}Q${thick + 14} ${y - 8} ${thick * 0.8} ${y - 10}L${thick} 0`;
  const leg = hoof ? `M${-thick} 0L${back} ${y}H${-back}L${thick} 0` : paw;
  // This oval has no outline, so the joint blends into a piece of the same tone beneath it.
  fill(ink, oval(0, 0, thick - 1, thick), tone.base);
  fill(ink, new Path2D(leg), tone.base);
  line(ink, leg, tone.line, 3);
  if (hoof) part(ink, `M${back - 1} ${y - 8}H${1 - back}l6 16H${back - 3}z`, GOLD, 2.6);
  else part(ink, `M${thick + 6} ${y - 1}l11 9h-11zM${thick - 4} ${y}l10 8h-10z`, MATERIALS.bone, 1.5);
}

/** Each hangs down from the rump, 130 long at most. */
export const TAILS: Record<NonNullable<Beast['tail']>, (ink: Ink, hide: Tone, accent: Tone) => void> = {
  brush(ink, _, accent) {
    cel(ink, 'M-8-4C-34 30-34 66-18 92L-14 82C-12 102-4 116 6 128C8 110 20 100 22 82L26 88C34 56 26 22 8-4z', accent);
    fill(ink, new Path2D('M-11 90C-8 104-2 114 5 123C7 108 16 100 19 86L10 94L4 82L-2 94z'), paler(accent).base);
  },
  whip(ink, hide) {
    cel(ink, 'M-8-4C-8 30-6 60-7 92a7 7 0 0 0 14 0C6 60 8 30 8-4z', hide);
    line(ink, 'M-5 48h10M-5 66h10M-5 84h10', hide.line, 5);
  },
  flame(ink, hide, accent) {
    cel(ink, 'M-7-4L-4 70H4L7-4z', hide);
    cel(
      ink,
      'M0 52C-26 60-28 86-18 106L-11 92C-10 108-2 118 6 128C4 112 14 104 14 92L22 100C28 76 20 58 0 52z',
      accent,
    );
  },
  heavy(ink, hide, accent) {
    cel(ink, 'M-18 10l-14 14l17 8l-12 16l16 6l-10 16l14 6l-8 16l14 4z', accent, 2.2);
    cel(ink, 'M-22-8C-18 40-8 90 0 128C10 90 20 40 22-8z', hide);
  },
  sting(ink, hide, accent) {
    // Five overlapping segments from y 6 to 90, each a little narrower than the one above.
    for (let y = 6; y < 100; y += 21) cel(ink, oval(0, y, 16 - y * 0.04, 15), hide);
    cel(ink, 'M0 92C-22 98-16 128 28 126C14 120 22 98 0 92z', accent);
  },
  plumes(ink, hide, accent) {
    // The middle plume comes last to lie on top. Its x of 0 also counts as false below, which
    // makes it 128 long instead of 108.
    for (const x of [-20, 20, 0]) {
      const end = x ? 108 : 128;
      cel(
        ink,
        `M0-4Q${x - 8} 50 ${x - 12} ${end - 26}Q${x - 10} ${end - 8} ${x} ${end}Q${x + 16} ${end - 20} ${x + 9} ${end - 40}z`,
        accent,
        2.2,
      );
      part(ink, oval(x, end - 24, 5, 8), hide, 1.4);
    }
  },
};

/** A raised wing, from the shoulder. */
export function paintWing(ink: Ink, hide: Tone, accent: Tone, webbed: boolean): void {
  // Webbed wings use `hide` for the finger bones only and skip the feathers and the arm.
  if (webbed) {
    cel(ink, 'M6 4L14-84L-52-140Q-48-112-104-96Q-78-76-104-44Q-66-44-62-8Q-34-22 6 4z', accent);
    line(ink, 'M6 2L14-84L-52-140M14-84L-102-95M14-84L-102-45M14-84L-61-10', hide.dark, 4.5);
    return;
  }
  // From the lowest feather to the highest, each is rooted 10 further up, turned 0.17 further
  // upwards and stretched more, from 0.72 to 1.08 of its length.
  for (let feather = 0; feather < 7; feather++) {
    ink.save();
    ink.translate(-4 + feather * 1.5, -6 - feather * 10);
    ink.rotate(-0.1 + feather * 0.17);
    ink.scale(0.72 + feather * 0.06, 1);
    cel(ink, 'M0-10C-40-20-80-14-108-8C-84 12-40 14 0 10z', accent, 2.4);
    ink.restore();
  }
  // The arm comes last because it has to cover the feather roots.
  cel(ink, 'M10 8C24-30 26-66 4-92C-6-96-20-102-30-110L-26-88L-44-84L-32-68L-50-58L-34-46L-48-32L-30-24L-38-8z', hide);
}

/** Its seat lies at the origin. */
export function paintSaddle(ink: Ink): void {
  cel(ink, 'M-42 0H36L34 52Q-4 66-40 52z', CINNABAR);
  line(ink, 'M-35 6L-34 47Q-4 58 28 47L29 6', GOLD.base, 3);
  part(ink, 'M-48-18C-36 0 20 2 36-14C42 2 30 14-4 14S-52 4-48-18z', GOLD, 2.4);
}
