/** For platforms that have only the wall clock: where that is set back, this one goes on. */
export function risingClock(): () => number {
  let last = 0;
  let setBack = 0;
  return () => {
    const now = Date.now();
    setBack += Math.max(0, last - now);
    last = now;
    return now + setBack;
  };
}
