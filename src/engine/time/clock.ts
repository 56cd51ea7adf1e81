/** The two clocks of the program, in ms. Tests put their own in their place. */
export const clock = {
  /** Wall clock, for dates. It jumps when the device's time is set. */
  now: (): number => Date.now(),
  /** Never jumps. Everything that measures a span asks it. It may stand still while the device sleeps. */
  steady: (): number => performance.now(),
};
