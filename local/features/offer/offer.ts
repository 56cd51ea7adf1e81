import { disc, fill, glow, roundBox, stroke, wash } from '#local/art/brushes';
import { clear, GOLD, INK, type Tone } from '#local/art/palette';
import type { Painter } from '#local/art/sketch';
import type { Feature } from '#local/Feature';
import { goldFrame } from '../pets/artwork';

const FADE = 200;

/** Lets a picture sink into the dark. Only its plain lower part is stretched. */
const shade: Painter = (ink, { width, height }) => {
  const shades = [0, 0.45, 0.8, 1].map(strength => clear(INK.line, strength));
  fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, 0, FADE], ...shades));
};

/** A stop on a ladder of goals. */
export const ladderStop =
  (tone: Tone): Painter =>
  (ink, { width, height }) => {
    const [x, y] = [width / 2, height / 2];
    const outline = width === height ? disc(x, y, y - 4) : roundBox(3, 3, width - 6, height - 6, y - 3);
    fill(ink, outline, glow(ink, [x, y * 0.7, x], tone.base, tone.dark));
    stroke(ink, outline, GOLD.line, 5);
    stroke(ink, outline, GOLD.base, 2.5);
  };

/** The line between such stops. It may be stretched to any length. */
export const ladderLine =
  (tone: Tone): Painter =>
  (ink, { width, height }) =>
    fill(ink, roundBox(0, 0, width, height), wash(ink, [0, 0, width, 0], tone.dark, tone.light, tone.dark));

/** What the windows of the paid offers share. */
export const offer: Feature = {
  pictures: [
    { name: 'res/bg/img_offerShade.png', paint: shade, width: 16, height: FADE + 16 },
    { name: 'res/bg/img_offerFrame.png', paint: goldFrame, width: 96, height: 96 },
  ],
};
