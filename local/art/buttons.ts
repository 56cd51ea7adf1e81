/*
 * Paints the controls of the interface: plates with words, tabs, round buttons with signs, and
 * arrows. Except for `tab`, the exports are factories that take a look and return the painter for
 * it. The state in the sketch decides the shades: 0 is at rest, 1 is lit and anything higher is
 * pressed or chosen. Plates are built by filling ever smaller copies of one outline, so that each
 * layer leaves a rim of the one beneath.
 */
import { disc, fill, glow, inField, line, part, plaqueBox, roundBox, shadowed, stroke, wash } from './brushes';
import { clear, GOLD, INK, JADE, mix, type Tone } from './palette';
import type { Ink, Painter, Sketch } from './sketch';
import { write } from './words';

/** The look of a state: as it is, lit while pointed at, deep while pressed or chosen. */
function stateTone(tone: Tone, { state }: Sketch): Tone {
  if (state === 0) return tone;
  if (state > 1) return { ...tone, light: mix(tone.light, tone.base, 0.6), base: mix(tone.base, tone.dark, 0.5) };
  return {
    ...tone,
    light: mix(tone.light, '#ffffff', 0.3),
    base: mix(tone.base, tone.light, 0.25),
    dark: mix(tone.dark, tone.base, 0.35),
  };
}

/**
 * The curl is drawn once for the left end; the negative scale mirrors it for the right.
 */
function curls(ink: Ink, width: number, height: number): void {
  for (const side of [-1, 1]) {
    ink.save();
    ink.translate(width / 2 + side * (width / 2 - 10), height / 2 - 2);
    ink.scale(-side * 0.7, 0.7);
    line(ink, 'M0 5h7c7 0 7-9 1-9c-5 0-5 6 0 6M1 5c1-5 2-7 5-9', clear(GOLD.light, 0.5), 1.6);
    ink.restore();
  }
}

/** A lacquered plate with a gold rim, for the words of a button. */
export function button(tone: Tone): Painter {
  return (ink, sketch) => {
    const { width, height } = sketch;
    const pressed = sketch.state > 1;
    const look = stateTone(tone, sketch);
    // Low buttons get smaller notches: a height of 50 gives 8, and from 57 on it stays at 9.
    const notch = Math.min(9, height * 0.16);
    // The plate ends 4 above the lower edge, which leaves room for the shadow. Notches shrink as
    // the box does, so the rims follow the corners.
    const box = (inset: number) =>
      plaqueBox(2 + inset, 1 + inset, width - 4 - 2 * inset, height - 5 - 2 * inset, notch - inset * 0.4);
    // A pressed plate sinks by one pixel, words included, and its shadow gets shorter.
    if (pressed) ink.translate(0, 1);
    shadowed(ink, [clear('#0a1418', 0.55), pressed ? 2 : 4, pressed ? 1 : 2], () => fill(ink, box(0), GOLD.line));
    fill(ink, box(0.6), wash(ink, [0, 0, 0, height], GOLD.light, GOLD.base, GOLD.dark));
    fill(ink, box(2.6), look.line);
    fill(ink, box(3.6), wash(ink, [0, 3, 0, height - 6], look.light, look.base, look.dark));
    fill(
      ink,
      box(3.6),
      glow(
        ink,
        [width / 2, height * 1.05, width * 0.45],
        clear(pressed ? GOLD.light : look.light, 0.5),
        clear(look.light, 0),
      ),
    );
    // The gloss is a plain rounded box, so the clip keeps it off the notched corners and the rim.
    ink.save();
    ink.clip(box(3.6));
    fill(
      ink,
      roundBox(6, 4, width - 12, height * 0.36, height * 0.16),
      wash(ink, [0, 4, 0, height * 0.42], clear('#ffffff', pressed ? 0.12 : 0.38), clear('#ffffff', 0.04)),
    );
    ink.restore();
    write(ink, sketch.text, [width / 2, height / 2 - 2, width - 30], {
      hand: 'brush',
      size: height * 0.52,
      colours: ['#ffffff', '#fffaf0'],
      outline: look.line,
      outlineWidth: 1.5,
    });
    // A button lower than 36 has no room for the inner line and the curls.
    if (height < 36) return;
    stroke(ink, box(6.5), clear(GOLD.light, 0.4), 1);
    if (width > 90) curls(ink, width, height);
  };
}

/** A tab: quiet ink until it is chosen, then jade with a gold edge. */
export const tab: Painter = (ink, { width, height, state }) => {
  // Unlike a button, a tab makes no difference between state 1 and higher ones.
  const chosen = state > 0;
  const tone = chosen ? JADE : INK;
  const rim = chosen ? [GOLD.light, GOLD.base, GOLD.dark] : ['#9fb0ad', '#5d7072', '#43565a'];
  const box = (inset: number) =>
    plaqueBox(2 + inset, 2 + inset, width - 4 - 2 * inset, height - 6 - 2 * inset, 8 - inset * 0.4);
  shadowed(ink, [clear('#0a1418', 0.45), 4, 2], () => fill(ink, box(0), tone.line));
  fill(ink, box(0), wash(ink, [0, 0, 0, height], ...rim));
  fill(
    ink,
    box(chosen ? 2.5 : 1.5),
    wash(ink, [0, 0, 0, height], chosen ? tone.light : tone.base, tone.base, tone.dark),
  );
  fill(ink, roundBox(10, 5, width - 20, height * 0.3, 8), clear('#ffffff', chosen ? 0.2 : 0.08));
  if (!chosen) return;
  fill(ink, box(2.5), glow(ink, [width / 2, height, width * 0.5], clear(GOLD.light, 0.5), clear(GOLD.light, 0)));
  stroke(ink, box(5.5), clear(GOLD.light, 0.5), 1);
};

/**
 * Strokes in a 100 by 100 field. They rely on the round caps set by `inField`: the dot of `help`
 * is a line just 1 long. The circle in `detail` ends 0.1 beside its start, as an arc between equal
 * points would draw nothing.
 */
const SIGNS = {
  close: 'M35 35L65 65M65 35L35 65',
  plus: 'M50 31V69M31 50H69',
  minus: 'M31 50H69',
  next: 'M43 32L62 50L43 68',
  most: 'M34 34L50 50L34 66M54 34L70 50L54 66',
  least: 'M66 34L50 50L66 66M46 34L30 50L46 66',
  help: 'M38 40c0-16 25-16 25 0c0 10-12 9-12 19M51 70v1',
  detail: 'M46 28a17 17 0 1 0 .1 0M58 58L71 71',
  turn: 'M68 44A20 20 0 1 0 69 58M70 30v15H55',
  swap: 'M30 42H68L58 32M70 58H32L42 68',
  play: 'M43 34v32l24-16z',
  back: 'M62 30L38 50L62 70M40 50H72',
} as const;

function roundPlate(ink: Ink, look: Tone): void {
  shadowed(ink, [clear('#0a1418', 0.5), 5, 2], () => fill(ink, disc(50, 49, 44), GOLD.line));
  fill(ink, disc(50, 49, 43), wash(ink, [20, 8, 70, 92], GOLD.light, GOLD.base, GOLD.dark));
  fill(ink, disc(50, 49, 36), look.line);
  fill(ink, disc(50, 49, 34), wash(ink, [30, 14, 60, 84], look.light, look.base, look.dark));
  fill(ink, disc(46, 34, 19), clear('#ffffff', 0.14));
}

/** A round button with a sign in it. */
export function roundButton(sign: keyof typeof SIGNS, tone: Tone = JADE): Painter {
  return (ink, sketch) => {
    const look = stateTone(tone, sketch);
    inField(ink, sketch.width, sketch.height, () => {
      roundPlate(ink, look);
      // The same sign twice, wide and dark under narrow and light, which leaves a border of 3.25
      // on each side.
      line(ink, SIGNS[sign], look.line, 15);
      line(ink, SIGNS[sign], '#fffaf0', 8.5);
    });
  };
}

/** A bare arrow; callers turn and mirror it. */
export function arrow(direction: 'up' | 'down' | 'right', tone: Tone): Painter {
  const turn = { up: -Math.PI / 2, down: Math.PI / 2, right: 0 }[direction];
  return (ink, { width, height }) =>
    inField(ink, width, height, () => {
      // The arrow is drawn around the origin, so it turns about the middle of the field. Its
      // shading turns with it.
      ink.translate(50, 50);
      ink.rotate(turn);
      part(ink, 'M-40 -13H2V-36L42 0L2 36V13H-40z', tone, 5);
    });
}
