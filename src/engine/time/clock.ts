/** The two clocks of the program, in ms. Tests put their own in their place. */
export const clock = {
  /** Wall clock. It may jump when the device's time is set. */
  now: (): number => Date.now(),
  /** Never goes back. Engine timers and tweens run on it. */
  steady: (): number => performance.now(),
};
