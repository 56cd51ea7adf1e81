import type { MovieBitmap } from '#ui/animation/MovieBitmap';

/** It shows for one pass. */
export function playOnce(movie: MovieBitmap): void {
  movie.completeCallBack = () => (movie.visible = false);
  movie.visible = true;
  movie.play(1);
}
