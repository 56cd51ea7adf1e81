import { type DisplayNode, stage } from '#engine';

/** Frames have ornaments on one side, which move their middle a little. */
const OFF_CENTRE = 30;
const ROUNDING = 1;

/** A backdrop may be larger than the stage, as long as it covers it. */
function fits(start: number, end: number, length: number): boolean {
  const isWithin = start >= -ROUNDING && end <= length + ROUNDING;
  return isWithin || (start <= ROUNDING && end >= length - ROUNDING);
}

/** What is wrong with the place of a window on the stage, if anything. */
export function misplacement(window: DisplayNode): string | undefined {
  const { x: left, y: top } = window.toStage({ x: 0, y: 0 });
  const { x: right, y: bottom } = window.toStage({ x: window.width, y: window.height });
  const place = `(${[left, top, right, bottom].map(Math.round)})`;
  if (right <= left || bottom <= top) return `has no size ${place}`;
  if (!fits(left, right, stage.width) || !fits(top, bottom, stage.height)) return `reaches beyond the stage ${place}`;
  const isCentred = Math.abs((left + right - stage.width) / 2) <= OFF_CENTRE;
  const hangsAtTop = top <= 0 && bottom < stage.height - ROUNDING;
  if (isCentred && !hangsAtTop) return undefined;
  return `is not centred ${place}: make it a layoutOf(Dialog) or the content of a TabFrame2`;
}
