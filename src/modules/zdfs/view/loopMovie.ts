import type { MovieBitmap } from '#ui/animation/MovieBitmap';

/** Loops one of the feature's effects, or hides it. */
export function loopMovie(movie: MovieBitmap, name: string, isOn = true): void {
  movie.visible = isOn;
  if (isOn) {
    movie.loadAtlas(`res/animation/${name}.json`);
    movie.play();
  } else movie.stop();
}
