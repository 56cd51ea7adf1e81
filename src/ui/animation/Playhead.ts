/** Where a movie stands among its frames. */
export interface Playhead {
  /** The next frame to show. */
  currentIndex: number;
  /** Rounds that are left; 0 or less goes on for ever. */
  playCount: number;
  /** The least time between two frames, in ms. */
  readonly rateGapTime: number;
  nextRenderTime: number;
}

/** At the end of a round, begins the next one. False when there is none: the movie then stands at its last frame. */
export function hasRound(movie: Playhead, frames: number, backwards = false): boolean {
  const { currentIndex } = movie;
  if (backwards ? currentIndex >= 0 : currentIndex < frames) return true;
  const goesOn = movie.playCount <= 0 || --movie.playCount > 0;
  movie.currentIndex = goesOn === backwards ? Math.max(0, frames - 1) : 0;
  return goesOn;
}

/** The present frame shows from now on. */
export function moveOn(movie: Playhead, now: number, backwards = false): void {
  movie.currentIndex += backwards ? -1 : 1;
  movie.nextRenderTime = now + movie.rateGapTime;
}
