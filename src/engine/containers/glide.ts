/** How something scrolled moves on after it was let go. Speed is in pixels a ms. */
export interface Glide {
  position: number;
  speed: number;
}

export interface GlideRange {
  max: number;
  /** Whether it may run past an end and spring back. */
  elastic: boolean;
}

/** After this many ms about a third is left: of the speed, of the speed past an end, of the way back to the end. */
const RUN_MS = 325;
const OVERRUN_MS = 40;
const RETURN_MS = 80;
const SLOWEST = 0.02;

const fade = (ms: number, time: number) => Math.exp(-ms / time);

/** How far past an end a position lies; 0 within the range. */
export const overrun = (position: number, max: number): number => position - Math.min(Math.max(position, 0), max);

/** Moves it on by some ms. False when it has come to rest. */
export function glideOn(glide: Glide, { max, elastic }: GlideRange, ms: number): boolean {
  const over = overrun(glide.position, max);
  const runsOut = over * glide.speed > 0 && Math.abs(glide.speed) > 10 * SLOWEST;
  if (over && !runsOut) {
    const left = over * fade(ms, RETURN_MS);
    glide.speed = 0;
    glide.position -= Math.abs(left) < 0.5 ? over : over - left;
    return Math.abs(left) >= 0.5;
  }
  glide.position += glide.speed * ms;
  glide.speed *= fade(ms, over ? OVERRUN_MS : RUN_MS);
  const past = overrun(glide.position, max);
  if (past && !elastic) {
    glide.position -= past;
    return false;
  }
  return past !== 0 || Math.abs(glide.speed) > SLOWEST;
}
