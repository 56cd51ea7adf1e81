// Runs in the page that movies.ts opens.
import { FrameManager } from '#core/schedule/FrameManager';
import { Skeleton, SkeletonTemplate, stage, startEngine } from '#engine';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { frameTime } from './frameTime';

const MOVIES = 100;
const SKELETONS = 50;
const FRAMES = 120;

/**
 * Settles on the first such event after the call. Nothing here limits the wait, so an event that
 * never comes keeps `measure` from ending.
 */
const happens = (on: SkeletonTemplate | MovieBitmap, event: string) =>
  new Promise<void>(resolve => on.once(event, on, resolve));

async function addMovie(index: number): Promise<void> {
  const movie = stage.addChild(new MovieBitmap());
  // Ten columns of 72 and ten rows of 128 fill the page of 720 by 1280: movie 37 goes to 504, 384.
  movie.move((index % 10) * 72, Math.floor(index / 10) * 128);
  movie.rateGapTime = 80;
  movie.source = `res/animation/item/item${index % 10}.json`;
  movie.play();
  await happens(movie, 'complete');
}

async function addSkeletons(): Promise<void> {
  const template = new SkeletonTemplate();
  template.load('res/atlas/hum/cloth/1001.skel');
  await happens(template, 'loaded');
  // One loaded template serves all the skeletons. Their five rows of 256 fill the same height of
  // 1280.
  for (let index = 0; index < SKELETONS; index++) {
    const skeleton = stage.addChild(new Skeleton(template));
    skeleton.move((index % 10) * 72, Math.floor(index / 10) * 256).scale(0.35);
    skeleton.play('run', true, true, index * 10);
  }
}

export async function measure(): Promise<number> {
  await startEngine({ parent: document.body });
  FrameManager.getInstance().startFrameLoop();
  // Timing starts only when each movie has sent `complete` and all skeletons are on the stage.
  await Promise.all([...Array.from({ length: MOVIES }, (_, index) => addMovie(index)), addSkeletons()]);
  return frameTime(FRAMES);
}
