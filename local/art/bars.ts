import { fill, line, roundBox, shadowed, stroke, wash } from './brushes';
import { clear, GOLD, INK, mix, type Tone } from './palette';
import type { Painter } from './sketch';

/** The groove in which a bar grows. */
export const barGround: Painter = (ink, { width, height }) => {
  const radius = Math.min(height / 2, 12);
  fill(ink, roundBox(0, 0, width, height, radius), wash(ink, [0, 0, 0, height], GOLD.dark, GOLD.base));
  const rim = height > 12 ? 2 : 1;
  fill(
    ink,
    roundBox(rim, rim, width - 2 * rim, height - 2 * rim, radius - rim),
    wash(ink, [0, 0, 0, height], INK.line, INK.dark, INK.base),
  );
};

/** What fills the groove; even along its length, since callers clip and stretch it. A tall one is deep, to bear white digits. */
export function barFill(tone: Tone): Painter {
  return (ink, { width, height }) => {
    const rim = height > 12 ? 3 : 1;
    const inner = height - 2 * rim;
    const path = roundBox(rim, rim, width - 2 * rim, inner, Math.min(inner / 2, 10));
    const body = height > 12 ? mix(tone.base, tone.dark, 0.35) : tone.base;
    fill(ink, path, wash(ink, [0, rim, 0, height - rim], mix(tone.light, body, 0.5), body, body, tone.dark));
    fill(ink, roundBox(rim + 3, rim + 1, width - 2 * rim - 6, inner * 0.14, inner * 0.07), clear('#ffffff', 0.35));
  };
}

/** A slider's rail. */
export const rail: Painter = (ink, { width, height }) => {
  const y = height / 2 - 4;
  fill(ink, roundBox(0, y, width, 8, 4), GOLD.dark);
  fill(ink, roundBox(1, y + 1, width - 2, 6, 3), wash(ink, [0, y, 0, y + 8], INK.dark, INK.base));
};

/** A slider's bead; the states differ in their light. */
export const bead: Painter = (ink, { width, height, state }) => {
  const size = Math.min(width, height) - 4;
  const box = roundBox((width - size) / 2, (height - size) / 2, size, size, size / 2);
  shadowed(ink, [clear('#0a1418', 0.5), 3, 1], () => fill(ink, box, GOLD.line));
  fill(ink, box, wash(ink, [0, 0, 0, height], state ? '#ffffff' : GOLD.light, GOLD.base, GOLD.dark));
  stroke(ink, box, GOLD.line, 1.2);
};

/** A field to write in or to choose from. */
export function field(dropDown: boolean): Painter {
  return (ink, { width, height, state }) => {
    fill(ink, roundBox(0, 0, width, height, 6), wash(ink, [0, 0, 0, height], '#8f7a4d', '#c9b587'));
    fill(
      ink,
      roundBox(1.5, 1.5, width - 3, height - 3, 5),
      wash(ink, [0, 0, 0, height], '#e2d6b8', '#f6efdc', state ? '#ffffff' : '#faf4e4'),
    );
    if (!dropDown) return;
    const x = width - height * 0.55;
    const y = height / 2 + 1;
    line(ink, `M${x - 6} ${y - 4}L${x} ${y + 4}L${x + 6} ${y - 4}`, state ? GOLD.dark : INK.base, 3.5);
  };
}
