/*
 * Turns a digit font's description into a request for its picture, with a gap that fits its
 * characters.
 */
import type { drawnDigits } from '#ui/text/drawnDigits';
import type { FrameRequest } from '../art';

/** The picture of a `drawnDigits` font. */
export function stripOf(font: ReturnType<typeof drawnDigits>, kind: FrameRequest['kind']): FrameRequest {
  const { skin: name, chars, height } = font;
  // One character from U+2E80 on is enough for the wider share. At height 50 the gap is -18 with
  // it, otherwise -22.
  const usualShare = /[\u2e80-\uffff]/.test(chars) ? 0.64 : 0.56;
  return { name, chars, height, kind, gap: -Math.round((1 - usualShare) * height) };
}
